/*
 * Turns a customer's order list into a membership rank and the distance to the next one, then
 * words that distance as a sentence. The orders are filtered first, and only the remaining count
 * and sum are compared with the rank table, which runs from lowest to highest. The hint works from
 * the finished standing alone, so it cannot disagree with the figures shown beside it. Nothing is
 * stored here, and the caller supplies the current time.
 */
import { formatTaka, roundHalfUp } from "../lib/money";
import { asNumber } from "../lib/records";
import { DAY_MS } from "../lib/time";
import { counted } from "../lib/words";
import { isAt, type OrderStatus, PAID_ORDER_STATUSES } from "../order/status";

type MemberRank = {
  id: "regular" | "silver" | "gold" | "platinum";
  label: string;
  minOrders: number;
  minSpendBdt: number;
  color: string;
};

/**
 * The minimum number of paid orders and the minimum amount spent, for each rank. Both must be
 * reached.
 */
const MEMBER_RANKS: readonly [MemberRank, ...MemberRank[]] = [
  { id: "regular", label: "Regular", minOrders: 0, minSpendBdt: 0, color: "#6B7280" },
  { id: "silver", label: "Silver", minOrders: 2, minSpendBdt: 0, color: "#6E7C8A" },
  { id: "gold", label: "Gold", minOrders: 5, minSpendBdt: 50_000, color: "#C99A06" },
  { id: "platinum", label: "Platinum", minOrders: 10, minSpendBdt: 150_000, color: "#2D6A8F" },
];

/** Only orders within this time count. */
export const MEMBER_RANK_WINDOW_MS = 365 * DAY_MS;

/**
 * At the highest rank, next is undefined, both needed amounts are 0 and both progress values are
 * 1.
 */
export type MemberStanding = {
  rank: MemberRank;
  next: MemberRank | undefined;
  orders: number;
  spendBdt: number;
  ordersNeeded: number;
  spendNeededBdt: number;
  /** Progress to the next rank's minimum, from 0 to 1. */
  ordersProgress: number;
  spendProgress: number;
};

type RankedOrder = { status: OrderStatus; totalBdt: number; createdAt: number };

/**
 * A minimum of 0 counts as fully reached, which also avoids a division by zero. With 3 of 5 orders
 * the result is 0.6; 7 of 5 is capped at 1.
 */
const progress = (reached: number, minimum: number): number =>
  minimum > 0 ? Math.min(1, reached / minimum) : 1;

/** Computes a customer's rank from the orders paid in the last 365 days. */
export function computeMemberRank(all: readonly RankedOrder[], now: number): MemberStanding {
  // An order exactly 365 days old still counts, while one with a creation time of 0 is dropped.
  // This local list hides the imported word helper of the same name inside this function.
  const counted = all.filter(
    (order) =>
      isAt(PAID_ORDER_STATUSES, order) &&
      order.createdAt > 0 &&
      now - order.createdAt <= MEMBER_RANK_WINDOW_MS,
  );
  const orders = counted.length;
  const spendBdt = roundHalfUp(counted.reduce((sum, order) => sum + asNumber(order.totalBdt), 0));
  // The last match is the best rank because the table ascends. For example, 12 orders worth 60,000
  // miss platinum's spend and give gold.
  const rank =
    MEMBER_RANKS.findLast(
      ({ minOrders, minSpendBdt }) => orders >= minOrders && spendBdt >= minSpendBdt,
    ) ?? MEMBER_RANKS[0];
  // Past the last entry the lookup gives undefined, which marks the highest rank.
  const next = MEMBER_RANKS[MEMBER_RANKS.indexOf(rank) + 1];
  const { minOrders, minSpendBdt } = next ?? { minOrders: 0, minSpendBdt: 0 };
  return {
    rank,
    next,
    orders,
    spendBdt,
    ordersNeeded: Math.max(0, minOrders - orders),
    spendNeededBdt: Math.max(0, minSpendBdt - spendBdt),
    ordersProgress: progress(orders, minOrders),
    spendProgress: progress(spendBdt, minSpendBdt),
  };
}

/** Says what is missing for the next rank, in English or Bengali. */
export function memberRankHint(standing: MemberStanding, bn = false): string {
  const { next, ordersNeeded: orders, spendNeededBdt } = standing;
  if (!next) {
    return bn
      ? "আপনি সর্বোচ্চ র‍্যাঙ্কে আছেন। Zemora-এ কেনাকাটার জন্য ধন্যবাদ!"
      : "You have the highest rank. Thank you for shopping with Zemora!";
  }
  const spend = formatTaka(spendNeededBdt);
  if (bn) {
    const needed = [orders > 0 && `${orders}টি অর্ডার`, spendNeededBdt > 0 && `${spend}-এর কেনাকাটা`];
    return `${next.label} হতে আরও ${needed.filter(Boolean).join(" ও ")} দরকার।`;
  }
  // A requirement already met becomes false and is filtered out. At least one part remains, since
  // a customer who met both minimums would already hold the next rank.
  const needed = [
    orders > 0 && counted(orders, "more order"),
    spendNeededBdt > 0 && `${spend} more`,
  ];
  return `${needed.filter(Boolean).join(" and ")} to reach ${next.label}.`;
}
