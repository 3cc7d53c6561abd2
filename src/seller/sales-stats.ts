/*
 * Computes what a seller's dashboard shows: sales by period and by day, the best products, and the
 * number of parcels at each stage. Two paths lead through `computeSellerSalesStats`. Paid orders
 * are cut into periods and added up by `figuresOf` and `topProducts`, while all orders, paid or
 * not, are grouped into parcels and counted by `sellerOrderStage`. The current time is passed in,
 * and nothing is stored between calls.
 */
import { groupBy } from "../lib/group-by";
import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { DAY_MS, dhakaDayKey, startOfDay } from "../lib/time";
import type { Order } from "../order/order";
import { soldForBdt } from "../order/seller-money";
import { isAt, type OrderPhase, PAID_ORDER_STATUSES, phaseOf } from "../order/status";
import { leastAdvanced, parcelsOf } from "./orders/parcel";

export const SELLER_ORDER_STAGE_LABELS = {
  awaiting_payment: { en: "Awaiting payment", bn: "পেমেন্টের অপেক্ষায়" },
  to_ship: { en: "To ship", bn: "পাঠানোর" },
  shipping: { en: "On the way", bn: "পথে আছে" },
  delivered: { en: "Delivered", bn: "ডেলিভারি হয়েছে" },
  cancelled: { en: "Cancelled / refunded", bn: "বাতিল / রিফান্ড" },
};

export type SellerOrderStage = keyof typeof SELLER_ORDER_STAGE_LABELS;

/**
 * Follows the order in which the labels are written above, so moving a label moves its stage.
 */
export const SELLER_ORDER_STAGES = Object.keys(SELLER_ORDER_STAGE_LABELS) as SellerOrderStage[];

/**
 * Several phases share a stage: `pack` and `ship` are both still to ship. The `Record` type makes
 * a new phase without a stage a type error.
 */
const STAGE_OF: Record<OrderPhase, SellerOrderStage> = {
  verify: "awaiting_payment",
  pack: "to_ship",
  ship: "to_ship",
  transit: "shipping",
  delivered: "delivered",
  done: "delivered",
  closed: "cancelled",
};

/** Orders with an unknown status don't count as earnings. */
export const sellerOrderStage = (order: Pick<Order, "status">): SellerOrderStage =>
  STAGE_OF[phaseOf(order) ?? "closed"];

export type SalesFigures = { orders: number; units: number; salesBdt: number; earningsBdt: number };

export type DailySales = { day: string; salesBdt: number; orders: number };

export type TopProduct = { itemId: string; title: string; units: number; salesBdt: number };

const figuresOf = (orders: readonly Order[]): SalesFigures => ({
  orders: orders.length,
  units: sumOf(orders, ({ quantity }) => quantity),
  salesBdt: sumOf(orders, soldForBdt),
  earningsBdt: sumOf(orders, ({ sellerPayoutBdt }) => sellerPayoutBdt),
});

/** The title without the option, so that all options of a product count together. */
function plainTitle({ itemTitle, variantLabel }: Order): string {
  // With the option `Red`, `Lamp (Red)` ends in ` (Red)` and becomes `Lamp`. A title without that
  // ending stays whole, as does one without an option.
  const ending = ` (${variantLabel})`;
  return variantLabel && itemTitle.endsWith(ending)
    ? itemTitle.slice(0, -ending.length)
    : itemTitle;
}

/**
 * The title comes from the first order of each group, which has at least one. Equal sales are
 * ranked by units, and five products at most remain.
 */
const topProducts = (orders: readonly Order[]): TopProduct[] =>
  [...groupBy(orders, ({ itemId }) => itemId)]
    .map(([itemId, own]) => ({
      itemId,
      title: plainTitle(own[0]),
      units: sumOf(own, ({ quantity }) => quantity),
      salesBdt: sumOf(own, soldForBdt),
    }))
    .sort((a, b) => b.salesBdt - a.salesBdt || b.units - a.units)
    .slice(0, 5);

/**
 * A seller's sales figures by days in Bangladesh. Only paid orders count. `buckets` has the parcels
 * at each stage, as the seller's list of orders shows them.
 */
export function computeSellerSalesStats(orders: readonly Order[], now: number, days = 30) {
  // All periods count back from the start of today in steps of `DAY_MS`. This meets the start of
  // each day because Bangladesh has no daylight saving time.
  const today = startOfDay(now);
  const paid = orders.filter((order) => isAt(PAID_ORDER_STATUSES, order));
  // Today counts as a day of its own, so `since(0)` is today alone and `since(6)` covers seven
  // days.
  const since = (daysAgo: number) =>
    paid.filter(({ createdAt }) => createdAt >= today - daysAgo * DAY_MS);
  const last30 = since(29);

  // Every day gets an entry first, oldest to newest, so that days without sales appear with zeros.
  // `days` changes only this list, not the fixed periods below.
  const daily = new Map<string, DailySales>();
  for (let ago = days - 1; ago >= 0; ago--) {
    const day = dhakaDayKey(today - ago * DAY_MS);
    daily.set(day, { day, salesBdt: 0, orders: 0 });
  }
  for (const order of paid) {
    const entry = daily.get(dhakaDayKey(order.createdAt));
    // Orders from outside the listed days have no entry.
    if (!entry) continue;
    entry.salesBdt += soldForBdt(order);
    entry.orders++;
  }

  const buckets = { awaiting_payment: 0, to_ship: 0, shipping: 0, delivered: 0, cancelled: 0 };
  // A parcel counts once, at the stage of its least advanced order.
  for (const parcel of parcelsOf(orders)) buckets[sellerOrderStage(leastAdvanced(parcel))]++;

  // For `prev30`, `since(59)` covers 60 days, and the filter takes away the last 30 of them. The
  // two periods meet without sharing an order.
  return {
    today: figuresOf(since(0)),
    last7: figuresOf(since(6)),
    last30: figuresOf(last30),
    prev30: figuresOf(since(59).filter(({ createdAt }) => createdAt < today - 29 * DAY_MS)),
    daily: [...daily.values()],
    buckets,
    topProducts: topProducts(last30),
  };
}

/** The change in whole percent; null when the previous value was 0. */
export const growthPercent = (current: number, previous: number): number | null =>
  previous > 0 ? roundHalfUp(((current - previous) / previous) * 100) : null;
