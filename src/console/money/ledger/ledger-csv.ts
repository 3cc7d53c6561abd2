/*
 * Writes ledger rows as CSV, one line for each row below a line of headings. Heading and cell
 * stand together in one table, so a column can be added or moved without the two getting out of
 * step.
 */
import { toCsv } from "../../../lib/csv";
import { dhakaDayKey } from "../../../lib/time";
import { orderRef } from "../../../order/order-ref";
import type { LedgerRow } from "./ledger-row";

/**
 * In sellers' orders the handling fee is the commission, and the source of the market rate reads
 * "missing" although nothing is lacking; the last column tells what really is.
 */
const COLUMNS: [head: string, cell: (row: LedgerRow) => string | number | null][] = [
  ["Date", ({ createdAt }) => dhakaDayKey(createdAt)],
  ["Order", ({ id }) => orderRef(id)],
  ["Kind", ({ kind }) => kind],
  ["Status", ({ status }) => status],
  ["Item", ({ title }) => title],
  ["Counted", ({ counted }) => (counted ? "yes" : "no")],
  ["Customer paid BDT", (row) => row.customerPaid],
  ["Item JPY", (row) => row.itemJpy],
  ["Rate charged", (row) => row.rateCharged],
  ["Market rate", (row) => row.marketRate],
  ["Market rate source", (row) => row.marketRateFlag],
  ["Item cost BDT", (row) => row.itemCost],
  ["FX gain BDT", (row) => row.fxGain],
  ["Handling fee BDT", (row) => row.handlingFee],
  ["Shipping charged BDT", (row) => row.shippingCharged],
  ["Shipping cost BDT", (row) => row.shippingCost],
  ["Courier BDT", (row) => row.courier],
  ["Payment charge BDT", (row) => row.paymentCharge],
  ["Other BDT", (row) => row.other],
  ["Profit BDT", (row) => row.profit],
  ["Margin %", (row) => row.marginPct],
  ["Missing", ({ missing }) => missing.join("; ")],
];

/**
 * Without rows, the headings still come out.
 */
export const ledgerCsv = (rows: readonly LedgerRow[]): string =>
  toCsv([
    COLUMNS.map(([head]) => head),
    ...rows.map((row) => COLUMNS.map(([, cell]) => cell(row))),
  ]);
