import { list, number, type ReadBy, record, text } from "../lib/record-table";
import type { SellerPayout } from "./payout";
import { balanceOf, type SellerBalance } from "./seller-balance";

/**
 * What is settled with a seller: all as its form has shown it since it was opened, so that nothing that
 * comes later is settled with it.
 */
export const SETTLING = record({
  /** Names the new payout: whoever presses again because the answer was lost settles nothing twice. */
  id: text(),
  sellerId: text(),
  orders: list(record({ id: text(), dueBdt: number() })),
  /** How many payouts the seller had. One that has come since may have settled the same orders. */
  payoutsBefore: number(),
  note: text(),
});

export type Settling = ReadBy<typeof SETTLING>;

export const beginSettling = (
  id: string,
  { sellerId, unpaidOrders }: SellerBalance,
  payouts: readonly SellerPayout[],
): Settling => ({
  id,
  sellerId,
  orders: unpaidOrders,
  note: "",
  payoutsBefore: payouts.filter((payout) => payout.sellerId === sellerId).length,
});

/** Said to whoever comes second, who may have moved the money as well. */
export const SETTLED_MEANWHILE =
  "Somebody has settled this balance since you opened it. Close this and look at the new one. Money that was sent twice has to go back.";

export const isSettledMeanwhile = (
  { sellerId, payoutsBefore }: Settling,
  payouts: readonly SellerPayout[],
): boolean => payouts.filter((payout) => payout.sellerId === sellerId).length !== payoutsBefore;

/** The balance as it stood when its form was opened. */
export const settledBalance = ({ sellerId, orders }: Settling): SellerBalance =>
  balanceOf(sellerId, orders);

/**
 * With the balance whose form is open, though a colleague may have settled it meanwhile: whoever has
 * sent the money has to learn of it.
 */
export const withOpen = (balances: SellerBalance[], open: Settling | null): SellerBalance[] =>
  !open || balances.some(({ sellerId }) => sellerId === open.sellerId)
    ? balances
    : [settledBalance(open), ...balances];
