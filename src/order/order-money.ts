import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { Order } from "./order";
import { isCodOrder } from "./payment-methods";
import { activePayments } from "./payments";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  PAID_ORDER_STATUSES,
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
  /** The part of the price that is paid: from the wallet, by transfer or in cash. */
  paidBdt: number;
  /** Still due, including Cash on Delivery; 0 for an ended order. */
  dueBdt: number;
  /** Received by transfer or in cash, including more than the price. */
  receivedBdt: number;
  /** The most that can be refunded. */
  refundableBdt: number;
};

/** Recorded payments; null for an order that was confirmed without a record. */
function recordedBdt({ paidBdt, payments }: PaidOrder): number | null {
  if (paidBdt !== null) return paidBdt;
  const active = activePayments(payments);
  return active.length > 0 ? sumOf(active, ({ amountBdt }) => amountBdt) : null;
}

function isPaidWithoutRecord(order: PaidOrder): boolean {
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order);
  // For Cash on Delivery, only money that the courier collected can have been refunded.
  if (isCodOrder(order)) {
    return isAt(DELIVERED_ORDER_STATUSES, order) || (hasEnded && order.refundedBdt > 0);
  }
  if (hasEnded) return order.paymentConfirmedAt > 0;
  return !isAt(UNPAID_ORDER_STATUSES, order);
}

/** True when the buyer has paid and the order stands. Cash on Delivery is paid on delivery. */
export const isPaidFor = (order: PaidOrder): boolean =>
  isAt(PAID_ORDER_STATUSES, order) && orderMoney(order).paidBdt > 0;

/**
 * True for a Cash on Delivery order that ended without payment, such as a parcel refused at the
 * door.
 */
export const endedUnpaid = (order: PaidOrder): boolean =>
  order.status === "refunded" && isCodOrder(order) && orderMoney(order).paidBdt === 0;

const wholeTaka = (amountBdt: number): number => Math.max(0, roundHalfUp(amountBdt));

/**
 * What is paid, due and refundable for an order. Every screen, letter and the back end use these
 * figures.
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

/** The most that staff can refund by transfer: Zem Lite only goes back into the wallet. */
export const refundableByHandBdt = (order: PaidOrder & Pick<Order, "walletLiteBdt">): number =>
  Math.max(0, orderMoney(order).refundableBdt - order.walletLiteBdt);

/** The part of a refund that goes back into the wallet it came from. */
export function walletPartBdt(order: PaidOrder & Pick<Order, "walletLiteBdt" | "refunds">): number {
  const { walletAppliedBdt, walletLiteBdt, refunds } = order;
  const backBdt = sumOf(refunds, ({ mode, amountBdt }) => (mode === "wallet" ? amountBdt : 0));
  const restBdt = Math.max(walletLiteBdt, walletAppliedBdt - backBdt);
  return Math.min(orderMoney(order).refundableBdt, restBdt);
}

/** The total due for several orders. */
export const dueOf = (orders: readonly PaidOrder[]): number =>
  sumOf(orders, (order) => orderMoney(order).dueBdt);

/** Zemora's fee; null if unknown. For orders from Japan, `zemoraFeeBdt` is the whole price. */
export const feeOf = ({
  kind,
  handlingFeeBdt,
  zemoraFeeBdt,
}: Pick<Order, "kind" | "handlingFeeBdt" | "zemoraFeeBdt">): number | null =>
  kind === "proxy" ? handlingFeeBdt : zemoraFeeBdt;

type WeighedOrder = Pick<Order, "status" | "weighIn">;

/**
 * True when the real weight costs more than the quote. The parcel stays in Japan until that is
 * settled.
 */
export const isExtraOpen = (order: WeighedOrder): boolean =>
  order.weighIn?.outcome === "extra" &&
  !["paid", "waived"].includes(order.weighIn.extraStatus) &&
  !isAt(ENDED_ORDER_STATUSES, order);

/** The unpaid extra for the real weight, on top of the order's price. */
export function extraDueBdt(order: WeighedOrder): number {
  const { weighIn } = order;
  return weighIn && isExtraOpen(order) ? Math.max(0, weighIn.amountBdt - weighIn.extraPaidBdt) : 0;
}

/** The price change for the real weight so far; below 0 for a lighter parcel. */
const weightBdt = ({ weighIn }: WeighedOrder): number => {
  if (!weighIn) return 0;
  const { outcome, extraPaidBdt, amountBdt } = weighIn;
  return outcome === "credit" ? -amountBdt : Math.min(extraPaidBdt, amountBdt);
};

/** Money received beyond the full cost: an overpayment, or a parcel lighter than quoted. */
export function overpaidBdt(order: PaidOrder): number {
  if (isAt(ENDED_ORDER_STATUSES, order)) return 0;
  const { paidBdt, refundableBdt } = orderMoney(order);
  return Math.max(0, refundableBdt - paidBdt - weightBdt(order));
}

/** The unpaid extra for the real weight or, once it is paid, all of it. */
export const extraAskedBdt = (order: WeighedOrder): number =>
  extraDueBdt(order) || (order.weighIn?.amountBdt ?? 0);

/** Everything still due for a parcel: its price and its extra for weight. */
export const toCollectBdt = (order: PaidOrder): number =>
  orderMoney(order).dueBdt + extraDueBdt(order);

/** What the buyer pays for the real weight in total; below 0 for a credit. */
export const weightChangeBdt = (order: WeighedOrder): number =>
  weightBdt(order) + extraDueBdt(order);

/** What the buyer paid in total, with the real weight and after refunds. */
export const finalPriceBdt = (order: PaidOrder): number =>
  orderMoney(order).refundableBdt + toCollectBdt(order) - overpaidBdt(order);
