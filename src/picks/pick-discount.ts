import { roundHalfUp, roundTo } from "../lib/money";
import { asRecord } from "../lib/records";

export const MAX_PERCENT = 50;

/** The service's own discount on an item from Japan. */
export type PickDiscount = {
  type: "pct" | "bdt";
  /** Percent of the price, or Taka off each piece. */
  value: number;
  /** Null for one without an end. */
  endsAtMs: number | null;
};

/** A stored or typed discount; null when it makes no sense. */
export function normalizePickDiscount(stored: unknown): PickDiscount | null {
  const { type, value, endsAtMs } = asRecord(stored);
  const amount = Number(value);
  if ((type !== "pct" && type !== "bdt") || !Number.isFinite(amount) || amount <= 0) return null;
  if (type === "pct" && amount > MAX_PERCENT) return null;
  return {
    type,
    value: type === "pct" ? roundTo(amount, 1) : roundHalfUp(amount),
    endsAtMs: Number(endsAtMs) || null,
  };
}

/** What it takes off a price for some pieces: half of the price at most. */
export function pickDiscountBdt(
  discount: PickDiscount | null,
  regularBdt: number,
  quantity: number,
  now: number,
): number {
  if (!discount || (discount.endsAtMs !== null && discount.endsAtMs <= now)) return 0;
  const { type, value } = discount;
  const off = type === "pct" ? roundHalfUp((regularBdt * value) / 100) : value * quantity;
  return Math.min(Math.floor(regularBdt / 2), off);
}
