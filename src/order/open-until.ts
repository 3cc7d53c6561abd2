import { DAY_MS } from "../lib/time";
import { isPaymentMissed } from "./late-report";
import type { Order } from "./order";
import { orderMoney } from "./order-money";
import { awaitsMoney } from "./payable-orders";
import { refundDueBdt } from "./refunds-due";
import { isReturnOpen } from "./return-request";
import { isOwedYen } from "./seller-money";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** Stored for orders that aren't finished. */
const NOT_FINISHED = Number.MAX_SAFE_INTEGER;

/** Finished orders still belong to the open ones for a while, so that staff see what happened. */
const SHOWN_AFTER_MS = DAY_MS;

/** Money that has to go back, also at the desk for bids. */
const toSendBackBdt = (order: Order): number =>
  order.kind === "deposit" ? orderMoney(order).refundableBdt : refundDueBdt(order);

/**
 * True when nobody has to send or decide anything for the order, nor pay anything but the seller's
 * next payout.
 */
const isFinished = (order: Order): boolean =>
  isAt(["completed", ...ENDED_ORDER_STATUSES], order) &&
  !awaitsMoney(order) &&
  !isPaymentMissed(order) &&
  !isReturnOpen(order.returnStatus) &&
  !isOwedYen(order) &&
  toSendBackBdt(order) === 0;

/** Until when the order belongs to the open ones, in milliseconds. */
export const openUntilMs = (order: Order): number =>
  isFinished(order) ? Math.max(order.updatedAt, order.createdAt) + SHOWN_AFTER_MS : NOT_FINISHED;
