import { formatDayMonthClock } from "../lib/dhaka-dates";
import { formatTakaRounded } from "../lib/money";
import { sumOf } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";
import { HOUR_MS } from "../lib/time";
import type { Wallet } from "./wallet";

/**
 * How long staff have to record that they sent money by hand, after its owner took it back into
 * the wallet.
 */
export const HOLD_MS = HOUR_MS;

type Holder = Pick<Wallet, "held">;

export const heldMoney = ({ held }: Holder, now: number): Wallet["held"] =>
  held.filter(({ untilMs }) => untilMs > now);

const heldBdt = (wallet: Holder, now: number): number =>
  sumOf(heldMoney(wallet, now), ({ amountBdt }) => amountBdt);

/** The wallet with only the Zem Money that can be spent now. */
export const withoutHeldMoney = (wallet: Wallet, now: number): Wallet => ({
  ...wallet,
  balanceBdt: Math.max(0, wallet.balanceBdt - heldBdt(wallet, now)),
});

/** Tells the owner until when money is held, and why; empty when none is. */
export function heldMoneyText(wallet: Holder, now: number): Sentence {
  const held = heldMoney(wallet, now);
  if (held.length === 0) return "";
  const amount = formatTakaRounded(heldBdt(wallet, now));
  const untilMs = Math.max(...held.map((each) => each.untilMs));
  return {
    en: `You can use ${amount} of your Zem Money from ${formatDayMonthClock(untilMs)}. Zemora may have sent it to you just before you took it back, so we check that first.`,
    bn: `আপনার Zem Money-র ${amount} ব্যবহার করতে পারবেন ${formatDayMonthClock(untilMs, true)} থেকে। আপনি ফেরত নেওয়ার ঠিক আগে Zemora হয়তো টাকাটি পাঠিয়ে দিয়েছে, তাই আগে সেটি মিলিয়ে দেখছি।`,
  };
}
