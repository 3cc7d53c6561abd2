/*
 * Compares figures that separate parts of the program compute from the same orders, and expects
 * them to agree exactly. The sample data is stored once, read back into orders, requests and
 * payouts, and shared by the tests together with one clock reading. The ledger rows are also built
 * once, from the months that have orders, and serve the later tests. Almost no amounts are fixed
 * here, so a failure shows two routes that count differently, not a changed sample.
 */
import { expect, test } from "vitest";
import { createBackend } from "../../../backend/backend";
import { addSampleData } from "../../../backend/sample";
import { differingProfits } from "../../../backend/testing/compare-profits";
import { sumOf } from "../../lib/numbers";
import { toOrder } from "../../order/order";
import { gainOf, type JournalLine, orderJournal } from "../../order/order-journal";
import { isSaleOver, isSentBySeller } from "../../order/seller-money";
import { DELIVERED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../order/status";
import { toProxyRequest } from "../../proxy/request";
import { orderTotals } from "../../seller/order-totals";
import { PAYOUT } from "../../seller/payout";
import { heldSales, sellerBalances } from "../../seller/seller-balance";
import { computeSellerHealth } from "../../seller/seller-health";
import { summarizeCustomers } from "../../staff/customers/customer-summary";
import { dailySales } from "../../staff/orders/daily-sales";
import { lastDays } from "../../staff/orders/period";
import { buildSalesReport } from "../../staff/orders/sales-report";
import { keyNumbers } from "../all/dashboard/key-numbers";
import { buildFunnel } from "./funnel/funnel";
import {
  ledgerRows,
  monthKey,
  ordersOfMonth,
  startOfMonth,
  sumLedger,
} from "./ledger/ledger-month";

const backend = createBackend({ folder: null, passwordCost: 2 });
await addSampleData(backend);
const stored = (collection: string) => backend.store.find({ collection });
const orders = stored("v4Orders").map(({ id, data }) => toOrder(id, data));
/**
 * `toProxyRequest` expects a snapshot whose `data` is a function, whereas `toOrder` takes the id
 * and the plain data, hence the wrapper.
 */
const requests = stored("v4ProxyRequests").map(({ id, data }) =>
  toProxyRequest({ id, data: () => data }),
);
/**
 * The id comes after the spread so that the stored id wins over one `PAYOUT` might return.
 */
const payouts = stored("v4Payouts").map(({ id, data }) => ({ ...PAYOUT(data), id }));
// The three reads above have already been mapped into arrays, so closing here takes nothing from
// the tests.
backend.close();

/**
 * One instant for the whole run: with a fresh clock in each test, periods could end at different
 * moments and include different orders.
 */
const now = Date.now();
const { from, to } = lastDays(now, 365);
const paid = orders.filter((order) => isAt(PAID_ORDER_STATUSES, order));

/** All past and expected movements of an order. */
function linesOf(order: (typeof orders)[number]): JournalLine[] {
  const { moved, due } = orderJournal(order, { payouts });
  return [...moved, ...due];
}

test("customers have paid the same on every page", () => {
  const { totals, byDay, byKind, byCategory } = buildSalesReport(orders, from, to);
  const funnel = buildFunnel({ chats: [], quotes: [], orders }, from, to);
  const sales = sumOf(paid, ({ totalBdt }) => totalBdt);
  // Sums of nothing would agree everywhere, so this floor proves that there are sales to compare.
  expect(sales).toBeGreaterThan(500_000);
  // Totals stand beside the sums of their own breakdowns, which catches an order that is missing
  // from a split or counted twice in it. `sales` has no date limit, so agreement also needs the
  // paid sample orders to lie within the 365 days.
  const told = {
    report: totals.gmvBdt,
    days: sumOf(byDay, ({ gmvBdt }) => gmvBdt),
    services: sumOf(Object.values(byKind), ({ gmvBdt }) => gmvBdt),
    categories: sumOf(byCategory, ({ gmvBdt }) => gmvBdt),
    funnel: funnel.total.paidBdt,
    channels: sumOf(funnel.rows, ({ paidBdt }) => paidBdt),
    customers: sumOf(summarizeCustomers(orders), ({ spendBdt }) => spendBdt),
  };
  // Builds an object with the same keys and `sales` as each value, so that a failed comparison
  // names the place that deviates.
  expect(told).toEqual(Object.fromEntries(Object.keys(told).map((place) => [place, sales])));
  expect([funnel.total.paid, funnel.total.lost]).toEqual([totals.paidOrders, totals.cancelled]);
});

test.each([7, 30] as const)("the dashboard has sold in %i days what the report says", (days) => {
  const period = lastDays(now, days);
  const { totals } = buildSalesReport(orders, period.from, period.to);
  // The first tile is skipped. `String` as the formatter leaves plain digits, which can be
  // compared with the report's number.
  const [, sales, average] = keyNumbers({
    orders,
    sales: dailySales(orders, now, 60),
    service: "all",
    days,
    money: String,
    waiting: { queues: 0, items: 0, isCounting: false },
  });
  expect(sales?.value).toBe(String(totals.gmvBdt));
  expect(average?.note).toBe(`${totals.paidOrders} paid orders`);
});

test("the analytics say what the report says", () => {
  const { totals } = buildSalesReport(orders, from, to);
  // `orderTotals` gets only paid orders, while the report gets all of them and has to leave out
  // the unpaid itself.
  expect(orderTotals(paid)).toEqual({
    orders: totals.paidOrders,
    totalBdt: totals.gmvBdt,
    zemoraFeeBdt: totals.zemoraFeeBdt,
    sellerPayoutBdt: totals.sellerPayoutBdt,
  });
});

const months = [...new Set(orders.map(({ createdAt }) => monthKey(createdAt)))];
/**
 * Joins the rows month by month, in the order in which the months first appear among the orders.
 */
const rows = months.flatMap((month) =>
  ledgerRows(ordersOfMonth(orders, requests, month), new Map(), null),
);

test("the ledger needs only the requests that have changed since its month began", () => {
  const found = months.flatMap((month) => {
    // There is only a lower bound: a request from an earlier month that changed in this one, or
    // later, is kept. The result must equal the rows built from all requests, in the same order.
    const since = requests.filter(({ updatedAt }) => updatedAt >= startOfMonth(month));
    return ledgerRows(ordersOfMonth(orders, since, month), new Map(), null);
  });
  expect(found).toEqual(rows);
});

test("the ledger says what the journal of each order leaves with Zemora", () => {
  const counted = rows.filter((row) => row.counted);
  // Paid deposits are orders too, but the ledger does not count them as rows of their own.
  expect(counted.length).toBe(paid.filter(({ kind }) => kind !== "deposit").length);
  expect(differingProfits(rows, orders, linesOf)).toEqual([]);
});

test("sellers have earned what they have got, hold and are still owed", () => {
  const sold = orders.filter(
    (order) => isSentBySeller(order) && isAt(DELIVERED_ORDER_STATUSES, order) && !isSaleOver(order),
  );
  const balances = sellerBalances(orders, payouts);
  const sellers = computeSellerHealth(sold, [], now);
  // With no sellers the loop below would pass without checking anything.
  expect(sellers.length).toBeGreaterThan(2);
  for (const { sellerId, payoutEarnedBdt } of sellers) {
    // `lines` covers all orders of the seller, `delivered` only the ones in `sold`. The first is
    // needed for money due or paid out, the second for what was earned.
    const lines = orders.filter((order) => order.sellerId === sellerId).flatMap(linesOf);
    const delivered = sold.filter((order) => order.sellerId === sellerId).flatMap(linesOf);
    expect(gainOf(delivered, "seller"), sellerId).toBe(payoutEarnedBdt);

    const due = lines.filter((line) => line.for === "sale" && line.atMs === 0);
    const balance = balances.find((one) => one.sellerId === sellerId);
    const held = heldSales(orders, payouts, now).filter((order) => order.sellerId === sellerId);
    const heldBdt = sumOf(held, ({ dueBdt }) => dueBdt);
    // What the journal still expects for sales must be split fully between the outstanding balance
    // and held sales: 500 due could be 300 outstanding and 200 held. A seller without a balance
    // counts as 0.
    expect(gainOf(due, "seller"), sellerId).toBe((balance?.outstandingBdt ?? 0) + heldBdt);

    // The record path tells payouts from other movements, so their gain can be checked against the
    // payout documents themselves.
    const paidOut = lines.filter(({ record }) => record.startsWith("v4Payouts/"));
    const own = payouts.filter((payout) => payout.sellerId === sellerId);
    expect(gainOf(paidOut, "seller"), sellerId).toBe(sumOf(own, ({ amountBdt }) => amountBdt));
  }
});

test("fees of sales are the report's and the ledger's", () => {
  const sales = orders.filter(({ kind }) => kind === "shop" || kind === "auction");
  const { zemoraFeeBdt } = buildSalesReport(sales, from, to).totals;
  expect(zemoraFeeBdt).toBeGreaterThan(0);
  // The ledger side sums rows of every kind, the report side only shop and auction orders, so
  // equality also means that other kinds add no commission.
  expect(sumLedger(rows).commission).toBe(zemoraFeeBdt);
});
