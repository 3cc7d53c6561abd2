/*
 * Builds the ledger of one month and adds it up. Orders are picked by their day in Bangladesh and
 * joined with their requests, then each is combined with its real costs into a row, and the rows
 * are summed.
 */
import { sumOf } from "../../../lib/numbers";
import { DAY_MS, dhakaDayKey, newestFirst } from "../../../lib/time";
import { NO_COSTS, type RealCosts } from "../../../order/costs";
import type { Order } from "../../../order/order";
import type { ProxyRequest } from "../../../proxy/request";
import { type LedgerOrder, toLedgerOrder } from "./ledger-order";
import { type LedgerRow, ledgerRow } from "./ledger-row";

/** Month in Bangladesh, "YYYY-MM". */
export const monthKey = (ms: number): string => dhakaDayKey(ms).slice(0, 7);

export const isMonth = (text: string): boolean => /^\d{4}-(0[1-9]|1[0-2])$/.test(text);

/**
 * Text that fails isMonth may give NaN here. The end of a month is found by adding 31 days, which
 * leaves any month but never skips one: from 1 February 2026 that is 4 March, whose month starts
 * on 1 March.
 */
export const startOfMonth = (month: string): number => Date.parse(`${month}-01T00:00:00+06:00`);

/** The first moment after the month. */
export const endOfMonth = (month: string): number =>
  startOfMonth(monthKey(startOfMonth(month) + 31 * DAY_MS));

/**
 * Orders placed in a month, newest first. Leaves out deposits: the won lot has an order of its
 * own.
 */
export function ordersOfMonth(
  orders: readonly Order[],
  requests: readonly ProxyRequest[],
  month: string,
): LedgerOrder[] {
  // A request without an order id is filed under its own id. If two share a key, the later one
  // wins.
  const requestOf = new Map(requests.map((request) => [request.orderId || request.id, request]));
  return orders
    .filter(({ kind, createdAt }) => kind !== "deposit" && monthKey(createdAt) === month)
    .map((order) => toLedgerOrder(order, requestOf.get(order.id)))
    .sort(newestFirst);
}

export const ledgerRows = (
  orders: readonly LedgerOrder[],
  costs: ReadonlyMap<string, RealCosts>,
  marketRateToday: number | null,
): LedgerRow[] =>
  orders.map((order) => ledgerRow(order, costs.get(order.id) ?? NO_COSTS, marketRateToday));

/** Totals of a month, before expenses. */
export function sumLedger(rows: readonly LedgerRow[]) {
  const counted = rows.filter((row) => row.counted);
  // Only purchases in Japan can lack a profit, when no market rate is known. A sale with an
  // unknown fee counts as complete, with a fee of 0.
  const complete = counted.filter((row) => row.profit !== null);
  // The types are summed apart because handlingFee means the commission in a sale.
  const japan = complete.filter(({ type }) => type === "japan");
  const sales = complete.filter(({ type }) => type === "commission");
  // A complete row may still have no fxGain, if the rate charged is unknown. It adds 0 then, and
  // the profit doesn't depend on it.
  return {
    orders: complete.length,
    /** Number of orders with an unknown profit. */
    incomplete: counted.length - complete.length,
    revenue: sumOf(complete, (row) => row.customerPaid),
    stillDue: sumOf(complete, (row) => row.stillDue),
    itemCost: sumOf(japan, (row) => row.itemCost ?? 0),
    shippingCost: sumOf(japan, (row) => row.shippingCost),
    courier: sumOf(complete, (row) => row.courier),
    paymentCharges: sumOf(complete, (row) => row.paymentCharge),
    other: sumOf(complete, (row) => row.other),
    handlingFees: sumOf(japan, (row) => row.handlingFee),
    fxGain: sumOf(japan, (row) => row.fxGain ?? 0),
    shippingMargin: sumOf(japan, (row) => row.shippingCharged - row.shippingCost),
    commission: sumOf(sales, (row) => row.handlingFee),
    grossProfit: sumOf(complete, (row) => row.profit ?? 0),
  };
}

export type LedgerSums = ReturnType<typeof sumLedger>;
