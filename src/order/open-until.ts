import { DAY_MS } from "../lib/time";
import { isPaymentMissed } from "./late-report";
import type { Order } from "./order";
import { awaitsMoney } from "./payable-orders";
import { refundDueBdt } from "./refunds-due";
import { isReturnOpen } from "./return-request";
import { isOwedYen, type Settlements, sellerDueBdt } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** Stored for orders that aren't finished. */
const NOT_FINISHED = Number.MAX_SAFE_INTEGER;

/** Finished orders still belong to the open ones for a while, so that staff see what happened. */
const SHOWN_AFTER_MS = DAY_MS;

/** True when nobody has to send, pay or decide anything for the order. */
const isFinished = (order: Order, settlements: () => Settlements): boolean =>
  isAt(["completed", ...ENDED_ORDER_STATUSES], order) &&
  !awaitsMoney(order) &&
  !isPaymentMissed(order) &&
  !isReturnOpen(order.returnStatus) &&
  !isOwedYen(order) &&
  refundDueBdt(order) === 0 &&
  sellerDueBdt(order, settlements()) === 0;

/** Until when the order belongs to the open ones, in milliseconds. */
export const openUntilMs = (order: Order, settlements: () => Settlements): number =>
  isFinished(order, settlements)
    ? Math.max(order.updatedAt, order.createdAt) + SHOWN_AFTER_MS
    : NOT_FINISHED;
