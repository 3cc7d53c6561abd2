/*
 * Draws a fixed sample of an order page for a URL that leads to no order of the signed-in seller.
 * It takes no props and loads no order, so nothing about a real order or buyer can reach the
 * screen through it. A notice and a link back to the list come first, then one card per entry of
 * `ORDER_LAYOUT`, and last the actions of `ORDER_LAYOUT_ACTIONS` as dead buttons with their
 * explanations. `SellerOrderDetailPage` loads it lazily and shows it in place of the order.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { LayoutRows } from "../../widgets/LayoutRows";
import { Notice } from "../../widgets/Notice";
import { ORDER_LAYOUT, ORDER_LAYOUT_ACTIONS } from "./order-layout";

/**
 * The layout of an order's page, shown when the URL doesn't belong to one of the seller's orders.
 */
export function OrderLayoutPreview() {
  // `t` chooses between two texts written in place, while `say` does so for the text objects of
  // the layout constants.
  const { t, say } = useLang();
  // The list keys use the English text, so they stay the same when the language changes, but two
  // entries of one list must not share an English title or label. The action buttons are disabled
  // and have no click handler. A section's `note` is optional and leaves no empty paragraph
  // behind.
  return (
    <div className="grid max-w-220 grid-cols-1 gap-5">
      <Notice tone="info">
        {t(
          "None of your seller orders is connected to this address, and no customer information.",
          "এই ঠিকানায় আপনার কোনো অর্ডার নেই, কোনো ক্রেতার তথ্যও নেই।",
        )}
      </Notice>
      <div className="grid justify-items-start gap-3">
        <h1 className="text-lg md:text-xl">
          {t("Order detail layout preview", "অর্ডারের পেজের নমুনা")}
        </h1>
        <p>
          {t(
            "Every section below shows only how an order is arranged, and holds no record.",
            "অর্ডারের পেজ কীভাবে সাজানো, নিচে শুধু তাই দেখানো আছে। কোনো তথ্য নেই।",
          )}
        </p>
        <p className="text-muted text-sm">
          {t(
            "The address of this page is not an order identifier.",
            "এই পেজের ঠিকানা কোনো অর্ডারের নম্বর নয়।",
          )}
        </p>
        <Link to={sellerPaths.orders} className={buttonClass()}>
          {t("Back to Seller Orders", "অর্ডারের তালিকায় ফিরুন")}
        </Link>
      </div>
      {ORDER_LAYOUT.map(({ title, text, rows, note }) => (
        <section key={title.en} className="grid gap-3 rounded-card border border-line p-4">
          <h2 className="text-base">{say(title)}</h2>
          <p className="text-muted text-sm">{say(text)}</p>
          <LayoutRows rows={rows.map(say)} />
          {note && <p className="text-muted text-sm">{say(note)}</p>}
        </section>
      ))}
      <section className="grid gap-3 rounded-card border border-line p-4">
        <h2 className="text-base">{t("Seller actions", "বিক্রেতা যা করতে পারেন")}</h2>
        <p className="text-muted text-sm">
          {t(
            "Seller order actions are not connected here: nothing can be accepted, updated, dispatched, cancelled or refunded, and no message can be sent.",
            "এখানে কোনো কাজ করা যায় না: অর্ডার নেওয়া, বদলানো, পাঠানো, বাতিল, রিফান্ড বা মেসেজ, কিছুই না।",
          )}
        </p>
        <ul className="grid gap-3 sm:grid-cols-3">
          {ORDER_LAYOUT_ACTIONS.map(({ label, why }) => (
            <li key={label.en} className="grid content-start gap-1.5">
              <button type="button" disabled className={buttonClass("plain")}>
                {say(label)}
              </button>
              <p className="text-muted text-sm">{say(why)}</p>
            </li>
          ))}
        </ul>
      </section>
    </div>
  );
}
