/*
 * Computes the sales figures of a period from a list of orders in memory. `buildSalesReport` cuts
 * the list to the period and then picks the paid orders from it. The value, the kinds, the
 * categories and both top lists rest on the paid ones, while the order count and the cancelled
 * count need the whole period. Groups are sorted by value before the top lists are cut, so the cut
 * drops the lowest.
 */
import { presentCategory } from "../../base/departments";
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import { groupBy } from "../../lib/group-by";
import { roundHalfUp } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { DAY_MS, startOfDay } from "../../lib/time";
import type { Order } from "../../order/order";
import { hasSeller } from "../../order/seller-money";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../order/status";
import { dailySales } from "./daily-sales";
import { serviceOf } from "./on-board";

const MOST_IN_TOP = 10;

type Sales = { orders: number; gmvBdt: number };

export type SalesReport = {
  totals: {
    orders: number;
    paidOrders: number;
    /** Includes refunded orders. */
    cancelled: number;
    /** Total value of paid orders. */
    gmvBdt: number;
    zemoraFeeBdt: number;
    sellerPayoutBdt: number;
    zemoraCouponBdt: number;
    sellerCouponBdt: number;
    /** Average value of a paid order. */
    aovBdt: number;
    units: number;
    buyers: number;
  };
  /** `dayMs` is the start of the day in Bangladesh. */
  byDay: (Sales & { dayMs: number })[];
  byKind: Record<ServiceKind, Sales>;
  byCategory: (Sales & { category: string })[];
  topProducts: {
    itemId: string;
    title: string;
    kind: ServiceKind;
    units: number;
    gmvBdt: number;
  }[];
  topSellers: (Sales & { sellerId: string; feeBdt: number })[];
};

const salesOf = (orders: readonly Order[]): Sales => ({
  orders: orders.length,
  gmvBdt: sumOf(orders, ({ totalBdt }) => totalBdt),
});

/**
 * A higher value comes first: 500 against 800 gives 300, which puts the 800 in front. Equal values
 * keep the sequence they had.
 */
const bestFirst = (a: { gmvBdt: number }, b: { gmvBdt: number }): number => b.gmvBdt - a.gmvBdt;

const isPaid = (order: Order): boolean => isAt(PAID_ORDER_STATUSES, order);

/**
 * Orders without an item id are grouped by their title instead. The service in front keeps equal
 * ids or titles of different services apart.
 */
const productKey = (order: Order): string =>
  `${serviceOf(order)} ${order.itemId || order.itemTitle}`;

/**
 * `paid` has to be the paid part of `orders`. Without paid orders the average is 0, because
 * dividing by their number would give NaN; three orders worth 1,000 together average 333. A buyer
 * without an id is told apart by phone number.
 */
function totalsOf(orders: readonly Order[], paid: readonly Order[]): SalesReport["totals"] {
  const { gmvBdt } = salesOf(paid);
  return {
    orders: orders.length,
    paidOrders: paid.length,
    cancelled: orders.filter((order) => isAt(ENDED_ORDER_STATUSES, order)).length,
    gmvBdt,
    zemoraFeeBdt: sumOf(paid, ({ zemoraFeeBdt }) => zemoraFeeBdt),
    sellerPayoutBdt: sumOf(paid.filter(hasSeller), ({ sellerPayoutBdt }) => sellerPayoutBdt),
    zemoraCouponBdt: sumOf(paid, ({ zemoraDiscountBdt }) => zemoraDiscountBdt),
    sellerCouponBdt: sumOf(paid, ({ sellerDiscountBdt }) => sellerDiscountBdt),
    aovBdt: paid.length > 0 ? roundHalfUp(gmvBdt / paid.length) : 0,
    units: sumOf(paid, ({ quantity }) => quantity),
    buyers: new Set(paid.map(({ buyerId, buyerPhone }) => buyerId || buyerPhone)).size,
  };
}

function daysOf(orders: readonly Order[], fromMs: number, toMs: number): SalesReport["byDay"] {
  // Counts from the start of the first day and rounds up, so that a part of a day gets its own
  // entry. From 18:00 on day 1 to 06:00 on day 3 is 54 hours after that first midnight, or 2.25
  // days, which gives 3.
  const days = Math.max(0, Math.ceil((toMs - startOfDay(fromMs)) / DAY_MS));
  // `toMs` is exclusive, so the last moment of the period is one millisecond earlier. A period
  // that ends at midnight would otherwise reach into the next day.
  return dailySales(orders, toMs - 1, days).map(({ startMs, ...kinds }) => ({
    dayMs: startMs,
    orders: sumOf(Object.values(kinds), (sales) => sales.orders),
    gmvBdt: sumOf(Object.values(kinds), (sales) => sales.paidBdt),
  }));
}

/** `from` is inclusive, `to` exclusive. */
export function buildSalesReport(
  allOrders: readonly Order[],
  fromMs: number,
  toMs: number,
): SalesReport {
  const orders = allOrders.filter(({ createdAt }) => createdAt >= fromMs && createdAt < toMs);
  const paid = orders.filter(isPaid);
  // Goes through the list of kinds, not the orders, so a kind without sales still gets an entry
  // with zeros.
  const kinds = SERVICE_KINDS.map((kind) => [
    kind,
    salesOf(paid.filter((order) => serviceOf(order) === kind)),
  ]);
  return {
    totals: totalsOf(orders, paid),
    byDay: daysOf(orders, fromMs, toMs),
    byKind: Object.fromEntries(kinds),
    byCategory: [...groupBy(paid, ({ category }) => presentCategory(category) || "Uncategorised")]
      .map(([category, own]) => ({ category, ...salesOf(own) }))
      .sort(bestFirst),
    topProducts: [...groupBy(paid, productKey)]
      .map(([, own]) => {
        const [first] = own;
        // A product sold under several titles shows the one of its first order in the list.
        const { itemId, itemTitle: title } = first;
        const units = sumOf(own, ({ quantity }) => quantity);
        return { itemId, title, kind: serviceOf(first), units, gmvBdt: salesOf(own).gmvBdt };
      })
      .sort(bestFirst)
      .slice(0, MOST_IN_TOP),
    topSellers: [
      ...groupBy(
        paid.filter((order) => hasSeller(order) && order.sellerId),
        ({ sellerId }) => sellerId,
      ),
    ]
      .map(([sellerId, own]) => ({
        sellerId,
        ...salesOf(own),
        feeBdt: sumOf(own, ({ zemoraFeeBdt }) => zemoraFeeBdt),
      }))
      .sort(bestFirst)
      .slice(0, MOST_IN_TOP),
  };
}
