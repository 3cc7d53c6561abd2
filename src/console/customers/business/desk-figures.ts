/*
 * Computes the counts and amounts for the business desk, and the totals of a single account, from
 * records already loaded. Both functions are pure: the time comes in with the records, so the same
 * input gives the same figures. What counts as open, sold or due is decided by the order module,
 * which keeps the desk in line with other users of those rules.
 */
import { sumOf } from "../../../lib/numbers";
import { DAY_MS } from "../../../lib/time";
import type { B2BAccount } from "../../../quotation/business/account";
import type { BusinessEnquiry } from "../../../quotation/business/enquiry";
import {
  type B2BOrder,
  b2bOrderDue,
  isB2BOrderOpen,
  isB2BSale,
} from "../../../quotation/business/order";

/** Records of the business desk, and the current time. */
export type DeskRecords = {
  enquiries: readonly BusinessEnquiry[];
  accounts: readonly B2BAccount[];
  orders: readonly B2BOrder[];
  /**
   * Milliseconds, comparable with createdAtMs.
   */
  now: number;
};

const totalOf = (orders: readonly B2BOrder[]): number =>
  sumOf(orders, ({ quote }) => quote.totalBdt);

export function deskFigures({ enquiries, accounts, orders, now }: DeskRecords) {
  const accountsAt = (status: B2BAccount["status"]) =>
    accounts.filter((account) => account.status === status).length;
  // Open orders and sales overlap: a confirmed order is in both, so their amounts must not be
  // added up.
  const open = orders.filter(isB2BOrderOpen);
  const sales = orders.filter(isB2BSale);
  // The last 30 days by creation time, with the limit itself included. It narrows the sales
  // figures and the count below minimum, but not the open, due or ordering figures.
  const latest = sales.filter(({ createdAtMs }) => createdAtMs >= now - 30 * DAY_MS);
  return {
    newEnquiries: enquiries.filter(({ status }) => status === "new").length,
    activeAccounts: accountsAt("active"),
    negotiatingAccounts: accountsAt("negotiating"),
    openOrders: open.length,
    openBdt: totalOf(open),
    sales: latest.length,
    salesBdt: totalOf(latest),
    belowMinimum: latest.filter(({ quote }) => !quote.meetsMin).length,
    dueBdt: sumOf(orders, b2bOrderDue),
    /** Accounts with at least one order. */
    ordering: new Set(sales.map(({ accountId }) => accountId)).size,
  };
}

export type DeskFigures = ReturnType<typeof deskFigures>;

/** Orders and sales of an account so far. */
export function accountFigures(id: string, orders: readonly B2BOrder[]) {
  const own = orders.filter(({ accountId }) => accountId === id);
  // The 0 in Math.max gives an account without orders a last time of 0, where an empty list would
  // give minus infinity.
  return {
    orders: own.length,
    lastAtMs: Math.max(0, ...own.map(({ createdAtMs }) => createdAtMs)),
    wonBdt: totalOf(own.filter(isB2BSale)),
    dueBdt: sumOf(own, b2bOrderDue),
  };
}
