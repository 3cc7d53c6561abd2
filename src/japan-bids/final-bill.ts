import { estimateBid } from "../pricing/bid-pricing";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { BidRequest } from "./bid-request";
import type { BidEvent } from "./operations";

type Win = Omit<Extract<BidEvent, { action: "won" }>, "action">;

export type FinalBill = {
  itemBdt: number;
  feeBdt: number;
  feePct: number;
  /** Null when staff have to find it out. */
  deliveryBdt: number | null;
  /** Doesn't include the delivery while that is unknown. */
  totalBdt: number;
  /** The deposit, deducted from the total. */
  creditedBdt: number;
  dueBdt: number;
};

/**
 * The final price of a won lot, at the request's exchange rate; null when it can't be calculated.
 */
export function finalBill(
  pricing: MasterPricingConfig,
  request: Pick<BidRequest, "category" | "rate" | "depositBdt" | "depositPaid">,
  { wonPriceJpy, jpShippingJpy, deliveryBdt: agreedBdt }: Win,
): FinalBill | null {
  const { category, rate, depositBdt, depositPaid } = request;
  const hasShipping = jpShippingJpy > 0;
  const estimate = estimateBid(pricing, wonPriceJpy, category, rate, hasShipping, jpShippingJpy);
  if (!estimate) return null;
  const { itemBdt, feeBdt, feePct, deliveryBdt: listedBdt } = estimate.line;
  const deliveryBdt = agreedBdt ?? listedBdt;
  const totalBdt = itemBdt + feeBdt + (deliveryBdt ?? 0);
  const creditedBdt = depositPaid ? depositBdt : 0;
  const dueBdt = Math.max(0, totalBdt - creditedBdt);
  return { itemBdt, feeBdt, feePct, deliveryBdt, totalBdt, creditedBdt, dueBdt };
}
