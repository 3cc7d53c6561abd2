import type { Order } from "./order";
import { confirmedAtOf, deliveredAtOf, statusReachedAt } from "./order-stage";
import { isCodOrder } from "./payment-methods";
import { type OrderStatus, PAID_ORDER_STATUSES } from "./status";

export type OrderTimelineStep = {
  key: string;
  label: string;
  /** 0 without a time, and for a step that is still to come. */
  atMs: number;
  done: boolean;
  /** The last one that is done. */
  current: boolean;
};

type Step = [key: string, label: string, atMs: number, reachedWith: OrderStatus | null];

/** The way of an order from the checkout to its buyer. */
export function shopOrderTimeline(order: Order): OrderTimelineStep[] {
  const { tracking, createdAt } = order;
  const way: readonly OrderStatus[] = PAID_ORDER_STATUSES;
  const position = way.indexOf(order.status);
  const steps: Step[] = [
    ["ordered", "Ordered", createdAt, null],
    [
      "confirmed",
      isCodOrder(order) ? "Order confirmed" : "Payment confirmed",
      confirmedAtOf(order),
      "confirmed",
    ],
    ["packed", "Packed", statusReachedAt(order, "ready_to_ship"), "ready_to_ship"],
    ["shipped", "Shipped", tracking?.shippedAt || statusReachedAt(order, "shipped"), "shipped"],
    [
      "transit",
      "On the way",
      tracking?.inTransitAt || statusReachedAt(order, "in_transit"),
      "in_transit",
    ],
    ["delivered", "Delivered", deliveredAtOf(order), "delivered"],
  ];
  const isDone = ([, , , status]: Step) => status === null || position >= way.indexOf(status);
  const current = steps.findLast(isDone);
  return steps.map((step) => {
    const [key, label, atMs] = step;
    const done = isDone(step);
    return { key, label, atMs: done ? atMs : 0, done, current: step === current };
  });
}
