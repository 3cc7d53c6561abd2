import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";
import { toPayableOrder } from "../../../order/payable-orders";

/** The amount to refund if the order ended now. The wallet's share returns automatically. */
export function refundOnEndBdt(order: Order): number {
  const { refundableBdt } = orderMoney(order);
  const foundBdt = toPayableOrder(order).isFound ? (order.paymentCheck?.receivedBdt ?? 0) : 0;
  return Math.max(0, refundableBdt - order.walletAppliedBdt) + foundBdt;
}

/** Says what happens to the money when the order ends; empty without any. */
export function refundWarning(order: Order): string {
  const hereBdt = refundOnEndBdt(order);
  const { report, isFound } = toPayableOrder(order);
  return [
    hereBdt > 0 &&
      `${taka(hereBdt)} has come for it: that goes on “Refunds due”, and the buyer reads that it comes back.`,
    report !== null &&
      !isFound &&
      `The buyer has reported a payment (TrxID ${report.trxId}). If it comes later, it goes back, too.`,
  ]
    .filter(Boolean)
    .join(" ");
}
