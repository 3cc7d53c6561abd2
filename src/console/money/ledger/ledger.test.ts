/*
 * Checks the ledger from stored orders to rows, monthly sums and CSV. The cases run through the
 * same steps as the ledger itself, so they also cover how an order and its request are read. Two
 * sample orders, a purchase in Japan and a seller's sale, are varied field by field.
 */
import { expect, it, test } from "vitest";
import { NO_COSTS, type RealCosts } from "../../../order/costs";
import { toOrder } from "../../../order/order";
import { toProxyRequest } from "../../../proxy/request";
import { ledgerCsv } from "./ledger-csv";
import { ledgerRows, monthKey, ordersOfMonth, sumLedger } from "./ledger-month";

type Fields = Record<string, unknown>;

/**
 * 18:30 UTC on 31 January is 00:30 on 1 February in Bangladesh, so a month taken in UTC would fail
 * these tests.
 */
const FEBRUARY = Date.UTC(2026, 0, 31, 18, 30);

/**
 * The price adds up: 2 × ¥10,000 × 0.85 = 17,000, with the fee of 1,500 and shipping of 2,000
 * makes 20,500. At the market rate the item costs 16,000, which leaves 2,500 after shipping.
 */
const camera = {
  kind: "proxy",
  status: "processing",
  itemTitle: "Camera",
  quantity: 2,
  subtotalBdt: 20_500,
  totalBdt: 20_500,
  zemoraFeeBdt: 20_500,
  jpyPrice: 10_000,
  fxRate: 0.85,
  marketRate: 0.8,
  handlingFeeBdt: 1_500,
  shippingBdt: 2_000,
};
/**
 * The ledger counts 5,000 − 500 = 4,500 as paid; the delivery fee of 80 in the total is left out.
 */
const cup = {
  kind: "shop",
  status: "delivered",
  itemTitle: "Cup",
  sellerId: "rafi",
  subtotalBdt: 5_000,
  discountBdt: 500,
  deliveryFeeBdt: 80,
  totalBdt: 4_580,
  zemoraFeeBdt: 450,
};

type Told = { costs?: Partial<RealCosts>; request?: Fields; today?: number };

/**
 * Takes one order through the month's selection to its row. It throws if the order is filtered
 * out, as a deposit would be.
 */
function rowOf(order: Fields, { costs, request, today }: Told = {}) {
  const stored = toOrder("order-one", { createdAt: FEBRUARY, ...order });
  const requests = request
    ? [toProxyRequest({ id: "r", data: () => ({ orderId: stored.id, ...request }) })]
    : [];
  const [row] = ledgerRows(
    ordersOfMonth([stored], requests, "2026-02"),
    new Map([[stored.id, { ...NO_COSTS, ...costs }]]),
    today ?? null,
  );
  if (!row) throw new Error("The ledger has no such order");
  return row;
}

const ASSUMED = "real JP→BD shipping cost";

