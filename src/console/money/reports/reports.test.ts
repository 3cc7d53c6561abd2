/*
 * Checks the calculations behind the reports without a page or a store. Plain fields go through
 * `toOrder` and `toShopProduct`, as the calculations take parsed records, and the results are
 * compared with totals worked out by hand. Time is passed in as a fixed `NOW`, so the outcome
 * doesn't depend on the clock. Many cases come in pairs just inside and just outside a limit.
 */
import { describe, expect, it, test } from "vitest";
import { DAY_MS } from "../../../lib/time";
import { toOrder } from "../../../order/order";
import { computeSellerHealth } from "../../../seller/seller-health";
import { findCatalogProblems } from "../../../shop/catalog-problems";
import { toShopProduct } from "../../../shop/shop-product";
import { summarizeCustomers } from "../../../staff/customers/customer-summary";
import { buildSalesReport } from "../../../staff/orders/sales-report";

/**
 * 14:00 in Bangladesh, 14 hours into the day, so that a period of 24 hours touches two calendar
 * days.
 */
const NOW = Date.parse("2026-06-15T14:00+06:00");

type Fields = Record<string, unknown>;

/**
 * All orders share the id "o1", so the calculations tested here can't rely on ids to tell orders
 * apart.
 */
const order = (fields: Fields) =>
  toOrder("o1", { kind: "shop", status: "completed", createdAt: NOW, ...fields });

const product = (fields: Fields) => toShopProduct("p1", { status: "active", stock: 9, ...fields });

/**
 * Builds a separate object for each order instead of repeating one.
 */
const times = (count: number, fields: Fields) => Array.from({ length: count }, () => order(fields));

describe("customers", () => {
  const cancelled = { buyerId: "mina", status: "cancelled" };
  const paid = { buyerId: "mina", totalBdt: 100 };

  // Two cancelled against two paid orders is risky, and a third paid one tips it to repeat. Five
  // paid orders make a VIP in spite of the two cancelled ones, though they come to just 500. A
  // single order reaches VIP at 50,000, not at 49,999.
  test.each<[string, ReturnType<typeof order>[], string]>([
    ["who cancel as often as they pay", [...times(2, cancelled), ...times(2, paid)], "risky"],
    ["who pay more often", [...times(2, cancelled), ...times(3, paid)], "repeat"],
    ["who cancel but spend much", [...times(2, cancelled), ...times(5, paid)], "vip"],
    ["with one large order", times(1, { ...paid, totalBdt: 50_000 }), "vip"],
    ["with one that is a little smaller", times(1, { ...paid, totalBdt: 49_999 }), "new"],
  ])("%s", (_what, orders, segment) => {
    expect(summarizeCustomers(orders)[0]?.segment).toBe(segment);
  });

  it("are known by their phone without an account, and by the name of their newest order", () => {
    // Three spellings of one phone number become one customer. The newest order has no name, so
    // "Mina" from the next one wins over the older "M.". The refunded order counts among the 3
    // orders but not among the 2 paid ones, and its 5 is not spending. The last two orders have
    // neither account nor phone and share the key "phone:".
    const orders = [
      order({ buyerPhone: "01711000001", createdAt: NOW + 1, status: "refunded", totalBdt: 5 }),
      order({ buyerPhone: "01711-000 001", buyerName: "Mina", totalBdt: 300 }),
      order({ buyerPhone: "01711000001", buyerName: "M.", createdAt: NOW - 1, kind: "auction" }),
      order({}),
      order({ status: "awaiting_shurjopay" }),
    ];
    expect(summarizeCustomers(orders)).toMatchObject([
      {
        key: "phone:01711000001",
        name: "Mina",
        orders: 3,
        paidOrders: 2,
        spendBdt: 300,
        firstOrderMs: NOW - 1,
        lastOrderMs: NOW + 1,
        kinds: ["shop", "auction"],
      },
      { key: "phone:", orders: 2, unpaidNow: 1 },
    ]);
  });
});

