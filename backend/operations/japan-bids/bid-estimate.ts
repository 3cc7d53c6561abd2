import type { BidRequest } from "../../../src/japan-bids/bid-request";
import { estimateBid } from "../../../src/pricing/bid-pricing";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";

export type BidPrices = { pricing: MasterPricingConfig; rate: number };

type Priced = Pick<BidRequest, "maxBidJpy" | "category" | "winnerPaysShipping">;

/**
 * The full price of a lot at a given maximum, and the deposit for it, as the request stores them.
 */
export function estimateFields(
  { pricing, rate }: BidPrices,
  { maxBidJpy, category, winnerPaysShipping }: Priced,
) {
  const priced = estimateBid(pricing, maxBidJpy, category, rate, winnerPaysShipping);
  if (!priced) throw new Error(`¥${maxBidJpy} can't be priced at a rate of ${rate}.`);
  const { line, totalBdt, deliveryKnown, jpShippingJpy, depositBdt } = priced;
  const { itemBdt, feeBdt, feePct, deliveryBdt } = line;
  return {
    maxBidJpy,
    estimate: { totalBdt, itemBdt, feeBdt, feePct, deliveryBdt, deliveryKnown, jpShippingJpy },
    depositBdt,
  };
}
