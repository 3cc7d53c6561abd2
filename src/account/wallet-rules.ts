import { formatTakaRounded, roundHalfUp } from "../lib/money";
import { latinDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";

/** The rules of Zem Wallet. Forms use them for early errors, and the back end enforces them. */

export const WITHDRAW_MIN_BDT = 500;
export const WITHDRAW_MAX_BDT = 50_000;
export const LITE_SEND_MIN_BDT = 10;
/** Per day in Bangladesh. */
export const LITE_SEND_DAILY_MAX_BDT = 10_000;
/** Purchases up to this total earn points at a higher rate. */
export const POINTS_TIER_BDT = 100_000;
/** In Zem Lite, for a customer who uses a friend's code. */
export const REFERRAL_WELCOME_LITE_BDT = 100;
/** The most new customers who can use the same code on one day in Bangladesh. */
export const REFERRALS_PER_DAY = 10;
/** In Zem Money, for the friend whose code was used. */
export const REFERRAL_REWARD_MONEY_BDT = 100;

/** For balances and known sums. Use `typedAmount` for user input. */
const wholeTaka = (amount: unknown): number => {
  const value = Number(amount);
  return Number.isFinite(value) && value > 0 ? roundHalfUp(value) : 0;
};

/** Reads a typed amount, such as "৳1,000" or "500/-"; 0 when it isn't a number. */
export const typedAmount = (typed: string): number =>
  Number(
    latinDigits(typed)
      .replace(/[^\d.]/g, "")
      .replace(/^\.+|\.+$/g, ""),
  ) || 0;

const isWholeAmount = (amount: number): boolean => Number.isInteger(amount) && amount > 0;

const NOT_WHOLE = { en: "Type the amount in whole taka.", bn: "পয়সা ছাড়া পুরো টাকায় লিখুন।" };

/** The problem with a withdrawal; null when it is valid. */
export function validateWithdrawAmount(
  amountBdt: number,
  moneyBdt: number,
  waitingWithdrawals: number,
): Sentence | null {
  if (!isWholeAmount(amountBdt)) return NOT_WHOLE;
  if (waitingWithdrawals > 0) {
    return {
      en: "You already have a withdrawal waiting. Wait for it (or cancel it) first.",
      bn: "আপনার একটি টাকা তোলার রিকোয়েস্ট আগেই আছে। সেটি শেষ হোক, বা বাতিল করুন।",
    };
  }
  if (amountBdt < WITHDRAW_MIN_BDT) {
    const least = formatTakaRounded(WITHDRAW_MIN_BDT);
    return { en: `The smallest withdrawal is ${least}.`, bn: `অন্তত ${least} তুলতে হবে।` };
  }
  if (amountBdt > WITHDRAW_MAX_BDT) {
    const most = formatTakaRounded(WITHDRAW_MAX_BDT);
    return { en: `At most ${most} per withdrawal.`, bn: `একবারে সর্বোচ্চ ${most} তোলা যায়।` };
  }
  const money = wholeTaka(moneyBdt);
  return amountBdt > money
    ? {
        en: `Your Zem Money is ${formatTakaRounded(money)}. Only Zem Money can be withdrawn (Zem Lite is for Zemora shopping).`,
        bn: `আপনার Zem Money আছে ${formatTakaRounded(money)}। শুধু Zem Money তোলা যায়, Zem Lite কেনাকাটার জন্য।`,
      }
    : null;
}

/**
 * The problem with sending Zem Lite to a friend; null when it is valid. `keptBdt` is the part
 * that can't be sent.
 */
export function validateLiteSendAmount(
  amountBdt: number,
  liteBdt: number,
  sentTodayBdt: number,
  keptBdt = 0,
): Sentence | null {
  if (!isWholeAmount(amountBdt)) return NOT_WHOLE;
  if (amountBdt < LITE_SEND_MIN_BDT) {
    const least = formatTakaRounded(LITE_SEND_MIN_BDT);
    return { en: `The smallest transfer is ${least}.`, bn: `অন্তত ${least} পাঠাতে হবে।` };
  }
  const lite = wholeTaka(liteBdt - keptBdt);
  if (amountBdt > lite) {
    const has = formatTakaRounded(lite);
    return keptBdt > 0
      ? { en: `You can send ${has} of your Zem Lite.`, bn: `আপনি ${has} Zem Lite পাঠাতে পারবেন।` }
      : { en: `Your Zem Lite is ${has}.`, bn: `আপনার Zem Lite আছে ${has}।` };
  }
  const left = Math.max(0, LITE_SEND_DAILY_MAX_BDT - wholeTaka(sentTodayBdt));
  return amountBdt > left
    ? {
        en: `At most ${formatTakaRounded(LITE_SEND_DAILY_MAX_BDT)} of Zem Lite a day — ${formatTakaRounded(left)} left today.`,
        bn: `দিনে সর্বোচ্চ ${formatTakaRounded(LITE_SEND_DAILY_MAX_BDT)} Zem Lite পাঠানো যায়। আজ আর ${formatTakaRounded(left)} পারবেন।`,
      }
    : null;
}

const WALLET_ID = /^ZEM-[A-Z0-9]{4,10}$/i;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/;
const LONGEST_EMAIL = 120;

export type LiteRecipient = { code: string } | { email: string };

/** Reads the recipient's wallet ID or email address; null for any other text. */
export function parseLiteRecipient(typed: string): LiteRecipient | null {
  const text = typed.trim();
  if (WALLET_ID.test(text)) return { code: text.toUpperCase() };
  return text.length <= LONGEST_EMAIL && EMAIL.test(text) ? { email: text.toLowerCase() } : null;
}

/** Splits a payment among the balances: Zem Lite first, then Zem Money. */
export function splitWalletPayment(
  dueBdt: number,
  liteBdt: number,
  moneyBdt: number,
): { lite: number; money: number; total: number } {
  const due = wholeTaka(dueBdt);
  const lite = Math.min(due, wholeTaka(liteBdt));
  const money = Math.min(due - lite, wholeTaka(moneyBdt));
  return { lite, money, total: lite + money };
}

const FIRST_RATE_PERCENT = 1;
const LATER_RATE_PERCENT = 0.5;

/** The percentage of the next purchase that is returned as points. */
export const pointsRatePercent = (boughtBdt: number): number =>
  wholeTaka(boughtBdt) >= POINTS_TIER_BDT ? LATER_RATE_PERCENT : FIRST_RATE_PERCENT;

/**
 * The points for a purchase, in Zem Lite. A purchase that passes the limit earns points at both
 * rates.
 */
export function pointsFor(purchaseBdt: number, boughtBdt: number): number {
  const atFirstRate = Math.min(purchaseBdt, Math.max(0, POINTS_TIER_BDT - boughtBdt));
  const atLaterRate = purchaseBdt - atFirstRate;
  return roundHalfUp((atFirstRate * FIRST_RATE_PERCENT + atLaterRate * LATER_RATE_PERCENT) / 100);
}
