import { formatTakaRounded, roundHalfUp } from "../lib/money";
import { latinDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";

/** The rules of Zem Wallet: its forms refuse by them early, and the back end decides by them. */

export const WITHDRAW_MIN_BDT = 500;
export const WITHDRAW_MAX_BDT = 50_000;
export const LITE_SEND_MIN_BDT = 10;
/** In one Bangladesh day. */
export const LITE_SEND_DAILY_MAX_BDT = 10_000;
/** What somebody buys up to this sum gives more points than the rest. */
export const POINTS_TIER_BDT = 100_000;
/** In Zem Lite, for whoever uses a friend's code. */
export const REFERRAL_WELCOME_LITE_BDT = 100;
/** New customers whom one code welcomes in a Bangladesh day. */
export const REFERRALS_PER_DAY = 10;
/** In Zem Money, for that friend. */
export const REFERRAL_REWARD_MONEY_BDT = 100;

/** Balances and sums that are known already, not what somebody asks for. */
const wholeTaka = (amount: unknown): number => {
  const value = Number(amount);
  return Number.isFinite(value) && value > 0 ? roundHalfUp(value) : 0;
};

/** What somebody has typed for an amount, such as "৳1,000" or "500/-"; 0 for no number. */
export const typedAmount = (typed: string): number =>
  Number(
    latinDigits(typed)
      .replace(/[^\d.]/g, "")
      .replace(/^\.+|\.+$/g, ""),
  ) || 0;

const isWholeAmount = (amount: number): boolean => Number.isInteger(amount) && amount > 0;

const NOT_WHOLE = { en: "Type the amount in whole taka.", bn: "পয়সা ছাড়া পুরো টাকায় লিখুন।" };

/** What is wrong with a withdrawal; null when nothing is. */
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

/** What is wrong with sending Zem Lite to a friend; null when nothing is. `keptBdt` of it can't be sent. */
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

/** To whom Zem Lite goes, by wallet ID or e-mail address; null for any other text. */
export function parseLiteRecipient(typed: string): LiteRecipient | null {
  const text = typed.trim();
  if (WALLET_ID.test(text)) return { code: text.toUpperCase() };
  return text.length <= LONGEST_EMAIL && EMAIL.test(text) ? { email: text.toLowerCase() } : null;
}

/** Which pockets pay for an amount: Zem Lite first, then Zem Money, each as far as it goes. */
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

/** How much of what somebody buys next comes back as points. */
export const pointsRatePercent = (boughtBdt: number): number =>
  wholeTaka(boughtBdt) >= POINTS_TIER_BDT ? LATER_RATE_PERCENT : FIRST_RATE_PERCENT;

/** The points for a purchase, in Zem Lite; each Taka of it counts at its own rate. */
export function pointsFor(purchaseBdt: number, boughtBdt: number): number {
  const atFirstRate = Math.min(purchaseBdt, Math.max(0, POINTS_TIER_BDT - boughtBdt));
  const atLaterRate = purchaseBdt - atFirstRate;
  return roundHalfUp((atFirstRate * FIRST_RATE_PERCENT + atLaterRate * LATER_RATE_PERCENT) / 100);
}
