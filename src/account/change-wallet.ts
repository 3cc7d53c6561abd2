/*
 * Gives each wallet operation of the back end a function of its own, for customers and for staff.
 * Each passes an operation name, its input and the texts for a failure to `callOperation` and
 * returns that call's promise or result unchanged; no input is checked and no state is kept here.
 * The options differ on purpose: `isRepeatable` marks calls that may be sent twice, and `isRead`
 * marks the one that only loads data. The staff functions share one operation and differ in its
 * `action`.
 */
import type { Sentence } from "../lib/sentence";
import { callOperation } from "../platform/operations";
import type { WithdrawalRequest } from "./operations";

/**
 * Creates the user's wallet and wallet ID, if they don't exist yet. Pages receive the wallet as
 * live data.
 */
export const ensureV4Wallet = () =>
  callOperation("ensureV4Wallet", {}, { fallback: "Could not open the wallet." });

/**
 * Not marked `isRepeatable`, unlike the withdrawal calls below. Add the flag only if the back end
 * counts a second redemption of the same code once.
 */
export const redeemV4Referral = (code: string) =>
  callOperation(
    "redeemV4Referral",
    { code },
    {
      fallback: {
        en: "Could not apply it right now. Try again.",
        bn: "এখন হয়নি। আবার চেষ্টা করুন।",
      },
    },
  );

/**
 * A lost answer has its own text, `unknown`, because the request may have arrived and "could not
 * send" would then be false. That text promises that a second try counts once, so it has to change
 * together with `isRepeatable`.
 */
export const walletWithdrawRequest = (request: WithdrawalRequest) =>
  callOperation("walletWithdrawRequest", request, {
    fallback: {
      en: "Could not send the request. Try again.",
      bn: "রিকোয়েস্ট পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
    unknown: {
      en: "The connection broke before we could tell you whether your request arrived. If it did, it appears under “Withdrawals” here. You can also try again: it counts once.",
      bn: "রিকোয়েস্ট পৌঁছেছে কি না জানানোর আগেই সংযোগ কেটে গেছে। পৌঁছে থাকলে এই পেজের “উত্তোলন” তালিকায় দেখা যাবে। আবার চেষ্টা করলেও একবারই ধরা হবে।",
    },
    isRepeatable: true,
  });

/**
 * Repeatable because it names one withdrawal by its id.
 */
export const walletWithdrawCancel = (id: string) =>
  callOperation(
    "walletWithdrawCancel",
    { id },
    {
      fallback: { en: "Could not cancel. Try again.", bn: "বাতিল করা যায়নি। আবার চেষ্টা করুন।" },
      isRepeatable: true,
    },
  );

/** Sending the same `requestId` again, after a lost answer, doesn't send the money twice. */
export const walletLiteSend = (to: string, amountBdt: number, requestId: string) =>
  callOperation(
    "walletLiteSend",
    { to, amountBdt, requestId },
    {
      fallback: { en: "Could not send. Try again.", bn: "পাঠানো যায়নি। আবার চেষ্টা করুন।" },
      isRepeatable: true,
    },
  );

/** Pays orders from the signed-in user's wallet. */
export const walletPayOrders = (orderIds: string[]) =>
  callOperation(
    "walletPayOrders",
    { orderIds },
    {
      fallback: {
        en: "Could not pay from the wallet. Try again.",
        bn: "Zem Wallet থেকে দেওয়া যায়নি। আবার চেষ্টা করুন।",
      },
    },
  );

/**
 * Shared by both staff decisions below, so that they fail with the same words.
 */
const COULD_NOT_SAVE: Sentence = "Could not save. Try again.";

/** All withdrawals, for staff. */
export const listWalletWithdrawals = () =>
  callOperation(
    "adminWalletWithdrawals",
    { action: "list" },
    { fallback: "Could not load withdrawals.", isRead: true },
  );

export const markWalletWithdrawalPaid = (id: string, refTrx: string) =>
  callOperation(
    "adminWalletWithdrawals",
    { action: "paid", id, refTrx },
    { fallback: COULD_NOT_SAVE, isRepeatable: true },
  );

export const rejectWalletWithdrawal = (id: string, reason: string) =>
  callOperation(
    "adminWalletWithdrawals",
    { action: "reject", id, reason },
    { fallback: COULD_NOT_SAVE, isRepeatable: true },
  );
