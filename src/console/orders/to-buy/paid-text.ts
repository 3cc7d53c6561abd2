import { formatTakaRounded } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { orderMoney } from "../../../order/order-money";

/** "৳20,000", or "৳10,000 of ৳20,000" while the rest is still to come. */
export function paidText(order: Order): string {
  const { paidBdt, dueBdt } = orderMoney(order);
  const paid = formatTakaRounded(paidBdt);
  return dueBdt > 0 ? `${paid} of ${formatTakaRounded(order.totalBdt)}` : paid;
}
