import type { Refusal } from "../lib/result";
import type { WithdrawMethod } from "../order/payment-methods";
import type { SingleSellerBuyers } from "../order/single-seller-buyers";
import type { PayoutAccount } from "./payout-account";
import type { WalletWithdrawal } from "./wallet";

export type WithdrawalRequest = {
  amountBdt: number;
  method: WithdrawMethod;
  account: PayoutAccount;
};

/** A withdrawal as staff see it. */
export type DeskWithdrawal = Omit<WalletWithdrawal, "createdAt" | "doneAt"> & {
  /** Of the wallet's owner; may be empty. */
  email: string;
  createdAtMs: number;
  doneAtMs: number;
  /** Told while it waits. */
  newCustomersShop: SingleSellerBuyers | null;
};

export type WithdrawalDeskRequest =
  | { action: "list" }
  | { action: "paid"; id: string; refTrx: string }
  | { action: "reject"; id: string; reason: string };

export type AccountOperations = {
  ensureV4Wallet: (nothing: object) => { ok: true };
  /** Uses a friend's code, which gives Zem Lite. */
  redeemV4Referral: (friend: { code: string }) => { ok: true; creditedBdt: number } | Refusal;
  walletWithdrawRequest: (request: WithdrawalRequest) => { ok: true };
  walletWithdrawCancel: (withdrawal: { id: string }) => { ok: true };
  /** Sends Zem Lite to a friend; `to` names the friend in the answer. */
  walletLiteSend: (gift: { to: string; amountBdt: number; requestId?: string }) => {
    ok: true;
    to: string;
  };
  /** Pays orders from the wallet, Zem Lite first. */
  walletPayOrders: (payment: { orderIds: string[] }) => {
    usedLite: number;
    usedMoney: number;
    paidFull: boolean;
  };
  /** Lists all withdrawals for staff, after it has closed one if that is asked. */
  adminWalletWithdrawals: (request: WithdrawalDeskRequest) => { rows: DeskWithdrawal[] };
};
