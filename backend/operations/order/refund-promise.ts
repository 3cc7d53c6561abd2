import { formatDayMonth } from "../../../src/lib/dhaka-dates";
import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import type { Sentence } from "../../../src/lib/sentence";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { refundDueBdt, refundDueSince, refundPromisedBy } from "../../../src/order/refunds-due";

/**
 * The sum that staff have to refund. A cancelled order's wallet part is refunded automatically.
 */
export function refundByStaffBdt(order: Order): number {
  const isReturning = order.status === "cancelled";
  const walletBdt = Math.min(order.walletAppliedBdt, orderMoney(order).refundableBdt);
  return Math.max(0, refundDueBdt(order) - (isReturning ? walletBdt : 0));
}

/** "৳4,500 comes back to you by 12 Mar."; empty when there is no refund. */
export function refundPromise(orders: readonly Order[]): Sentence {
  const backBdt = sumOf(orders, refundByStaffBdt);
  if (backBdt <= 0) return "";
  const back = formatTakaRounded(backBdt);
  const by = refundPromisedBy(Math.max(...orders.map(refundDueSince)));
  return {
    en: `${back} comes back to you by ${formatDayMonth(by)}.`,
    bn: `${formatDayMonth(by, true)} তারিখের মধ্যে ${back} ফেরত পাবেন।`,
  };
}
