import { Link } from "react-router";
import { IN_SELLER_CENTER } from "../../base/history-state";
import { accountPaths, sellerPaths, withQuery } from "../../base/paths";
import type { Order } from "../../order/order";
import type { ReturnRequest } from "../../order/return-request";
import { isAt, ORDER_STATUSES_TO_SHIP, UNPAID_ORDER_STATUSES } from "../../order/status";
import type { ShopProduct } from "../../shop/shop-product";
import type { StockFilter } from "../inventory/find-stock";
import type { SellerOrderTab } from "../orders/fulfilment";
import { parcelsOf } from "../orders/parcel";
import { SELLER_DRAFTS } from "../product-list";
import { lowOnStock, outOfStock } from "./stock-alerts";

export type ToDo = {
  orders: readonly Order[];
  returns: readonly ReturnRequest[];
  products: readonly ShopProduct[];
  questions: { count: number; answerAt: string };
  unread: number;
};

type Tile = { label: string; count: number; hint: string; to: string; isUrgent?: boolean };

function tilesOf({ orders, returns, products, questions, unread }: ToDo): Tile[] {
  const out = outOfStock(products).length;
  const low = lowOnStock(products).length;
  return [
    {
      label: "Orders to ship",
      count: parcelsOf(orders.filter((order) => isAt(ORDER_STATUSES_TO_SHIP, order))).length,
      hint: "Paid — pack and ship these",
      to: withQuery(sellerPaths.orders, { tab: "todo" satisfies SellerOrderTab }),
      isUrgent: true,
    },
    {
      label: "Returns to answer",
      count: returns.filter(({ status }) => status === "requested").length,
      hint: "Answer within 3 days",
      to: sellerPaths.returns,
      isUrgent: true,
    },
    {
      label: "Questions to answer",
      count: questions.count,
      hint: "Buyers ask before they buy",
      to: questions.answerAt || sellerPaths.products,
      isUrgent: true,
    },
    {
      label: "Unread messages",
      count: unread,
      hint: "Buyers waiting for a reply",
      to: accountPaths.messages,
      isUrgent: true,
    },
    {
      label: "Out of / low stock",
      count: out + low,
      hint: `${out} out · ${low} low`,
      to: withQuery(sellerPaths.inventory, { filter: "restock" satisfies StockFilter }),
    },
    {
      label: "Drafts to finish",
      count: products.filter(({ status }) => status === "draft").length,
      hint: "Add photos, then submit",
      to: SELLER_DRAFTS,
    },
    {
      label: "Awaiting payment",
      count: orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order)).length,
      hint: "Zemora is confirming — don’t ship yet",
      to: withQuery(sellerPaths.orders, { tab: "unpaid" satisfies SellerOrderTab }),
    },
  ];
}

/** The seller's open tasks, with links to them. */
export const ToDoTiles = (toDo: ToDo) => (
  <section className="mt-6">
    <h2 className="mb-3 text-lg">To do</h2>
    <ul className="grid grid-cols-2 gap-3 md:grid-cols-3 lg:grid-cols-7">
      {tilesOf(toDo).map(({ label, count, hint, to, isUrgent }) => (
        <li key={label} className="flex">
          <Link
            to={to}
            state={IN_SELLER_CENTER}
            className={`flex grow flex-col rounded-card border p-3 transition-colors hover:border-ink ${isUrgent && count > 0 ? "border-shop-line bg-shop-tint" : "border-line bg-white"}`}
          >
            <span className="font-semibold text-sm">{label}</span>
            <span
              className={`font-bold font-display text-2xl tabular-nums ${count === 0 ? "text-muted" : ""}`}
            >
              {count}
            </span>
            <span className="text-muted text-xs">{count > 0 ? hint : "Nothing right now"}</span>
          </Link>
        </li>
      ))}
    </ul>
  </section>
);
