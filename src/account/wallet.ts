import { list, number, orNull, type ReadBy, record, text, time, word } from "../lib/record-table";
import { dhakaDayKey } from "../lib/time";
import type { WithdrawMethod } from "../order/payment-methods";
import { PAYOUT_ACCOUNT } from "./payout-account";

const balance = number(0);

/** A user's wallet, `v4Wallets/{uid}`. Only the back end changes it. */
export const WALLET = record({
  /** Zem Money, which can be withdrawn. */
  balanceBdt: balance,
  /** Zem Lite, which can only be spent on the site. */
  liteBdt: balance,
  /**
   * The part of Zem Lite that is a welcome credit. It can pay for orders, but can't be sent to
   * others.
   */
  welcomeBdt: balance,
  /** Also the owner's wallet ID; empty until the wallet is opened. */
  referralCode: text(),
  /** The friend's code that the owner used; may be empty. */
  referredByCode: text(),
  /** When the friend was rewarded for the owner's first order. */
  referralRewardedAt: time,
  /** Withdrawals being processed. */
  pendingWithdrawBdt: balance,
  /**
   * Parts of Zem Money that can't be spent yet, because staff may just have sent them by hand.
   * `source` is the id of the withdrawal or bid.
   */
  held: list(record({ source: text(), amountBdt: balance, untilMs: balance })),
  /** The account that received the last withdrawal. */
  payoutAccount: orNull(record({ method: word<WithdrawMethod>(), ...PAYOUT_ACCOUNT.fields })),
  /**
   * The last day in Bangladesh on which Zem Lite was sent to a friend, and the sum sent on that
   * day.
   */
  liteSentDay: text(),
  liteSentTodayBdt: balance,
  /** The last day in Bangladesh on which the owner's code was used, and how often on that day. */
  invitedDay: text(),
  invitedToday: balance,
  /** The total of purchases that have earned points. */
  lifetimePurchaseBdt: balance,
  /** Points spent before their purchase was refunded. They are deducted from the next points. */
  pointsOwedBdt: balance,
});

export type Wallet = ReadBy<typeof WALLET>;

/** Used until the wallet exists. */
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

/** A withdrawal of Zem Money, `v4WalletWithdrawals/{id}`. */
export const WITHDRAWAL = record({
  uid: text(),
  amountBdt: number(),
  method: text(),
  account: PAYOUT_ACCOUNT,
  accountMasked: text(),
  status: word<WithdrawalStatus>(),
  /** The transaction of the transfer, once it is sent. */
  refTrx: text(),
  /** Why it was rejected; shown to its owner. */
  reason: text(),
  /** The id of the staff member who sent or rejected it. */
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
