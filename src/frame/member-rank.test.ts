/*
 * Checks how a customer's orders become a rank, a hint and the progress to the next rank. The
 * helpers build the orders, and the current time is passed in as NOW, so the results do not depend
 * on the clock.
 */
import { expect, test } from "vitest";
import type { OrderStatus } from "../order/status";
import { computeMemberRank, MEMBER_RANK_WINDOW_MS, memberRankHint } from "./member-rank";

const NOW = Date.parse("2027-01-01T00:00:00Z");

/**
 * By default an order is completed and one millisecond old, so it counts.
 */
const order = (totalBdt: number, status: OrderStatus = "completed", createdAt = NOW - 1) => ({
  totalBdt,
  status,
  createdAt,
});
/**
 * Spreads the spending evenly over the orders. With a count of 0 the callback does not run, so
 * nothing is divided by zero.
 */
const orders = (count: number, spend: number) =>
  Array.from({ length: count }, () => order(spend / count));

// A rank needs both enough orders and enough spending: 4 orders worth 200,000 stay Silver, and so
// do 12 worth 40,000. The hint names only what is still lacking, such as 50,000 - 12,000 = 38,000
// for Gold.
test.each([
  [0, 0, "Regular", "2 more orders to reach Silver."],
  [1, 500, "Regular", "1 more order to reach Silver."],
  [3, 12_000, "Silver", "2 more orders and ৳38,000 more to reach Gold."],
  [4, 200_000, "Silver", "1 more order to reach Gold."],
  [12, 40_000, "Silver", "৳10,000 more to reach Gold."],
  [12, 120_000, "Gold", "৳30,000 more to reach Platinum."],
  [10, 150_000, "Platinum", "You have the highest rank. Thank you for shopping with Zemora!"],
])("%i orders worth %i make a %s member", (count, spend, rank, hint) => {
  const standing = computeMemberRank(orders(count, spend), NOW);
  expect(standing.rank.label).toBe(rank);
  expect(memberRankHint(standing)).toBe(hint);
});

test("the hint speaks Bengali as well", () => {
  const hint = (count: number, spend: number) =>
    memberRankHint(computeMemberRank(orders(count, spend), NOW), true);
  expect(hint(3, 12_000)).toBe("Gold হতে আরও 2টি অর্ডার ও ৳38,000-এর কেনাকাটা দরকার।");
  expect(hint(0, 0)).toBe("Silver হতে আরও 2টি অর্ডার দরকার।");
});

test("paid orders of the last 365 days count", () => {
  // The window includes its first millisecond. An order whose total is NaN counts as an order but
  // adds no spending, and the sum of 200.5 is rounded to 201.
  const counted = [
    order(100, "confirmed", NOW - MEMBER_RANK_WINDOW_MS),
    order(100.5, "delivered"),
    order(Number.NaN, "shipped"),
  ];
  // One millisecond too old, far too old, not yet confirmed, cancelled and refunded: each fails
  // for one reason.
  const others = [
    order(100, "completed", NOW - MEMBER_RANK_WINDOW_MS - 1),
    order(100, "completed", 0),
    order(100, "awaiting_bkash_confirmation"),
    order(100, "cancelled"),
    order(100, "refunded"),
  ];
  expect(computeMemberRank([...counted, ...others], NOW)).toMatchObject({
    orders: 3,
    spendBdt: 201,
  });
});

test("progress is measured against the next rank", () => {
  // Silver asks for no spending, so that part is complete even without orders.
  expect(computeMemberRank([], NOW)).toMatchObject({ ordersProgress: 0, spendProgress: 1 });
  // 120,000 of the 150,000 for Platinum gives 0.8, and surplus orders do not lift the progress
  // above 1.
  expect(computeMemberRank(orders(12, 120_000), NOW)).toMatchObject({
    ordersProgress: 1,
    spendProgress: 0.8,
  });
  expect(computeMemberRank(orders(10, 150_000), NOW)).toMatchObject({
    next: undefined,
    ordersProgress: 1,
    spendProgress: 1,
  });
});
