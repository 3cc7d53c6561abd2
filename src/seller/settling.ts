import { list, number, type ReadBy, record, text } from "../lib/record-table";
import type { SellerPayout } from "./payout";
import { balanceOf, type SellerBalance } from "./seller-balance";

/**
 * A settlement with a seller. It contains the orders shown when its form was opened, so that
 * later ones aren't included by mistake.
 */
export const SETTLING = record({
  /** The id of the new payout. Sending it again, after a lost answer, doesn't settle twice. */
  id: text(),
  sellerId: text(),
  orders: list(record({ id: text(), dueBdt: number() })),
  /**
   * The seller's number of payouts when the form was opened. A later payout may have settled the
   * same orders.
   */
  payoutsBefore: number(),
  note: text(),
});

export type Settling = ReadBy<typeof SETTLING>;

export const beginSettling = (
  id: string,
  { sellerId, unpaidOrders, payoutsBefore }: SellerBalance,
): Settling => ({ id, sellerId, orders: unpaidOrders, note: "", payoutsBefore });

/** The message when a colleague settled first. Both may have sent the money. */
export const ALREADY_SETTLED =
  "Somebody has settled this balance since you opened it. Close this and look at the new one. Money that was sent twice has to go back.";

/** A page that is still loading knows fewer payouts, which isn't a reason to warn. */
export const isSettledMeanwhile = (
  { sellerId, payoutsBefore }: Settling,
  payouts: readonly SellerPayout[],
): boolean => payouts.filter((payout) => payout.sellerId === sellerId).length > payoutsBefore;

/** The balance when the form was opened. */
export const settledBalance = ({ sellerId, orders, payoutsBefore }: Settling): SellerBalance =>
  balanceOf(sellerId, orders, payoutsBefore);

/**
 * Adds the balance of the open form, even if a colleague settled it in the meantime: somebody who
 * already sent the money has to see that.
 */
export const withOpenBalance = (
  balances: SellerBalance[],
  open: Settling | null,
): SellerBalance[] =>
  !open || balances.some(({ sellerId }) => sellerId === open.sellerId)
    ? balances
    : [settledBalance(open), ...balances];
