import { type AccessTable, ownId } from "./rules";

/** Balances change through operations alone. */
export const walletAccess: AccessTable = {
  v4Wallets: { read: [ownId] },
};
