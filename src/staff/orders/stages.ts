import type { Order } from "../../order/order";
import { hasSeller } from "../../order/seller-money";
import {
  ENDED_ORDER_STATUSES,
  isAt,
  ORDER_PHASES,
  ORDER_STATUSES_TO_SHIP,
  type OrderPhase,
  type OrderStatus,
  type PAID_ORDER_STATUSES,
  phaseOf,
  type StatusTable,
  V4_ORDER_STATUS_TRANSITIONS,
} from "../../order/status";

type Stage = { label: string; hint: string };

const STAGES: Record<OrderPhase, Stage> = {
  verify: {
    label: "Verify payment",
    hint: "Check the bKash / Nagad / bank statement, then confirm.",
  },
  pack: {
    label: "Pack",
    hint: "Paid. The seller (or Zemora) prepares the item.",
  },
  ship: {
    label: "Ready to ship",
    hint: "Packed. Hand to the courier and add tracking.",
  },
  transit: {
    label: "On the way",
    hint: "With the courier.",
  },
  delivered: {
    label: "Delivered",
    hint: "Delivered. Complete once the return window has passed.",
  },
  done: { label: "Completed", hint: "Finished orders." },
  closed: {
    label: "Cancelled / refunded",
    hint: "Cancelled or refunded orders.",
  },
};

/** Stages of staff work, in the sequence of an order. */
export const ORDER_STAGES = ORDER_PHASES.map((key) => ({ key, ...STAGES[key] }));

/** Stages that list the longest waiting order first. */
export const OLDEST_FIRST_STAGES: readonly OrderPhase[] = ["verify", "pack", "ship"];

/** Stages with orders that no longer belong to the open ones. */
export const hasFinished = (stage: OrderPhase | "all"): boolean =>
  stage === "done" || stage === "closed" || stage === "all";

/** Unknown stored statuses count as "verify", so that staff look at them. */
export const orderStageOf = (status: OrderStatus): OrderPhase => phaseOf({ status }) ?? "verify";

export const NEXT_STEP_LABELS: StatusTable<
  typeof PAID_ORDER_STATUSES | typeof ENDED_ORDER_STATUSES,
  string
> = {
  confirmed: "Confirm payment",
  processing: "Start processing",
  ready_to_ship: "Mark ready to ship",
  shipped: "Mark shipped",
  in_transit: "Mark in transit",
  delivered: "Mark delivered",
  completed: "Complete order",
  cancelled: "Cancel order",
  refunded: "Mark refunded",
};

export type OrderStep = { target: OrderStatus; label: string };

const toStep = (target: OrderStatus): OrderStep => ({
  target,
  label: NEXT_STEP_LABELS[target] ?? target,
});

/** All moves that staff may make. */
export const orderMoves = ({ status }: Pick<Order, "status">): OrderStep[] =>
  (V4_ORDER_STATUS_TRANSITIONS[status] ?? []).map(toStep);

type MovedOrder = Pick<Order, "status" | "kind" | "japanSale">;

/** The seller's task for an order that has to be packed and sent; empty when it is the team's turn. */
export function sellersTask(order: MovedOrder): string {
  if (!hasSeller(order) || !isAt(ORDER_STATUSES_TO_SHIP, order)) return "";
  return order.status === "ready_to_ship" ? "The seller sends it" : "The seller packs it";
}

/** Staff can take a seller's step, but the button says so: the customer is told each time. */
export const stepLabel = (order: MovedOrder, label: string): string =>
  sellersTask(order) ? `${label} for the seller` : label;

/** The usual next step. Null for paid orders from Japan, which have their own desks. */
export function nextOrderStep({ status, kind, japanSale }: MovedOrder): OrderStep | null {
  // A seller in Japan ships to the office there: the parcel still has to fly.
  if (japanSale && status === "shipped") return toStep("in_transit");
  const target = V4_ORDER_STATUS_TRANSITIONS[status]?.findLast(
    (to) => !isAt(ENDED_ORDER_STATUSES, { status: to }),
  );
  return target && (kind !== "proxy" || target === "confirmed") ? toStep(target) : null;
}

/**
 * A step that all these orders can take together. Payments and parcels are excluded: staff check
 * them one by one. So are the sellers' tasks.
 */
export function bulkNextStep(orders: readonly MovedOrder[]): OrderStep | null {
  const [first] = orders;
  const step = first && orders.length > 1 ? nextOrderStep(first) : null;
  if (!step || ["confirmed", "shipped"].includes(step.target)) return null;
  const isSame = (order: MovedOrder) =>
    order.status === first?.status && order.kind !== "proxy" && !sellersTask(order);
  return orders.every(isSame) ? step : null;
}