describe("sellers", () => {
  const mine = { sellerId: "rafi" };
  // One millisecond more than three days old, which is just past the ship-by time of an ordinary
  // shop order.
  const late = { ...mine, status: "confirmed", createdAt: NOW - 3 * DAY_MS - 1 };
  // Ordered nine days ago and shipped `days` later: for 1, that is eight days ago.
  const shippedAfter = (days: number) => ({
    ...mine,
    createdAt: NOW - 9 * DAY_MS,
    tracking: { shippedAt: NOW - (9 - days) * DAY_MS },
  });
  // The orders and products passed in belong to one seller, so the first row is the whole result.
  const health = (orders: ReturnType<typeof order>[], products: Fields[] = []) =>
    computeSellerHealth(
      orders,
      products.map((fields) => product({ ...mine, ...fields })),
      NOW,
    )[0];

  // A rate needs enough orders: two cancelled ones give no reason, three give 100%. One late order
  // is named without a rate, and three add the rate and raise the status to at risk. With "3-7" as
  // its shipping days, an auction order of the same age is not late. Five refunded returns out of
  // ten give 50% returns and no cancellation reason. A return that is denied, or just approved,
  // doesn't count.
  test.each<[string, ReturnType<typeof health>, string, string[]]>([
    [
      "two cancelled orders say nothing yet",
      health(times(2, { ...mine, status: "cancelled" })),
      "good",
      [],
    ],
    [
      "three do",
      health(times(3, { ...mine, status: "refunded" })),
      "watch",
      ["Cancellations 100% (target under 5%)"],
    ],
    [
      "a paid order waits too long",
      health([order(late)]),
      "watch",
      ["1 paid order past the ship-by time"],
    ],
    [
      "three of them",
      health(times(3, late)),
      "at_risk",
      ["Late shipping 100% (target under 10%)", "3 paid orders past the ship-by time"],
    ],
    ["shipped the next day", health(times(4, shippedAfter(1))), "good", []],
    [
      "lots whose seller has a week for them",
      health(times(4, { ...late, kind: "auction", shipDays: "3-7" })),
      "good",
      [],
    ],
    [
      "sent back and refunded",
      health([
        ...times(5, mine),
        ...times(5, { ...mine, status: "refunded", returnStatus: "refunded" }),
      ]),
      "watch",
      ["Returns 50% (target under 10%)"],
    ],
    [
      "sent back, and not taken",
      health([
        ...times(8, mine),
        order({ ...mine, returnStatus: "denied" }),
        order({ ...mine, returnStatus: "approved" }),
      ]),
      "good",
      [],
    ],
    [
      "nothing left to sell",
      health([], [{ stock: 0 }, { status: "sold_out" }]),
      "watch",
      ["Most listings are out of stock"],
    ],
  ])("%s", (_what, row, status, reasons) => {
    expect(row).toMatchObject({ status, reasons });
  });

  // One late order puts rafi on watch, ahead of the three good sellers, who follow by sales: 9, 1
  // and 0. "quiet" gets a row from a product alone, and the proxy order has no seller and adds
  // none.
  it("come worst first, then by their sales; what Zemora buys itself is nobody's", () => {
    const sale = (sellerId: string, totalBdt: number) => order({ sellerId, totalBdt });
    const orders = [sale("small", 1), sale("large", 9), order(late), order({ kind: "proxy" })];
    const rows = computeSellerHealth(orders, [product({ sellerId: "quiet" })], NOW);
    expect(rows.map(({ sellerId }) => sellerId)).toEqual(["rafi", "large", "small", "quiet"]);
  });
});

