/*
 * Lays out one checkout for the list of orders: a header with its date, total, recipient and
 * reference, then the payment notice and a section for each order. The checkout's figures come
 * ready-made in the group, while each order's product is looked up in a map that the parent
 * supplies. OrderActions gets the path of the details page here, so its tracking button has a
 * place to lead to when there is no courier link.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { formatLongDhakaDate } from "../../lib/dhaka-dates";
import { formatTaka } from "../../lib/money";
import { OrderInvoiceLink } from "../../order/InvoiceLink";
import type { ShopOrderGroup } from "../../order/order-group";
import { shopOrderStatus } from "../../order/order-stage";
import { OrderStageHeadline } from "../../order/progress/OrderStageHeadline";
import type { ShopProduct } from "../shop-product";
import { CollapsiblePayment } from "./CollapsiblePayment";
import { OrderActions, OrderAftercare } from "./OrderActions";
import { OrderItemSummary } from "./OrderItemSummary";

type OrderGroupCardProps = {
  group: ShopOrderGroup;
  /**
   * Keyed by the order's item id. A null or missing entry still leaves a usable section: only the
   * photo and the "Buy it again" button depend on the product.
   */
  products: ReadonlyMap<string, ShopProduct | null>;
  /**
   * Shared by all sections, so that their stages are judged at the same moment.
   */
  now: number;
};

/** A checkout in the list of orders. */
export function OrderGroupCard({ group, products, now }: OrderGroupCardProps) {
  const { bn, t, place } = useLang();
  const { orders, ref, placedAtMs, totalBdt, shipTo } = group;
  // The details page is addressed by an order's id, not by the checkout's reference, so the header
  // links through the first order. Without orders the link is left out.
  const [first] = orders;
  return (
    <article className="flex flex-col rounded-card border border-line">
      {/* On phones, the products and their state come first. */}
      <header className="flex flex-wrap items-start justify-between gap-x-6 rounded-t-card border-line border-b bg-alt px-4 py-3 max-sm:order-last max-sm:rounded-t-none max-sm:rounded-b-card max-sm:border-t max-sm:border-b-0">
        <dl className="grid grid-cols-2 gap-x-6 gap-y-2 text-sm sm:flex">
          <Fact name={t("Order placed", "অর্ডারের তারিখ")}>
            {placedAtMs ? formatLongDhakaDate(placedAtMs, bn) : "—"}
          </Fact>
          <Fact name={t("Total", "সর্বমোট")}>{formatTaka(totalBdt)}</Fact>
          <Fact name={t("Ship to", "প্রাপক")}>
            <span title={place(shipTo.address)}>{shipTo.name || "—"}</span>
          </Fact>
          <Fact name={t("Order", "অর্ডার")}>{ref}</Fact>
        </dl>
        <div className="never-covered flex items-center gap-4">
          {first && (
            <Link
              to={accountPaths.order(first.id)}
              className="inline-flex min-h-11 items-center text-sm underline hover:no-underline"
            >
              {t("View order details", "অর্ডারের বিস্তারিত")}
            </Link>
          )}
          <OrderInvoiceLink group={group} />
        </div>
      </header>
      <div className="divide-y divide-line px-4">
        <CollapsiblePayment group={group} />
        {orders.map((order) => {
          const product = products.get(order.itemId);
          // Each section passes its own order's path, unlike the header. Tracking the second of
          // two parcels therefore opens the page at the second card.
          return (
            <section key={order.id} className="grid grid-cols-1 gap-3 py-4">
              <OrderStageHeadline stage={shopOrderStatus(order, now)} />
              <div className="grid grid-cols-1 gap-3 lg:grid-cols-[minmax(0,1fr)_12rem]">
                <OrderItemSummary order={order} product={product} />
                <OrderActions
                  order={order}
                  product={product}
                  detailPath={accountPaths.order(order.id)}
                  stacked
                />
              </div>
              <OrderAftercare order={order} />
            </section>
          );
        })}
      </div>
    </article>
  );
}

/**
 * A term and its value for the header's description list. The wrapping div keeps the two together
 * as one cell of the grid or one item of the flex row.
 */
const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <div>
    <dt className="text-muted text-xs">{name}</dt>
    <dd className="font-semibold tabular-nums">{children}</dd>
  </div>
);
