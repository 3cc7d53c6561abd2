/**
 * OLDER. What has been paid of a quotation and what is due. Like all of this folder it serves the older
 * quotation builder alone, which keeps its records in `quotations`.
 */

import { roundHalfUp, roundUpTo } from "../../lib/money";
import { formatNumber, sumOf } from "../../lib/numbers";
import { anyNumber, list, number, oneOf, type ReadBy, record, text } from "../../lib/record-table";

export const QUOTATION_PAYMENT_METHODS = {
  bkash: "bKash",
  nagad: "Nagad",
  bank: "Bank transfer",
  cash: "Cash",
  card: "Card",
  other: "Other",
} as const;

export type QuotationPaymentMethod = keyof typeof QUOTATION_PAYMENT_METHODS;

const PAYMENT = record({
  id: (stored) => String(stored ?? ""),
  amountBDT: (stored) => roundHalfUp(anyNumber(stored)),
  method: oneOf("other", "bkash", "nagad", "bank", "cash", "card"),
  /** Of the transaction. */
  ref: text(60),
  /** When it was paid, not when it was written down. */
  atMs: number(),
  /** Printed on its receipt. */
  note: text(200),
  /** The colleague who has written it down. */
  by: text(60),
});

/** Money that has come for a quotation. */
export type QuotationPayment = ReadBy<typeof PAYMENT>;

/** The payments as they are stored, the earliest first. */
export const normalizeQuotationPayments = (stored: unknown): QuotationPayment[] =>
  list(PAYMENT)(stored)
    .filter(({ id, amountBDT }) => id && amountBDT > 0)
    .sort((a, b) => a.atMs - b.atMs);

/** Whole Taka. */
export type QuotationBill = {
  totalBDT: number;
  paidBDT: number;
  dueBDT: number;
  status: "unpaid" | "partial" | "paid";
  /** From 0 to 100. */
  pctPaid: number;
};

const wholeTaka = (amount: number): number =>
  Number.isFinite(amount) ? Math.max(0, roundHalfUp(amount)) : 0;

export function computeQuotationBill(
  grandTotal: number,
  payments: readonly Pick<QuotationPayment, "amountBDT">[],
): QuotationBill {
  const totalBDT = wholeTaka(grandTotal);
  const paidBDT = sumOf(payments, ({ amountBDT }) => wholeTaka(amountBDT));
  const dueBDT = Math.max(0, totalBDT - paidBDT);
  const share = totalBDT > 0 ? roundHalfUp((paidBDT / totalBDT) * 100) : 100;
  return {
    totalBDT,
    paidBDT,
    dueBDT,
    status: paidBDT === 0 ? "unpaid" : dueBDT > 0 ? "partial" : "paid",
    pctPaid: paidBDT === 0 ? 0 : Math.min(100, share),
  };
}

export function billStatusLabel({ status, pctPaid }: QuotationBill): string {
  if (status === "paid") return "Paid in full";
  return status === "partial" ? `Partly paid (${pctPaid}%)` : "Awaiting payment";
}

/** What an advance is: so many percent of the whole total, or so many Taka. */
export type Advance = { pct: number } | { amountBDT: number };

/** Whole Taka, never more than is due. */
export function advanceAmountFor({ totalBDT, dueBDT }: QuotationBill, advance: Advance): number {
  if ("amountBDT" in advance) return Math.min(dueBDT, wholeTaka(advance.amountBDT));
  const pct = Math.min(100, Math.max(0, advance.pct || 0));
  return Math.min(dueBDT, roundUpTo((totalBDT * pct) / 100, 1));
}

/** What keeps an amount from being a payment of this bill; null when nothing does. */
export function validatePaymentAmount(amount: number, { dueBDT }: QuotationBill): string | null {
  if (!(amount > 0)) return "Enter the amount received.";
  if (!Number.isInteger(amount)) return "Use whole taka.";
  if (amount <= dueBDT + 0.5) return null;
  return dueBDT === 0
    ? "This quotation is already fully paid."
    : `That is more than what is due (Tk ${formatNumber(dueBDT)}).`;
}

/** What is stored beside the payments. */
export function quotationPaymentFields(grandTotal: number, payments: readonly QuotationPayment[]) {
  const { paidBDT, dueBDT, status } = computeQuotationBill(grandTotal, payments);
  return {
    paidBDT,
    dueBDT,
    paymentStatus: status,
    lastPaymentAtMs: payments.length > 0 ? Math.max(...payments.map(({ atMs }) => atMs)) : null,
  };
}
