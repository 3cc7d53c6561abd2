import { ownValue } from "../../../lib/records";
import { formatDateTime } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { isCodOrder } from "../../../order/payment-methods";
import { sellerStatusLabel } from "../status-words";
import { OrderPanel } from "./OrderPanel";

/** Any other role is the seller. */
const ACTORS: Record<string, string> = { admin: "Zemora", buyer: "the buyer", system: "" };

const byWhom = (actorRole: string | undefined): string => {
  const who = actorRole && (ownValue(ACTORS, actorRole) ?? "you");
  return who ? ` · by ${who}` : "";
};

type Entry = { label: string; atMs: number; actorRole?: string; isQuiet?: boolean };

/** All steps of an order, oldest first. */
function entriesOf(order: Order): Entry[] {
  const { createdAt, paymentConfirmedAt, fulfillmentHistory } = order;
  const confirmed = isCodOrder(order)
    ? "Confirmed by Zemora by phone (Cash on Delivery)"
    : "Payment confirmed by Zemora";
  return [
    { label: "Order placed", atMs: createdAt, isQuiet: true },
    ...(paymentConfirmedAt ? [{ label: confirmed, atMs: paymentConfirmedAt }] : []),
    ...fulfillmentHistory
      .filter(({ newStatus }) => newStatus !== "confirmed")
      .map(({ newStatus, at, actorRole }) => ({
        label: sellerStatusLabel(newStatus),
        atMs: at,
        actorRole,
      })),
  ];
}

export const OrderHistory = ({ order }: { order: Order }) => (
  <OrderPanel title="Order history">
    <ol className="ml-1.5 grid gap-3 border-line border-l-2 text-sm">
      {entriesOf(order).map((entry) => (
        <OrderTimelineEntry key={`${entry.label} ${entry.atMs}`} {...entry} />
      ))}
    </ol>
  </OrderPanel>
);

const OrderTimelineEntry = ({ label, atMs, actorRole, isQuiet = false }: Entry) => (
  <li className="relative pl-5">
    <span
      aria-hidden="true"
      className={`absolute top-1 -left-[7px] size-3 rounded-full ring-4 ring-white ${isQuiet ? "bg-line-strong" : "bg-success"}`}
    />
    <b>{label}</b> · {formatDateTime(atMs)}
    {byWhom(actorRole)}
  </li>
);
