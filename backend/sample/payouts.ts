import { DAY_MS } from "../../src/lib/time";
import { type Order, toOrder } from "../../src/order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../src/order/status";
import { endedAtOf } from "../../src/order/status-history";
import { PAYOUT, type SellerPayout } from "../../src/seller/payout";
import { type SellerBalance, sellerBalances } from "../../src/seller/seller-balance";
import { type Plain, Time } from "../platform/values";
import { sampleId } from "./order-progress";
import { PEOPLE } from "./people";

/** Sellers are paid every second week. */
const DAYS_AGO = [76, 62, 48, 34, 20, 6];

/** This seller was paid early on request, and has collected cash since. */
const PAID_EARLY = { sellerId: PEOPLE.homeSeller.uid, daysAgo: 1 };

/** The order as it was at that time, or null if it wasn't delivered yet. */
function stoodAt(order: Order, atMs: number): Order | null {
  const deliveredAt = order.tracking?.deliveredAt ?? 0;
  if (deliveredAt === 0 || deliveredAt > atMs) return null;
  const cameBackSince = isAt(ENDED_ORDER_STATUSES, order) && endedAtOf(order) > atMs;
  return cameBackSince ? { ...order, status: "delivered" } : order;
}

/** A payout of everything that a seller is owed at that time. */
export function payoutOf(
  { sellerId, unpaidOrders, outstandingBdt }: SellerBalance,
  atMs: number,
): Plain {
  const id = sampleId(`payout ${sellerId} ${atMs}`);
  const trxId = `9${id.slice(0, 9).toUpperCase()}`;
  return {
    id,
    sellerId,
    amountBdt: outstandingBdt,
    createdAt: new Time(atMs),
    orderIds: unpaidOrders.map((order) => order.id),
    orderBdt: unpaidOrders.map(({ dueBdt }) => dueBdt),
    ...(outstandingBdt > 0
      ? { note: `bKash ${trxId}` }
      : { note: "", kind: "cod_fee_collection", method: "bkash", trxId }),
  };
}

/** Past payouts to sellers. Later orders are still unpaid. */
export function payoutDocuments(stored: Record<string, Plain>): Record<string, Plain> {
  const orders = Object.values(stored).map((data) => toOrder(String(data.id), data));
  const payouts: Plain[] = [];
  const settle = (daysAgo: number, own = orders) => {
    const atMs = Date.now() - daysAgo * DAY_MS;
    const then = own.flatMap((order) => stoodAt(order, atMs) ?? []);
    const before = payouts.map((data): SellerPayout => ({ ...PAYOUT(data), id: String(data.id) }));
    payouts.push(...sellerBalances(then, before, atMs).map((balance) => payoutOf(balance, atMs)));
  };
  for (const daysAgo of DAYS_AGO) settle(daysAgo);
  const { sellerId, daysAgo } = PAID_EARLY;
  settle(
    daysAgo,
    orders.filter((order) => order.sellerId === sellerId),
  );
  return Object.fromEntries(payouts.map((payout) => [`v4Payouts/${payout.id}`, payout]));
}
