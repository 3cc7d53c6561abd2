import { memoize } from "../../../lib/memoize";
import { sumOf } from "../../../lib/numbers";
import { isSamePhone } from "../../../lib/phone";
import { DAY_MS } from "../../../lib/time";
import { type IncomingPayment, unallocatedBdt } from "../../../order/incoming-payment";
import type { Order } from "../../../order/order";
import { dueOf, toCollectBdt } from "../../../order/order-money";
import { paidTogether } from "../../../order/paid-together";
import { awaitsMoney } from "../../../order/payable-orders";
import { comparePayment } from "../../../order/payment-verdict";
import { normalizeTrxId } from "../../../order/payments";
import { placingProblem } from "../../../order/place-payment";

/** An order that a payment may belong to, and the reasons. */
export type SuggestedOrder = {
  order: Order;
  why: string;
  /** False when only the phone number speaks for the order, not its sum. */
  isLikely: boolean;
};

const checkouts = memoize((orders: readonly Order[]) => {
  const byKey = new Map<string, Order[]>();
  for (const order of orders) {
    const together = byKey.get(order.checkoutGroupId);
    if (together) together.push(order);
    else byKey.set(order.checkoutGroupId, [order]);
  }
  return byKey;
});

/** The loaded orders of the same checkout. */
export const ordersOfCheckout = (
  orders: readonly Order[],
  { checkoutGroupId: key }: Order,
): Order[] => (key && checkouts(orders).get(key)) || [];

/** More than the phone number alone, which all orders of a customer share. */
const SUM_WEIGHT = 3;

const isSum = (amountBdt: number, dueBdt: number): boolean =>
  dueBdt > 0 && comparePayment(amountBdt, dueBdt) === "exact";

/** True when the order has already received the same sum within a day. */
const wasPaidTwice = ({ amountBdt, atMs, trxId }: IncomingPayment, { payments }: Order): boolean =>
  payments.some(
    (paid) =>
      !paid.voided &&
      normalizeTrxId(paid.ref) !== trxId &&
      comparePayment(amountBdt, paid.amountBdt) === "exact" &&
      Math.abs(atMs - paid.atMs) < DAY_MS,
  );

/** Reasons for a match, each with its weight. */
function reasonsFor(
  payment: IncomingPayment,
  order: Order,
  orders: readonly Order[],
): [text: string, weight: number][] {
  const { trxId, sender } = payment;
  const phones = [order.buyerPhone, order.paymentReport?.sender ?? ""];
  const amountBdt = unallocatedBdt(payment);
  const isOpen = awaitsMoney(order);
  const isDue =
    isOpen &&
    (isSum(amountBdt, toCollectBdt(order)) ||
      isSum(amountBdt, dueOf(paidTogether(order, ordersOfCheckout(orders, order)))));
  const isSender = phones.some((phone) => isSamePhone(sender, phone));
  const reasons: [text: string, holds: boolean, weight: number][] = [
    ["reported for it", order.reportedTrxIds.includes(trxId), 9],
    ["same sum", isDue, SUM_WEIGHT],
    ["paid twice?", isSender && !isDue && wasPaidTwice(payment, order), SUM_WEIGHT],
    // An order that waits for money ranks above the same customer's paid ones.
    ["same phone", isSender, isOpen ? 2 : 1],
  ];
  return reasons.filter(([, holds]) => holds).map(([text, , weight]) => [text, weight]);
}

/**
 * The most likely order for a payment, even one that has ended; null without any match. With
 * equal scores the newest wins, because lists of orders begin with it.
 */
export function suggestOrder(
  payment: IncomingPayment,
  orders: readonly Order[],
): SuggestedOrder | null {
  let best: (SuggestedOrder & { weight: number }) | null = null;
  for (const order of orders) {
    const reasons = reasonsFor(payment, order, orders);
    const weight = sumOf(reasons, ([, each]) => each);
    if (weight > (best?.weight ?? 0) && !placingProblem(order)) {
      const why = reasons.map(([text]) => text).join(", ");
      best = { order, why, isLikely: weight >= SUM_WEIGHT, weight };
    }
  }
  return best;
}
