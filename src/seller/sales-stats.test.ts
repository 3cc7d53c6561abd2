/*
 * Checks the seller's sales figures, the growth in percent and the top of the sales chart. The
 * orders are built by `order` and read against the fixed time `NOW`, so the results don't depend
 * on the day or time zone of the run.
 */
import { expect, test } from "vitest";
import { toOrder } from "../order/order";
import { niceChartMax } from "./dashboard/SalesChart";
import { computeSellerSalesStats, growthPercent } from "./sales-stats";

/** Noon on 10 March in Bangladesh. */
const NOW = Date.parse("2027-03-10T12:00:00+06:00");

/**
 * A delivered sale of two lamps for 1,000 taka, of which the seller gets 900. `fields` comes last
 * and so overrides these values, and a test names only what matters to it.
 */
const order = (createdAt: string, fields: object = {}) =>
  toOrder(crypto.randomUUID(), {
    status: "delivered",
    itemId: "lamp",
    itemTitle: "Lamp",
    quantity: 2,
    totalBdt: 1_000,
    sellerPayoutBdt: 900,
    createdAt: Date.parse(createdAt),
    ...fields,
  });

test("days are those of Bangladesh, and only what is paid for is sold", () => {
  const stats = computeSellerSalesStats(
    [
      order("2027-03-10T00:30:00+06:00", { status: "confirmed" }),
      order("2027-03-09T23:30:00+06:00", { itemTitle: "Lamp (Red)", variantLabel: "Red" }),
      order("2027-02-09T00:00:00+06:00", { itemId: "pen", itemTitle: "Pen" }),
      order("2027-02-08T23:59:00+06:00"),
      order("2027-03-10T09:00:00+06:00", { status: "awaiting_shurjopay" }),
      order("2027-03-10T09:00:00+06:00", { status: "cancelled" }),
    ],
    NOW,
  );
  expect(stats.today).toEqual({ orders: 1, units: 2, salesBdt: 1_000, earningsBdt: 900 });
  // February 2027 has 28 days, so the last 30 days begin on 9 February. The pen, ordered at 00:00
  // that day, is just inside them. The lamp ordered one minute earlier falls into the 30 days
  // before.
  expect([stats.last7.orders, stats.last30.orders, stats.prev30.orders]).toEqual([2, 3, 1]);
  expect(stats.daily).toHaveLength(30);
  expect(stats.daily.slice(-2)).toEqual([
    { day: "2027-03-09", salesBdt: 1_000, orders: 1 },
    { day: "2027-03-10", salesBdt: 1_000, orders: 1 },
  ]);
  // The buckets have no limit in time and include unpaid orders, so the lamp of 8 February makes
  // the third delivered one.
  expect(stats.buckets).toEqual({
    awaiting_payment: 1,
    to_ship: 1,
    shipping: 0,
    delivered: 3,
    cancelled: 1,
  });
  // The lamps of 9 and 10 March share an `itemId` and add up to 4 units and 2,000 taka. The lamp
  // of 8 February is too old to count.
  expect(stats.topProducts).toEqual([
    { itemId: "lamp", title: "Lamp", units: 4, salesBdt: 2_000 },
    { itemId: "pen", title: "Pen", units: 2, salesBdt: 1_000 },
  ]);
});

test("orders of one checkout count as one to ship, as in the list of orders", () => {
  const together = { checkoutGroupId: "cart", sellerId: "tanvir", kind: "shop" };
  const { buckets } = computeSellerSalesStats(
    ["confirmed", "processing", "cancelled"].map((status) =>
      order("2027-03-10T09:00:00+06:00", { ...together, status }),
    ),
    NOW,
  );
  // The confirmed and the processing order make up one parcel. The cancelled order of the same
  // checkout is counted apart from it.
  expect(buckets).toMatchObject({ to_ship: 1, cancelled: 1 });
});

test("the way from Japan is no sale of the seller's", () => {
  const fromJapan = order("2027-03-10T09:00:00+06:00", { deliveryFeeBdt: 300, japanSale: {} });
  const { today, daily, topProducts } = computeSellerSalesStats([fromJapan], NOW);
  // The delivery fee of 300 comes off the total of 1,000 in each of the three figures.
  expect([today.salesBdt, daily.at(-1)?.salesBdt, topProducts[0]?.salesBdt]).toEqual([
    700, 700, 700,
  ]);
});

test("growth needs something to grow from", () => {
  expect([growthPercent(1_500, 1_000), growthPercent(0, 1_000), growthPercent(5, 0)]).toEqual([
    50,
    -100,
    null,
  ]);
});

// Without sales the chart still gets a scale, up to 1,000. A highest value that is already round,
// such as 25 or 1,000, stays the top.
test.each([
  [0, 1_000],
  [25, 25],
  [300, 500],
  [1_200, 2_000],
  [6_000, 10_000],
  [1_000, 1_000],
])("the chart of at most %d ends at %d", (highest, top) => {
  expect(niceChartMax(highest)).toBe(top);
});
