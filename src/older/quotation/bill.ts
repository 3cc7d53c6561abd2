/**
 * OLDER. Calculates the paid and due amounts of a quotation. This folder belongs to the older
 * quotation builder, which stores its records in `quotations`.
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
  /** The transaction's reference. */
  ref: text(60),
  /** The time of the payment, not of its entry. */
  atMs: number(),
  /** Printed on the receipt. */
  note: text(200),
  /** The colleague who entered it. */
  by: text(60),
});

/** A payment for a quotation. */
export type QuotationPayment = ReadBy<typeof PAYMENT>;

/** Reads the stored payments, earliest first. */
export const normalizeQuotationPayments = (stored: unknown): QuotationPayment[] =>
  list(PAYMENT)(stored)
    .filter(({ id, amountBDT }) => id && amountBDT > 0)
    .sort((a, b) => a.atMs - b.atMs);

/** Amounts are in whole Taka. */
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

/** An advance payment: a percentage of the whole total, or an amount in Taka. */
export type Advance = { pct: number } | { amountBDT: number };

/** In whole Taka, at most the due amount. */
export function advanceAmountFor({ totalBDT, dueBDT }: QuotationBill, advance: Advance): number {
  if ("amountBDT" in advance) return Math.min(dueBDT, wholeTaka(advance.amountBDT));
  const pct = Math.min(100, Math.max(0, advance.pct || 0));
  return Math.min(dueBDT, roundUpTo((totalBDT * pct) / 100, 1));
}

/** Returns the reason why an amount isn't a valid payment; null when it is. */
export function validatePaymentAmount(amount: number, { dueBDT }: QuotationBill): string | null {
  if (!(amount > 0)) return "Enter the amount received.";
  if (!Number.isInteger(amount)) return "Use whole taka.";
  if (amount <= dueBDT + 0.5) return null;
  return dueBDT === 0
    ? "This quotation is already fully paid."
    : `That is more than what is due (Tk ${formatNumber(dueBDT)}).`;
}

/** Returns the fields to store together with the payments. */
export function quotationPaymentFields(grandTotal: number, payments: readonly QuotationPayment[]) {
  const { paidBDT, dueBDT, status } = computeQuotationBill(grandTotal, payments);
  return {
    paidBDT,
    dueBDT,
    paymentStatus: status,
    lastPaymentAtMs: payments.length > 0 ? Math.max(...payments.map(({ atMs }) => atMs)) : null,
  };
}