// Only the fields named in a case are compared. A real cost of ¥0 holds, but a market rate of 0
// counts as not entered, so 0.8 stays: 20,500 − 0 − 2,600 − 50 = 17,850. For the rate below the
// market's, 25 × (0.7 − 0.8) = −2.5 rounds up to −2. With customs, adjustment and weight the
// customer pays 20,500 + 400 + 100 + 700 = 21,700.
test.each<[string, ReturnType<typeof rowOf>, Fields]>([
  [
    "an item from Japan earns its fee and what its rate was above the market's",
    rowOf(camera),
    {
      customerPaid: 20_500,
      itemJpy: 20_000,
      itemCost: 16_000,
      fxGain: 1_000,
      shippingCharged: 2_000,
      shippingCost: 2_000,
      shippingFlag: "assumed",
      profit: 2_500,
      marginPct: 12.2,
      missing: [ASSUMED],
      marketRateFlag: "order",
    },
  ],
  [
    "what was quoted tells the rate",
    rowOf({ ...camera, fxRate: null }, { request: { productCostBdt: 17_000 } }),
    { rateCharged: 0.85 },
  ],
  [
    "real costs hold, and so does an item that has cost nothing",
    rowOf(camera, {
      costs: { actualJpy: 0, marketRate: 0, shippingCostBdt: 2_600, otherCostBdt: 50 },
    }),
    { itemCost: 0, marketRate: 0.8, shippingCost: 2_600, profit: 17_850, missing: [] },
  ],
  [
    "a rate below the market's costs money",
    rowOf({ ...camera, jpyPrice: 25, quantity: 1, fxRate: 0.7 }),
    { fxGain: -2 },
  ],
  [
    "today's rate stands in for the day's",
    rowOf({ ...camera, marketRate: null }, { today: 0.81 }),
    {
      marketRate: 0.81,
      marketRateFlag: "today",
      missing: ["market rate of the order day (using today's)", ASSUMED],
    },
  ],
  [
    "without any rate nobody can tell",
    rowOf({ ...camera, marketRate: null }),
    { itemCost: null, profit: null, marginPct: null, missing: ["market rate", ASSUMED] },
  ],
  [
    "a sale earns its fee",
    rowOf(cup, { costs: { courierCostBdt: 100 } }),
    { type: "commission", customerPaid: 4_500, profit: 350, marginPct: 7.8, missing: [] },
  ],
  [
    "less what Zemora has given for it",
    rowOf({ ...cup, zemoraDiscountBdt: 200, refundedBdt: 30 }),
    { customerPaid: 4_470, other: 230, profit: 220 },
  ],
  [
    "an older sale doesn't tell its fee",
    rowOf({ ...cup, zemoraFeeBdt: undefined }, { costs: { courierCostBdt: 100 } }),
    { handlingFee: 0, profit: -100, missing: ["Zemora fee"] },
  ],
  [
    "an item from Japan without a price there counts as a sale",
    rowOf({ ...camera, jpyPrice: null }, { request: { jpyPrice: 0 } }),
    { type: "commission" },
  ],
  [
    "customs, another price and the real weight are paid, too; they cost what was asked for them",
    rowOf({
      ...camera,
      customsBdt: 400,
      adminAdjustmentBdt: 100,
      totalBdt: 21_000,
      weighIn: { outcome: "extra", amountBdt: 700, extraStatus: "due" },
    }),
    { customerPaid: 21_700, shippingCost: 2_700, other: 400, profit: 2_600 },
  ],
  [
    "the deposit of a won bid is part of what was paid",
    rowOf({ ...camera, source: "zem_bid", discountBdt: 3_000, totalBdt: 17_500 }),
    { customerPaid: 20_500, profit: 2_500 },
  ],
])("%s", (_what, row, expected) => {
  expect(row).toMatchObject(expected);
});

it("sums a month by the calendar of Bangladesh, of what is paid and complete", () => {
  // By index: 0 is complete, 1 has no market rate, 2 is one millisecond newer, 3 and 4 have ended
  // or are unpaid, 5 is a deposit, and 6 falls at 23:59 on 31 January in Bangladesh.
  const orders = [
    { ...camera, createdAt: FEBRUARY },
    { ...camera, createdAt: FEBRUARY, marketRate: null },
    { ...cup, createdAt: FEBRUARY + 1 },
    { ...cup, createdAt: FEBRUARY, status: "cancelled" },
    { ...cup, createdAt: FEBRUARY, status: "awaiting_shurjopay" },
    { ...cup, createdAt: FEBRUARY, kind: "deposit" },
    { ...cup, createdAt: FEBRUARY - 31 * 60_000 },
  ].map((data, at) => toOrder(`o${at}`, data));
  expect(monthKey(FEBRUARY)).toBe("2026-02");
  const rows = ledgerRows(ordersOfMonth(orders, [], "2026-02"), new Map(), null);
  // The ended and the unpaid order keep their rows; only the sums leave them out. Orders of the
  // same moment stay in the order given.
  expect(rows.map(({ id }) => id)).toEqual(["o2", "o0", "o1", "o3", "o4"]);
  // Revenue is 20,500 + 4,500 and profit 2,500 + 450, from orders 0 and 2.
  expect(sumLedger(rows)).toMatchObject({
    orders: 2,
    incomplete: 1,
    revenue: 25_000,
    grossProfit: 2_950,
    commission: 450,
    handlingFees: 1_500,
    fxGain: 1_000,
    shippingMargin: 0,
  });
});

it("writes a table that spreadsheets take as it is", () => {
  const [head, line] = ledgerCsv([rowOf({ ...camera, itemTitle: '=1+1, "new"' })]).split("\n");
  expect(head?.split(",")).toHaveLength(22);
  // The apostrophe before "=" makes a spreadsheet show the title as text instead of running it as
  // a formula. The comma and the quotes in it need the quoting.
  expect(line).toBe(
    `2026-02-01,ORDER-ON,proxy,processing,"'=1+1, ""new""",yes,20500,20000,0.85,0.8,order,16000,1000,1500,2000,2000,0,0,0,2500,12.2,${ASSUMED}`,
  );
  expect(ledgerCsv([]).split("\n")).toEqual([head]);
});
