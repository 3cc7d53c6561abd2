/*
 * Turns the seller's orders, returns, products, questions and messages into a row of counted
 * tiles, each linking to the page where that work is done. tilesOf does the counting and fixes the
 * order, and the component only draws what it returns. Nothing is fetched or stored here, so the
 * counts are as fresh as the props. A tile with a count of zero stays in place, greyed, with a
 * neutral hint.
 */
import { Link } from "react-router";
import { IN_SELLER_CENTER } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { accountPaths, sellerPaths, withQuery } from "../../base/paths";
import type { Bilingual } from "../../lib/sentence";
import type { Order } from "../../order/order";
import type { ReturnRequest } from "../../order/return-request";
import { isAt, ORDER_STATUSES_TO_SHIP, UNPAID_ORDER_STATUSES } from "../../order/status";
import type { ShopProduct } from "../../shop/shop-product";
import type { StockFilter } from "../inventory/find-stock";
import type { SellerOrderTab } from "../orders/fulfilment";
import { parcelsOf } from "../orders/parcel";
import { SELLER_DRAFTS } from "../product-list";
import { lowOnStock, outOfStock } from "./stock-alerts";

/**
 * Orders, returns and products come as full lists and are filtered here, while questions and
 * unread messages come already counted.
 */
export type ToDo = {
  orders: readonly Order[];
  returns: readonly ReturnRequest[];
  products: readonly ShopProduct[];
  /**
   * When answerAt is falsy, the tile links to the seller's product list instead, so it has a
   * target even with no open question.
   */
  questions: { count: number; answerAt: string };
  unread: number;
};

/**
 * An urgent tile is highlighted only while its count is above zero. The English label is also the
 * React key, so no two tiles may share one.
 */
type Tile = { label: Bilingual; count: number; hint: Bilingual; to: string; isUrgent?: boolean };

/**
 * The position in the returned array is the position on screen, with the urgent tiles first. The
 * shipping tile counts what parcelsOf makes of the matching orders, not the orders themselves, so
 * its number can differ from a plain order count. The satisfies checks make the compiler reject a
 * tab or filter name that the target page's type doesn't have.
 */
function tilesOf({ orders, returns, products, questions, unread }: ToDo): Tile[] {
  const out = outOfStock(products).length;
  // lowOnStock leaves out whatever outOfStock returns, so the two can be added without counting a
  // product twice: 2 out and 3 low give a tile of 5 with the hint "2 out · 3 low".
  const low = lowOnStock(products).length;
  return [
    {
      label: { en: "Orders to ship", bn: "পাঠানোর অর্ডার" },
      count: parcelsOf(orders.filter((order) => isAt(ORDER_STATUSES_TO_SHIP, order))).length,
      hint: { en: "Paid — pack and ship these", bn: "পেমেন্ট হয়েছে — প্যাক করে পাঠান" },
      to: withQuery(sellerPaths.orders, { tab: "todo" satisfies SellerOrderTab }),
      isUrgent: true,
    },
    {
      label: { en: "Returns to answer", bn: "রিটার্নের উত্তর বাকি" },
      count: returns.filter(({ status }) => status === "requested").length,
      hint: { en: "Answer within 3 days", bn: "৩ দিনের মধ্যে উত্তর দিন" },
      to: sellerPaths.returns,
      isUrgent: true,
    },
    {
      label: { en: "Questions to answer", bn: "প্রশ্নের উত্তর বাকি" },
      count: questions.count,
      hint: { en: "Buyers ask before they buy", bn: "ক্রেতারা কেনার আগে জানতে চান" },
      to: questions.answerAt || sellerPaths.products,
      isUrgent: true,
    },
    {
      label: { en: "Unread messages", bn: "না পড়া মেসেজ" },
      count: unread,
      hint: { en: "Buyers waiting for a reply", bn: "ক্রেতারা উত্তরের অপেক্ষায়" },
      to: accountPaths.messages,
      isUrgent: true,
    },
    {
      label: { en: "Out of / low stock", bn: "স্টক শেষ বা কম" },
      count: out + low,
      hint: { en: `${out} out · ${low} low`, bn: `${out}টি শেষ · ${low}টি কম` },
      to: withQuery(sellerPaths.inventory, { filter: "restock" satisfies StockFilter }),
    },
    {
      label: { en: "Drafts to finish", bn: "ড্রাফট শেষ করা বাকি" },
      count: products.filter(({ status }) => status === "draft").length,
      hint: { en: "Add photos, then submit", bn: "ছবি দিয়ে জমা দিন" },
      to: SELLER_DRAFTS,
    },
    {
      label: { en: "Awaiting payment", bn: "পেমেন্টের অপেক্ষায়" },
      count: orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order)).length,
      hint: { en: "Zemora is confirming — don’t ship yet", bn: "Zemora কনফার্ম করছে — এখনই পাঠাবেন না" },
      to: withQuery(sellerPaths.orders, { tab: "unpaid" satisfies SellerOrderTab }),
    },
  ];
}

/** The seller's open tasks, with links to them. */
export function ToDoTiles(toDo: ToDo) {
  // The links pass IN_SELLER_CENTER as history state, which travels with the navigation and
  // doesn't appear in the URL. The grid has seven columns on large screens, one for each tile, so
  // adding a tile means changing that class too.
  const { t, say } = useLang();
  return (
    <section className="mt-6">
      <h2 className="mb-3 text-lg">{t("To do", "যা করতে হবে")}</h2>
      <ul className="grid grid-cols-2 gap-3 md:grid-cols-3 lg:grid-cols-7">
        {tilesOf(toDo).map(({ label, count, hint, to, isUrgent }) => (
          <li key={label.en} className="flex">
            <Link
              to={to}
              state={IN_SELLER_CENTER}
              className={`flex grow flex-col rounded-card border p-3 transition-colors hover:border-ink ${isUrgent && count > 0 ? "border-shop-line bg-shop-tint" : "border-line bg-white"}`}
            >
              <span className="font-semibold text-sm">{say(label)}</span>
              <span
                className={`font-bold font-display text-2xl tabular-nums ${count === 0 ? "text-muted" : ""}`}
              >
                {count}
              </span>
              <span className="text-muted text-xs">
                {count > 0 ? say(hint) : t("Nothing right now", "এখন কিছু নেই")}
              </span>
            </Link>
          </li>
        ))}
      </ul>
    </section>
  );
}
