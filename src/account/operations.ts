import type { Refusal } from "../lib/result";
import type { WithdrawMethod } from "../order/payment-methods";
import type { SingleSellerBuyers } from "../order/single-seller-buyers";
import type { PayoutAccount } from "./payout-account";
import type { WalletWithdrawal } from "./wallet";

export type WithdrawalRequest = {
  amountBdt: number;
  method: WithdrawMethod;
  account: PayoutAccount;
  /** Stays the same for every retry, so that the money is deducted once. */
  requestId?: string;
};

/** A withdrawal with the details for staff. */
export type DeskWithdrawal = Omit<WalletWithdrawal, "createdAt" | "doneAt"> & {
  /** The wallet owner's email address; may be empty. */
  email: string;
  createdAtMs: number;
  doneAtMs: number;
  /**
   * The customer has cancelled, but can't spend the money until then, or until staff say whether
   * they have sent it. 0 when nothing is held.
   */
  heldUntilMs: number;
  /**
   * A warning for pending withdrawals: the seller that most of the invited customers bought from.
   */
  newCustomersShop: SingleSellerBuyers | null;
};

export type WithdrawalDeskRequest =
  | { action: "list" }
  | { action: "paid"; id: string; refTrx: string }
  | { action: "reject"; id: string; reason: string };

export type AccountOperations = {
  ensureV4Wallet: (nothing: object) => { ok: true };
  /** Uses a friend's referral code and credits Zem Lite. */
  redeemV4Referral: (friend: { code: string }) => { ok: true; creditedBdt: number } | Refusal;
  walletWithdrawRequest: (request: WithdrawalRequest) => { ok: true };
  walletWithdrawCancel: (withdrawal: { id: string }) => { ok: true };
  /** Sends Zem Lite to a friend; the answer's `to` is the friend's name. */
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
  /** Returns all withdrawals for staff; first completes or rejects one if the request says so. */
  adminWalletWithdrawals: (request: WithdrawalDeskRequest) => { rows: DeskWithdrawal[] };
};
