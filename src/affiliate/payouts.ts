/*
 * Decides whether an affiliate's balance can be withdrawn, and shortens phone numbers for display.
 * The checks go from the method to the balance to the bKash number and stop at the first that
 * fails, so the reader gets one reason at a time.
 */
import { formatTaka } from "../lib/money";
import { digitsOf, isBdMobile } from "../lib/phone";
import type { Sentence } from "../lib/sentence";
import { PAYOUT_METHODS, type PayoutMethod } from "./account";
import type { AffiliateConfig } from "./affiliate-config";

export type AffiliatePayout = {
  id: string;
  amountBdt: number;
  method: PayoutMethod;
  /** The bKash number that receives the payout. */
  bkash: string;
  trxId: string;
  /** Why it was rejected. */
  reason: string;
  status: "requested" | "paid" | "rejected";
  createdAtMs: number;
  doneAtMs: number;
};

/** Why nothing can be withdrawn now; empty when it is possible. */
export function withdrawBlockReason(
  readyBdt: number,
  method: string,
  bkash: string | undefined,
  { minPayoutBdt }: Pick<AffiliateConfig, "minPayoutBdt">,
): Sentence {
  if (!PAYOUT_METHODS.some((known) => known === method)) {
    return { en: "Choose Zem Wallet or bKash.", bn: "Zem Wallet বা বিকাশ বেছে নিন।" };
  }
  // Covers a negative balance too, so the message about the minimum doesn't quote an amount below
  // zero.
  if (readyBdt <= 0) {
    return { en: "Nothing is ready to withdraw yet.", bn: "এখনো তোলার মতো টাকা নেই।" };
  }
  if (readyBdt < minPayoutBdt) {
    const [least, ready] = [minPayoutBdt, readyBdt].map(formatTaka);
    return {
      en: `You can withdraw from ${least}. You have ${ready} ready.`,
      bn: `কমপক্ষে ${least} হলে তোলা যায়। এখন আছে ${ready}।`,
    };
  }
  // Only bKash needs a number; a missing one counts as invalid.
  return method === "bkash" && !isBdMobile(bkash ?? "")
    ? {
        en: "Add your bKash number (01XXXXXXXXX) first.",
        bn: "আগে আপনার বিকাশ নম্বর দিন (01XXXXXXXXX)।",
      }
    : "";
}

/** Such as "01711-***-001", which its owner still recognizes. */
export function maskPhone(phone = ""): string {
  // Drops the country code, so 8801711000001 and 01711-000001 both become 01711-***-001.
  const digits = digitsOf(phone).replace(/^88/, "");
  // With fewer than 8 digits, the first five and the last three would overlap.
  return digits.length < 8 ? "***" : `${digits.slice(0, 5)}-***-${digits.slice(-3)}`;
}
