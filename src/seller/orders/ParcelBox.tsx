/*
 * Lets the seller choose which orders of one buyer travel together. The rows come from `others`,
 * not from `parcel`, so an order that is taken out keeps its row and can be put back. A click
 * toggles the order's id in `apart`; `SellerOrderWorkspace` then works out a new `parcel` from
 * those ticks and passes it down, which updates the heading and the cash sum here.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { formatTakaRounded as taka } from "../../lib/money";
import { counted } from "../../lib/words";
import type { Order } from "../../order/order";
import { buttonClass } from "../../widgets/button-class";
import type { Ticks } from "./checklists";
import { ItemName } from "./ItemName";
import { codSummary, type Parcel } from "./parcel";

type ParcelBoxProps = {
  /**
   * The order of the open page comes first, followed by the others that aren't ticked in `apart`.
   */
  parcel: Parcel;
  /** The buyer's other orders that can be in the parcel. */
  others: readonly Order[];
  /** The orders that the seller sends separately. */
  apart: Ticks;
};

/** What is in a parcel of several orders, and what the seller sends separately. */
export function ParcelBox({ parcel, others, apart }: ParcelBoxProps) {
  const { t } = useLang();
  // Summed over the parcel alone, so an order sent separately doesn't count. With three cash
  // orders of ৳2,050 the sum is ৳6,150, and it falls to ৳4,100 once one of them is taken out.
  const cash = codSummary(...parcel);
  // The first row has no buttons, because the page's own order can't be taken out of its own
  // parcel here. The link to another order's page appears only while that order is sent
  // separately.
  return (
    <section className="rounded-card border border-line bg-white p-4">
      <h2 className="text-base">
        {parcel.length > 1
          ? t(
              `One parcel with ${counted(parcel.length, "order")}`,
              `এক পার্সেলে ${parcel.length}টি অর্ডার`,
            )
          : t("This order travels alone", "এই অর্ডার আলাদা যাবে")}
      </h2>
      <p className="mt-1 text-muted text-sm">
        {t(
          "The buyer pays delivery once. Each step counts for the whole parcel.",
          "ক্রেতা ডেলিভারি চার্জ একবারই দেন। প্রতিটি ধাপ পুরো পার্সেলের জন্য ধরা হয়।",
        )}
      </p>
      <ul className="mt-2 divide-y divide-line border-line border-y">
        {[parcel[0], ...others].map((order) => (
          <li key={order.id} className="flex flex-wrap items-center justify-between gap-2 py-2">
            <ItemName order={order} />
            {order !== parcel[0] && (
              <span className="flex flex-wrap gap-2">
                {apart.has(order.id) && (
                  <Link to={sellerPaths.order(order.id)} className={buttonClass("plain", "small")}>
                    {t("Open", "দেখুন")}
                  </Link>
                )}
                <button
                  type="button"
                  onClick={() => apart.toggle(order.id)}
                  className={buttonClass("plain", "small")}
                >
                  {apart.has(order.id)
                    ? t("Put into this parcel", "এই পার্সেলে দিন")
                    : t("Send separately", "আলাদা পাঠান")}
                </button>
              </span>
            )}
          </li>
        ))}
      </ul>
      {cash && (
        <p className="mt-2">
          {t("One parcel = COD ", "পুরো পার্সেলের ক্যাশ অন ডেলিভারি ")}
          <b>{taka(cash.collectBdt)}</b>.
        </p>
      )}
    </section>
  );
}
