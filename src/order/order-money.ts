import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { Order } from "./order";
import { isCodOrder } from "./payment-methods";
import { activePayments } from "./payments";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  UNPAID_ORDER_STATUSES,
} from "./status";

type PaidOrder = Pick<
  Order,
  | "status"
  | "totalBdt"
  | "walletAppliedBdt"
  | "paidBdt"
  | "payments"
  | "refundedBdt"
  | "paymentConfirmedAt"
  | "paymentMethod"
  | "payChoice"
  | "weighIn"
>;

export type OrderMoney = {
  /** What of the price is paid: from the wallet, by transfer or in cash. */
  paidBdt: number;
  /** Still to come, in cash at the door too. Nothing is due for an order that has ended. */
  dueBdt: number;
  /** What has come by transfer or in cash, also beyond the price. */
  receivedBdt: number;
  /** The most that can be given back. */
  refundableBdt: number;
};

/** Money on record; null for an order that was confirmed without one. */
function recordedBdt({ paidBdt, payments }: PaidOrder): number | null {
  if (paidBdt !== null) return paidBdt;
  const active = activePayments(payments);
  return active.length > 0 ? sumOf(active, ({ amountBdt }) => amountBdt) : null;
}

function isPaidWithoutRecord(order: PaidOrder): boolean {
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order);
  // The courier brings the cash, and only what was brought can have gone back.
  if (isCodOrder(order)) {
    return isAt(DELIVERED_ORDER_STATUSES, order) || (hasEnded && order.refundedBdt > 0);
  }
  if (hasEnded) return order.paymentConfirmedAt > 0;
  return !isAt(UNPAID_ORDER_STATUSES, order);
}

/** To be paid in cash, and ended before anybody had paid: such as a parcel that was refused at the door. */
export const endedUnpaid = (order: PaidOrder): boolean =>
  order.status === "refunded" && isCodOrder(order) && orderMoney(order).paidBdt === 0;

const wholeTaka = (amountBdt: number): number => Math.max(0, roundHalfUp(amountBdt));

/**
 * What of an order is paid, due and refundable: the same on every screen, in every letter and in the
 * back end.
 */
export function orderMoney(order: PaidOrder): OrderMoney {
  const totalBdt = wholeTaka(order.totalBdt);
  const walletBdt = wholeTaka(order.walletAppliedBdt);
  const restBdt = isPaidWithoutRecord(order) ? totalBdt - walletBdt : 0;
  const receivedBdt = wholeTaka(recordedBdt(order) ?? restBdt);
  const paidBdt = Math.min(totalBdt, walletBdt + receivedBdt);
  const cameBdt = walletBdt + receivedBdt + wholeTaka(order.weighIn?.extraPaidBdt ?? 0);
  return {
    paidBdt,
    dueBdt: isAt(ENDED_ORDER_STATUSES, order) ? 0 : totalBdt - paidBdt,
    receivedBdt,
    refundableBdt: Math.max(0, cameBdt - wholeTaka(order.refundedBdt)),
  };
}

/** The most that can be sent back by hand: Zem Lite goes back into the wallet only. */
export const refundableByHandBdt = (order: PaidOrder & Pick<Order, "walletLiteBdt">): number =>
  Math.max(0, orderMoney(order).refundableBdt - order.walletLiteBdt);

/** What of the money that is here goes back into the wallet from which it came. */
export function walletPartBdt(order: PaidOrder & Pick<Order, "walletLiteBdt" | "refunds">): number {
  const { walletAppliedBdt, walletLiteBdt, refunds } = order;
  const backBdt = sumOf(refunds, ({ mode, amountBdt }) => (mode === "wallet" ? amountBdt : 0));
  const restBdt = Math.max(walletLiteBdt, walletAppliedBdt - backBdt);
  return Math.min(orderMoney(order).refundableBdt, restBdt);
}

/** What is due for several orders together. */
export const dueOf = (orders: readonly PaidOrder[]): number =>
  sumOf(orders, (order) => orderMoney(order).dueBdt);

type WeighedOrder = Pick<Order, "status" | "weighIn">;

/** The real weight costs more than was quoted, and the parcel stays in Japan until that is settled. */
export const isExtraOpen = (order: WeighedOrder): boolean =>
  order.weighIn?.outcome === "extra" &&
  !["paid", "waived"].includes(order.weighIn.extraStatus) &&
  !isAt(ENDED_ORDER_STATUSES, order);

/** What the real weight costs on top of the order's price, and nobody has paid yet. */
export function extraDueBdt(order: WeighedOrder): number {
  const { weighIn } = order;
  return weighIn && isExtraOpen(order) ? Math.max(0, weighIn.amountBdt - weighIn.extraPaidBdt) : 0;
}

/** What the real weight has changed of the price so far: below 0 for a parcel that was lighter. */
const weightBdt = ({ weighIn }: WeighedOrder): number => {
  if (!weighIn) return 0;
  const { outcome, extraPaidBdt, amountBdt } = weighIn;
  return outcome === "credit" ? -amountBdt : Math.min(extraPaidBdt, amountBdt);
};

/**
 * What is here beyond all that the order costs: somebody has sent too much, or the parcel was lighter
 * than quoted.
 */
export function tooMuchBdt(order: PaidOrder): number {
  if (isAt(ENDED_ORDER_STATUSES, order)) return 0;
  const { paidBdt, refundableBdt } = orderMoney(order);
  return Math.max(0, refundableBdt - paidBdt - weightBdt(order));
}

/** What is asked for the real weight: what is open of it or, when that has come, all of it. */
export const extraAskedBdt = (order: WeighedOrder): number =>
  extraDueBdt(order) || (order.weighIn?.amountBdt ?? 0);

/** All that is still to be collected for a parcel: of its price, and for its real weight. */
export const toCollectBdt = (order: PaidOrder): number =>
  orderMoney(order).dueBdt + extraDueBdt(order);

/** What the buyer pays for the real weight in the end, or gets back for it. */
export const weightChangeBdt = (order: WeighedOrder): number =>
  weightBdt(order) + extraDueBdt(order);

/** What the buyer has given for it in the end: with the real weight, and less what went back. */
export const finalPriceBdt = (order: PaidOrder): number =>
  orderMoney(order).refundableBdt + toCollectBdt(order) - tooMuchBdt(order);
