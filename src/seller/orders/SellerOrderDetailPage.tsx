import { useParams } from "react-router";
import { PrivateHead } from "../../base/PrivateHead";
import { sellerPaths } from "../../base/paths";
import { formatTakaRounded } from "../../lib/money";
import { itemWithOption } from "../../order/item-with-option";
import { useV4Order } from "../../order/live-orders";
import type { Order } from "../../order/order";
import { toCollectBdt } from "../../order/order-money";
import { orderShortRef } from "../../order/order-ref";
import { BuyerRatingPanel } from "../../order/reviews/BuyerRatingPanel";
import {
  ENDED_ORDER_STATUSES,
  isAt,
  ORDER_STATUSES_TO_SHIP,
  UNPAID_ORDER_STATUSES,
  V4_ORDER_STATUS_LABELS,
} from "../../order/status";
import { useAuthUser } from "../../platform/session";
import { EmptyState } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { SellerShell } from "../SellerShell";
import { NextStep } from "./NextStep";

/** One order for its seller: where it goes, and what to do next. */
export function SellerOrderDetailPage() {
  const { orderId = "" } = useParams();
  const { user, loading } = useAuthUser();
  const order = useV4Order(user && orderId);
  const own = order.value?.sellerId === user?.uid ? order.value : null;
  const name = `Order ${orderShortRef(orderId)}`;
  return (
    <SellerShell
      active="orders"
      parent={{ label: "Orders", to: sellerPaths.orders }}
      current={name}
    >
      <PrivateHead title={`${name} — Zemora`} />
      <WhenLoaded of={{ loading: loading || order.loading, failed: false }}>
        {own ? (
          <OrderForSeller key={own.id} order={own} />
        ) : (
          <EmptyState title="We couldn't find this order among yours." />
        )}
      </WhenLoaded>
    </SellerShell>
  );
}

function OrderForSeller({ order }: { order: Order }) {
  const { id, quantity, status } = order;
  const mayShip = !isAt([...UNPAID_ORDER_STATUSES, ...ENDED_ORDER_STATUSES], order);
  return (
    <div className="grid max-w-220 grid-cols-1 gap-4 py-4">
      <div>
        <h1 className="text-xl">Order {orderShortRef(id)}</h1>
        <p className="wrap-anywhere">
          {quantity} × {itemWithOption(order)}
        </p>
        <p role="status" className="font-semibold">
          {V4_ORDER_STATUS_LABELS[status]}
        </p>
      </div>
      {mayShip && <ShipTo order={order} />}
      <NextStep order={order} />
      <BuyerRatingPanel order={order} />
    </div>
  );
}

/** Sellers learn the address once the order is paid. */
const ShipTo = ({ order }: { order: Order }) => (
  <section className="rounded-card border border-line p-4">
    <h2 className="text-base">Ship to</h2>
    <p className="whitespace-pre-line wrap-anywhere">
      {[order.buyerName, order.buyerPhone, order.buyerAddress, order.buyerNote]
        .filter(Boolean)
        .join("\n")}
    </p>
    {isAt(ORDER_STATUSES_TO_SHIP, order) && (
      <p className="mt-3 border-line border-t pt-3 font-semibold">
        {cashRule(toCollectBdt(order))}
      </p>
    )}
  </section>
);

const cashRule = (collectBdt: number): string =>
  collectBdt > 0
    ? `Cash on Delivery order: the courier collects exactly ${formatTakaRounded(collectBdt)} from the buyer. Not more, not less.`
    : "The buyer has already paid Zemora. The courier must NOT collect any money from the buyer.";