it("reports the sales of a period, by whole days in Bangladesh", () => {
  // The start belongs to the period and the end doesn't: the orders of 7,000 lie one millisecond
  // before the start and exactly on the end. The period starts at 14:00 on 14 June, yet its first
  // day is keyed by midnight of that date in Bangladesh.
  const from = NOW - DAY_MS;
  const orders = [
    order({ createdAt: from - 1, totalBdt: 7_000 }),
    order({ createdAt: from, totalBdt: 100, itemId: "a", sellerId: "rafi", zemoraFeeBdt: 5 }),
    order({ totalBdt: 201, quantity: 2, itemId: "a", buyerPhone: "017", category: "Home" }),
    order({ kind: "proxy", totalBdt: 50, sellerPayoutBdt: 40, buyerId: "mina", itemTitle: "Pen" }),
    order({ status: "refunded", totalBdt: 900 }),
    order({ status: "cancelled", totalBdt: 900 }),
    order({ createdAt: NOW + 1, totalBdt: 7_000 }),
  ];
  const report = buildSalesReport(orders, from, NOW + 1);
  // Sales are 100 + 201 + 50 = 351, and 351 / 3 paid orders gives an average of 117. Units are 1 +
  // 2 + 1. The refunded and the cancelled order count as orders and as cancelled, but add no
  // sales. The 40 on the proxy order is not a seller payout.
  expect(report.totals).toMatchObject({
    orders: 5,
    paidOrders: 3,
    cancelled: 2,
    gmvBdt: 351,
    aovBdt: 117,
    units: 4,
    buyers: 3,
    zemoraFeeBdt: 5,
    sellerPayoutBdt: 0,
  });
  expect(report.byDay).toEqual([
    { dayMs: Date.parse("2026-06-14T00:00+06:00"), orders: 1, gmvBdt: 100 },
    { dayMs: Date.parse("2026-06-15T00:00+06:00"), orders: 3, gmvBdt: 251 },
  ]);
  expect(report.byKind.proxy).toEqual({ orders: 1, gmvBdt: 50 });
  expect(report.byCategory.map(({ category }) => category)).toEqual(["Home", "Uncategorised"]);
  // The shorter category name is counted under the longer one, so both orders land in one row.
  const watches = ["Watches", "Watches & Jewelry"].map((category) => order({ category }));
  expect(buildSalesReport(watches, from, NOW + 1).byCategory).toMatchObject([
    { category: "Watches & Jewelry", orders: 2 },
  ]);
  // Both orders of item "a" are added up: 1 + 2 units, 100 + 201 in sales. "Pen" has no item id
  // and is listed by its title.
  expect(report.topProducts).toMatchObject([
    { itemId: "a", units: 3, gmvBdt: 301 },
    { title: "Pen", kind: "proxy" },
  ]);
  // The order of 201 names no seller and is left out here, though it counts in the totals.
  expect(report.topSellers).toEqual([{ sellerId: "rafi", orders: 1, gmvBdt: 100, feeBdt: 5 }]);
});

it("finds what keeps products from being sold", () => {
  // `days` is the age of the product; `more` can add a later update.
  const waiting = (days: number, more: Fields = {}) =>
    product({ status: "pending_review", createdAt: NOW - days * DAY_MS, ...more });
  // The last one in stock is low even with a threshold of 0. A stock equal to the threshold is
  // low, one above it is not, and an empty product is out of stock rather than low.
  const [empty, last, few, plenty] = [
    product({ stock: 0 }),
    product({ stock: 1, lowStockThreshold: 0 }),
    product({ stock: 3, lowStockThreshold: 3 }),
    product({ stock: 4, lowStockThreshold: 3 }),
  ];
  // Nine days old but changed yesterday: the wait counts from the change, so it isn't stuck.
  const changed = waiting(9, { updatedAt: NOW - DAY_MS });
  const products = [few, last, empty, plenty, waiting(2), waiting(2.1), changed] as ReturnType<
    typeof product
  >[];
  // Low stock comes with the smallest stock first, although `few` was passed before `last`.
  // Waiting exactly 2 days is not stuck yet, 2.1 days is.
  const found = findCatalogProblems(products, NOW);
  expect(found).toEqual({
    outOfStock: [empty],
    lowStock: [last, few],
    stuckReview: [waiting(2.1)],
  });
});
