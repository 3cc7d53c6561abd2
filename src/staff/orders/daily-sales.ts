import { DAY_MS, startOfDay } from "../../lib/time";
import type { Order, OrderKind } from "../../order/order";
import { isAt, PAID_ORDER_STATUSES } from "../../order/status";

type Sales = { orders: number; paidOrders: number; paidBdt: number };

/** `startMs` is the start of the day in Bangladesh. */
export type SalesDay = { startMs: number } & Record<OrderKind, Sales>;

const noSales = (): Sales => ({ orders: 0, paidOrders: 0, paidBdt: 0 });

/** What was ordered on each of the last days, oldest first. Leaves out cancelled orders. */
export function dailySales(orders: readonly Order[], now: number, days: number): SalesDay[] {
  const first = startOfDay(now, 1 - days);
  const found: SalesDay[] = Array.from({ length: days }, (_, at) => ({
    startMs: first + at * DAY_MS,
    shop: noSales(),
    proxy: noSales(),
    auction: noSales(),
    deposit: noSales(),
  }));
  for (const order of orders) {
    const { createdAt, kind, status, totalBdt } = order;
    const sales = found[Math.floor((createdAt - first) / DAY_MS)]?.[kind];
    if (!sales || status === "cancelled") continue;
    sales.orders++;
    if (!isAt(PAID_ORDER_STATUSES, order)) continue;
    sales.paidOrders++;
    sales.paidBdt += totalBdt;
  }
  return found;
}
