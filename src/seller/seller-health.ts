/*
 * Turns orders and listings into one health row per seller: sales and stock figures, three
 * percentages, and a rating with its reasons. computeSellerHealth groups both lists by seller and
 * hands each group to healthOf, which works only from its arguments, including the current time.
 * The rating is derived from the reasons collected on the way, so adding a reason can also change
 * a seller's status and place in the list.
 */
import { groupBy } from "../lib/group-by";
import { roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";
import { DAY_MS } from "../lib/time";
import { counted } from "../lib/words";
import type { Order } from "../order/order";
import { hasSeller } from "../order/seller-money";
import {
  DELIVERED_ORDER_STATUSES,
  ENDED_ORDER_STATUSES,
  isAt,
  ORDER_STATUSES_TO_SHIP,
  PAID_ORDER_STATUSES,
} from "../order/status";
import { isNearlyOut, isOutOfStock } from "../shop/catalog-problems";
import type { ShopProduct } from "../shop/shop-product";
import { shipByDeadline } from "./orders/fulfilment";

/**
 * The window for the order count, the sales and the cancellation rate. Late shipping, returns and
 * payouts use all orders that are passed in.
 */
const RECENT_MS = 30 * DAY_MS;

/** With fewer orders, a percentage says nothing. */
const LEAST_ORDERS = 3;

export type SellerHealth = "at_risk" | "watch" | "good";

export type SellerHealthRow = {
  sellerId: string;
  /** In the last 30 days. Sales include only paid orders. */
  orders30: number;
  sales30Bdt: number;
  paidAll: number;
  /** In whole percent. */
  cancelRatePct: number;
  lateShipRatePct: number;
  returnRatePct: number;
  /** Paid orders that are late now. */
  lateNow: number;
  liveListings: number;
  outOfStock: number;
  lowStock: number;
  pendingReview: number;
  /** From delivered orders. */
  payoutEarnedBdt: number;
  status: SellerHealth;
  /** Reasons for the rating. */
  reasons: string[];
};

/**
 * The total is kept beside the part because healthOf also needs it to tell whether there are
 * enough orders to judge.
 */
type Share = { part: number; of: number };

/**
 * Without orders the result is 0, not the NaN of 0 / 0. One of three gives 33.
 */
const percentOf = ({ part, of }: Share): number => (of > 0 ? roundHalfUp((part / of) * 100) : 0);

/** The order ends as "refunded", but what went wrong is the return. */
const isRefundedReturn = ({ returnStatus }: Order): boolean => returnStatus === "refunded";

const isPaid = (order: Order): boolean => isAt(PAID_ORDER_STATUSES, order);
const isDelivered = (order: Order): boolean => isAt(DELIVERED_ORDER_STATUSES, order);

const count = <Row>(rows: readonly Row[], is: (row: Row) => boolean): number =>
  rows.filter(is).length;

/** Highest acceptable percentages. */
export const TARGETS = { cancellations: 5, lateShipping: 10, returns: 10 };

/**
 * The sequence must match that of `shares` in healthOf, which pairs the two by index.
 */
const MEASURES = [
  ["Cancellations", TARGETS.cancellations],
  ["Late shipping", TARGETS.lateShipping],
  ["Returns", TARGETS.returns],
] as const;

/**
 * A refunded return leaves the ended orders but stays in the total, so it counts against returns
 * and not here too. With 2 orders ended otherwise, 1 refunded return and 7 paid orders, the share
 * is 2 of 10.
 */
function cancelShare(recent: readonly Order[]): Share {
  const ended = count(
    recent,
    (order) => isAt(ENDED_ORDER_STATUSES, order) && !isRefundedReturn(order),
  );
  return {
    part: ended,
    of: ended + count(recent, (order) => isPaid(order) || isRefundedReturn(order)),
  };
}

function returnShare(orders: readonly Order[]): Share {
  // An order with a return status belongs to the total even when it has moved on from the
  // delivered statuses, as a refunded one does.
  const returnable = orders.filter((order) => isDelivered(order) || order.returnStatus);
  const isReturned = ({ returnStatus }: Order) =>
    returnStatus !== null && returnStatus !== "cancelled" && returnStatus !== "denied";
  // Cancelled and denied returns stay in the total without counting as returned. Of 10 delivered
  // orders with one open and one denied return, 1 of 10 is returned.
  return { part: count(returnable, isReturned), of: returnable.length };
}

function healthOf(
  sellerId: string,
  orders: readonly Order[],
  products: readonly ShopProduct[],
  now: number,
): SellerHealthRow {
  const recent = orders.filter(({ createdAt }) => createdAt >= now - RECENT_MS);
  const paid = orders.filter(isPaid);
  const shipped = paid.filter(({ tracking }) => tracking?.shippedAt);
  const shippedLate = count(
    shipped,
    (order) => (order.tracking?.shippedAt ?? 0) > shipByDeadline(order),
  );
  // Orders that should have left by now but have no shipping time yet.
  const lateNow = count(
    paid,
    (order) =>
      !order.tracking?.shippedAt &&
      isAt(ORDER_STATUSES_TO_SHIP, order) &&
      now > shipByDeadline(order),
  );
  // Orders that are late now are added to both numbers, since they aren't among the shipped ones.
  // With 8 shipped, 1 of them late, and 2 late now, the share is 3 of 10.
  const shares = [
    cancelShare(recent),
    { part: shippedLate + lateNow, of: shipped.length + lateNow },
    returnShare(orders),
  ] as const;
  // `map` returns an array of unknown length, so the cast restores the three places.
  const [cancelRatePct, lateShipRatePct, returnRatePct] = shares.map(percentOf) as [
    number,
    number,
    number,
  ];
  const liveListings = count(products, ({ status }) => status === "active");
  const outOfStock = count(products, isOutOfStock);

  const ofOrders = MEASURES.flatMap(([name, most], at) => {
    const share = shares[at] as Share;
    const percent = percentOf(share);
    // Exactly the target still passes: 5% cancellations give no reason, 6% do. An empty array adds
    // nothing to the result of flatMap.
    return percent > most && share.of >= LEAST_ORDERS
      ? `${name} ${percent}% (target under ${most}%)`
      : [];
  });
  if (lateNow > 0) {
    ofOrders.push(`${counted(lateNow, "paid order")} past the ship-by time`);
  }
  // The first condition matters for sellers without listings, where 0 >= 0 would be true.
  const isEmpty = outOfStock > 0 && outOfStock >= liveListings;
  const reasons = [...ofOrders, ...(isEmpty ? ["Most listings are out of stock"] : [])];
  // The stock reason isn't in ofOrders, so by itself it leads to "watch" and not to "at_risk".
  // Three late orders are enough on their own, although they add only one reason.
  const isAtRisk = ofOrders.length >= 2 || lateNow >= 3;

  return {
    sellerId,
    orders30: recent.length,
    paidAll: paid.length,
    sales30Bdt: sumOf(recent.filter(isPaid), ({ totalBdt }) => totalBdt),
    cancelRatePct,
    lateShipRatePct,
    returnRatePct,
    lateNow,
    liveListings,
    outOfStock,
    lowStock: count(products, isNearlyOut),
    pendingReview: count(products, ({ status }) => status === "pending_review"),
    payoutEarnedBdt: sumOf(paid.filter(isDelivered), ({ sellerPayoutBdt }) => sellerPayoutBdt),
    status: isAtRisk ? "at_risk" : reasons.length > 0 ? "watch" : "good",
    reasons,
  };
}

/**
 * The position is the sort key. Sellers with the same status are sorted by their recent sales,
 * highest first.
 */
const WORST_FIRST: readonly SellerHealth[] = ["at_risk", "watch", "good"];

/** Rates every seller, worst first. */
export function computeSellerHealth(
  orders: readonly Order[],
  products: readonly ShopProduct[],
  now: number,
): SellerHealthRow[] {
  const sold = groupBy(orders.filter(hasSeller), ({ sellerId }) => sellerId);
  const listed = groupBy(products, ({ sellerId }) => sellerId);
  // Sellers may have only orders or only listings, so the ids of both groups are joined. The Set
  // removes those found in both, and empty ids are dropped.
  return [...new Set([...sold.keys(), ...listed.keys()])]
    .filter(Boolean)
    .map((id) => healthOf(id, sold.get(id) ?? [], listed.get(id) ?? [], now))
    .sort(
      (a, b) =>
        WORST_FIRST.indexOf(a.status) - WORST_FIRST.indexOf(b.status) ||
        b.sales30Bdt - a.sales30Bdt,
    );
}
