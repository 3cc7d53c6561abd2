import { number, orNull, type ReadBy, record, text, time, word } from "../lib/record-table";
import { dhakaDayKey } from "../lib/time";
import type { WithdrawMethod } from "../order/payment-methods";
import { PAYOUT_ACCOUNT } from "./payout-account";

const balance = number(0);

/** A person's money with Zemora, `v4Wallets/{uid}`. Only the back end changes it. */
export const WALLET = record({
  /** Zem Money, which can be paid out. */
  balanceBdt: balance,
  /** Zem Lite, which is for shopping here. */
  liteBdt: balance,
  /** What of it is a welcome credit: that is for the owner's orders, not for other people. */
  welcomeBdt: balance,
  /** The owner's wallet ID too; empty until the wallet is opened. */
  referralCode: text(),
  /** The friend's code that the owner has used; empty before. */
  referredByCode: text(),
  /** When that friend was rewarded for the owner's first order. */
  referralRewardedAt: time,
  /** On its way to the owner. */
  pendingWithdrawBdt: balance,
  /** Where the last withdrawal was sent. */
  payoutAccount: orNull(record({ method: word<WithdrawMethod>(), ...PAYOUT_ACCOUNT.fields })),
  /** The Bangladesh day on which Zem Lite was last sent to a friend, and how much on that day. */
  liteSentDay: text(),
  liteSentTodayBdt: balance,
  /** The Bangladesh day on which the owner's code was last used, and how often on that day. */
  invitedDay: text(),
  invitedToday: balance,
  /** What points were given for so far. */
  lifetimePurchaseBdt: balance,
  /** Points that were spent before their purchase was refunded: the next ones make up for them. */
  pointsOwedBdt: balance,
});

export type Wallet = ReadBy<typeof WALLET>;

/** Stands in for a wallet that isn't there yet. */
export const EMPTY_WALLET: Wallet = WALLET({});

export const walletSpendableBdt = (wallet: Wallet | null): number =>
  wallet ? wallet.balanceBdt + wallet.liteBdt : 0;

export const liteSentTodayBdt = (
  { liteSentDay, liteSentTodayBdt }: Pick<Wallet, "liteSentDay" | "liteSentTodayBdt">,
  now: number,
): number => (liteSentDay === dhakaDayKey(now) ? liteSentTodayBdt : 0);

export const WITHDRAW_STATUS_LABELS = {
  requested: { en: "Waiting — Zemora will send it", bn: "অপেক্ষায় — Zemora পাঠাবে" },
  paid: { en: "Sent", bn: "পাঠানো হয়েছে" },
  rejected: {
    en: "Not sent — money back in Zem Money",
    bn: "পাঠানো যায়নি — Zem Money-তে ফেরত",
  },
  cancelled: { en: "Cancelled — money back in Zem Money", bn: "বাতিল — Zem Money-তে ফেরত" },
};

export type WithdrawalStatus = keyof typeof WITHDRAW_STATUS_LABELS;

/** Zem Money that somebody wants to have paid out, `v4WalletWithdrawals/{id}`. */
export const WITHDRAWAL = record({
  uid: text(),
  amountBdt: number(),
  method: text(),
  account: PAYOUT_ACCOUNT,
  accountMasked: text(),
  status: word<WithdrawalStatus>(),
  /** Of the transfer, once it is sent. */
  refTrx: text(),
  /** Why it was not sent; its owner reads it. */
  reason: text(),
  /** The user id of whoever has sent or rejected it. */
  doneBy: text(),
  createdAt: time,
  doneAt: time,
});

export type WalletWithdrawal = ReadBy<typeof WITHDRAWAL> & { id: string };

export const isWaiting = ({ status }: Pick<WalletWithdrawal, "status">): boolean =>
  status === "requested";

export const countWaitingWithdrawals = (
  withdrawals: readonly Pick<WalletWithdrawal, "status">[],
): number => withdrawals.filter(isWaiting).length;
