import { formatTaka } from "../lib/money";
import { digitsOf, isBdMobile } from "../lib/phone";
import { PAYOUT_METHODS, type PayoutMethod } from "./account";
import type { AffiliateConfig } from "./affiliate-config";

export type AffiliatePayout = {
  id: string;
  amountBdt: number;
  method: PayoutMethod;
  /** The number that it goes to. */
  bkash: string;
  trxId: string;
  /** Why it was not sent. */
  reason: string;
  status: "requested" | "paid" | "rejected";
  createdAtMs: number;
  doneAtMs: number;
};

/** Why nothing can be withdrawn now; empty when it can. */
export function withdrawBlockReason(
  readyBdt: number,
  method: string,
  bkash: string | undefined,
  { minPayoutBdt }: Pick<AffiliateConfig, "minPayoutBdt">,
): string {
  if (!PAYOUT_METHODS.some((known) => known === method)) return "Choose Zem Wallet or bKash.";
  if (readyBdt <= 0) return "Nothing is ready to withdraw yet.";
  if (readyBdt < minPayoutBdt) {
    return `You can withdraw from ${formatTaka(minPayoutBdt)}. You have ${formatTaka(readyBdt)} ready.`;
  }
  return method === "bkash" && !isBdMobile(bkash ?? "")
    ? "Add your bKash number (01XXXXXXXXX) first."
    : "";
}

/** "01711-***-001": enough to know one's own number again. */
export function maskPhone(phone = ""): string {
  const digits = digitsOf(phone).replace(/^88/, "");
  return digits.length < 8 ? "***" : `${digits.slice(0, 5)}-***-${digits.slice(-3)}`;
}
