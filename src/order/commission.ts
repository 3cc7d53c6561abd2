import { roundHalfUp, roundTo } from "../lib/money";
import { commissionFor, commissionRateFor } from "../pricing/seller-commission";

/** Zemora's commission on a sale, as stored on the order. */
export type Commission = {
  zemoraFeeBdt: number;
  /** With two decimals: 8.6 for a rate of 0.086. */
  sellerFeeRatePct: number;
  commissionWaived?: true;
};

/** `approvedAt` starts the period in which a new seller pays no commission. */
export function commissionOn(
  amountBdt: number,
  category: string,
  approvedAt: number | null | undefined,
  now: number,
): Commission {
  const { rate, waived } = commissionFor(commissionRateFor(category), approvedAt, now);
  return {
    zemoraFeeBdt: roundHalfUp(amountBdt * rate),
    sellerFeeRatePct: roundTo(rate * 100, 2),
    ...(waived && { commissionWaived: true }),
  };
}
