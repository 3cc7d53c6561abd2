import { roundHalfUp, roundTo } from "../lib/money";
import { asRecord } from "../lib/records";

export const MAX_PERCENT = 50;

/** Zemora's own discount on an item from Japan. */
export type PickDiscount = {
  type: "pct" | "bdt";
  /** A percentage of the price, or Taka per piece. */
  value: number;
  /** Null when it doesn't end. */
  endsAtMs: number | null;
};

/** Reads a stored or typed discount; null when it is invalid. */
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

/** The discount on a price for a quantity; at most half of the price. */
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
