import { estimateBid } from "../pricing/bid-pricing";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { BidRequest } from "./bid-request";
import type { StaffBidStep } from "./operations";

type Win = Omit<Extract<StaffBidStep, { action: "won" }>, "id" | "note" | "action">;

export type FinalBill = {
  itemBdt: number;
  feeBdt: number;
  feePct: number;
  /** Null when staff have to say it. */
  deliveryBdt: number | null;
  /** Without the delivery when that is not known. */
  totalBdt: number;
  /** The deposit, taken off the total. */
  creditedBdt: number;
  dueBdt: number;
};

/** What a won lot costs its customer, at the rate of the request; null when that can't be priced. */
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
