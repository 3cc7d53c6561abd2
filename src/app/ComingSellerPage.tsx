import { Link, useLocation } from "react-router";
import { sellerPaths } from "../base/paths";
import { itemWithOption } from "../order/item-with-option";
import { useMySellerV4Orders } from "../order/live-orders";
import { orderShortRef } from "../order/order-ref";
import { useAuthUser } from "../platform/session";
import { SellerFrame } from "../seller/SellerFrame";
import {
  SELLER_ORDER_STAGE_LABELS,
  type SellerOrderStage,
  sellerOrderStage,
} from "../seller/sales-stats";
import { SELLER_NAV_ITEMS, type SellerSection } from "../seller/seller-sections";
import { buttonClass } from "../widgets/button-class";
import { WhenLoaded } from "../widgets/WhenLoaded";

/** How a seller gets on until the section's own page is there. */
const UNTIL_THEN: Partial<Record<SellerSection, string>> = {
  orders: "Until then, open your running orders here to pack and ship them.",
  returns: "Until then, the Zemora team decides the returns that wait for your answer.",
  finance: "Until then, the overview shows what your sales earn.",
};

/** Stands in the seller centre at the address of every section that is still to be built. */
export function ComingSellerPage() {
  const { pathname } = useLocation();
  const section = SELLER_NAV_ITEMS.findLast(({ to }) => pathname.startsWith(to));
  const { key, label } = section ?? SELLER_NAV_ITEMS[0];
  return (
    <SellerFrame title={`${label} — Zemora`} active={key} current={label}>
      <div className="mx-auto max-w-xl py-10">
        <h1 className="text-xl">{label}: this page is coming soon</h1>
        <p className="mt-2 text-muted">{UNTIL_THEN[key] ?? "We are still building it."}</p>
        {key === "orders" && <RunningOrders />}
        <Link to={sellerPaths.home} className={`mt-6 ${buttonClass("plain")}`}>
          Back to overview
        </Link>
      </div>
    </SellerFrame>
  );
}

const RUNNING: SellerOrderStage[] = ["to_ship", "shipping", "awaiting_payment"];

function RunningOrders() {
  const { user } = useAuthUser();
  const orders = useMySellerV4Orders(user?.uid);
  const running = RUNNING.flatMap((stage) =>
    orders.rows.filter((order) => sellerOrderStage(order) === stage),
  );
  return (
    <div className="mt-5">
      <WhenLoaded of={orders} isEmpty={running.length === 0} empty={<p>No running orders.</p>}>
        <ul className="divide-y divide-line rounded-card border border-line">
          {running.map((order) => (
            <li key={order.id}>
              <Link to={sellerPaths.order(order.id)} className="block px-4 py-3 hover:bg-alt">
                <span className="wrap-anywhere font-semibold">{itemWithOption(order)}</span>
                <span className="block text-muted text-sm">
                  {orderShortRef(order.id)} · {SELLER_ORDER_STAGE_LABELS[sellerOrderStage(order)]}
                </span>
              </Link>
            </li>
          ))}
        </ul>
      </WhenLoaded>
    </div>
  );
}
