import { DAY_MS } from "../lib/time";
import type { Order } from "./order";
import { DELIVERED_ORDER_STATUSES, isAt } from "./status";

export const RETURN_WINDOW_DAYS = 7;
export const SELLER_RETURN_ANSWER_DAYS = 3;
export const MAX_RETURN_PHOTOS = 5;
export const MIN_RETURN_DETAILS = 10;
export const MAX_RETURN_DETAILS = 1_000;
/** For every note in a return. */
export const MAX_RETURN_NOTE = 1_000;
/** A refusal needs a reason at least this long. */
export const MIN_RETURN_NOTE = 5;

/** The deadline for requesting a return; 0 when the time of delivery isn't known. */
export function returnDeadlineMs({ tracking, receivedAt }: Pick<Order, "tracking" | "receivedAt">) {
  const deliveredAt = tracking?.deliveredAt || receivedAt;
  return deliveredAt > 0 ? deliveredAt + RETURN_WINDOW_DAYS * DAY_MS : 0;
}

export const canRequestReturn = (
  order: Pick<Order, "kind" | "status" | "returnStatus" | "tracking" | "receivedAt">,
  now: number,
): boolean =>
  order.kind !== "deposit" &&
  !order.returnStatus &&
  isAt(DELIVERED_ORDER_STATUSES, order) &&
  now <= returnDeadlineMs(order);

/** Limited to the full window, because a page's clock can run behind the time of delivery. */
export const daysLeftToAsk = (deadline: number, now: number): number =>
  Math.min(RETURN_WINDOW_DAYS, Math.max(0, Math.ceil((deadline - now) / DAY_MS)));

export const sellerAnswerDueAt = (createdAt: number): number =>
  createdAt + SELLER_RETURN_ANSWER_DAYS * DAY_MS;

/** The seller didn't answer in time, so staff may decide. */
export const isSellerAnswerOverdue = (createdAt: number, now: number): boolean =>
  createdAt > 0 && now > sellerAnswerDueAt(createdAt);
