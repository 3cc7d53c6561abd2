import { type AccessTable, own, ownId, staff } from "./rules";

/** Only operations move money. */
export const walletAccess: AccessTable = {
  v4Wallets: { read: [ownId] },
  "v4Wallets/*/ledger": { read: [ownId] },
  v4WalletWithdrawals: { read: [own("uid"), staff("marketplace")] },
};
