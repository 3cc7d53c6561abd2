import { roundHalfUp } from "../lib/money";
import { CAMERA_BODY_CATEGORY, CONTACT_ONLY_CATEGORIES, VALUE_CATEGORIES } from "./categories";
import type { MasterPricingConfig } from "./master-pricing";
import { perKgRateFor, priceExtraBdtFor, unitDeliveryBdtFor } from "./proxy-delivery";

export type QuotedDelivery = {
  category: string;
  /** Price of one unit. */
  unitJpy: number;
  quantity: number;
  /** Taka for a Yen. */
  rate: number;
  /** What the customer was quoted for the way to Bangladesh. */
  quotedBdt: number;
};

export const isPricedByWeight = (category: string): boolean =>
  !VALUE_CATEGORIES.has(category) &&
  !CONTACT_ONLY_CATEGORIES.has(category) &&
  category !== CAMERA_BODY_CATEGORY;

/** Whoever orders several things pays a little less than the list says, whatever they weigh. */
function shareOfList(
  pricing: MasterPricingConfig,
  { category, unitJpy, quantity, rate, quotedBdt }: QuotedDelivery,
): number {
  const { multiDeliveryPct2to3, multiDeliveryPct4plus } = pricing.proxy;
  const listBdt = (unitDeliveryBdtFor(pricing, category, unitJpy, null, rate) ?? 0) * quantity;
  const mostOff = Math.max(multiDeliveryPct2to3, multiDeliveryPct4plus) / 100;
  const isSaving = quotedBdt < listBdt && quotedBdt >= listBdt * (1 - mostOff);
  return isSaving ? quotedBdt / listBdt : 1;
}

/**
 * What the delivery of a packed parcel costs by its weight. Where the weight has no part in the price,
 * it is never less than was quoted.
 */
export function weighedDeliveryBdt(
  pricing: MasterPricingConfig,
  quoted: QuotedDelivery,
  chargedKg: number,
): number {
  const { category, unitJpy, quantity, rate, quotedBdt } = quoted;
  const byWeight = chargedKg * perKgRateFor(pricing, category);
  if (!isPricedByWeight(category)) return Math.max(quotedBdt, roundHalfUp(byWeight));
  const leastBdt = pricing.proxy.minDeliveryBdt * quantity;
  const extraBdt = priceExtraBdtFor(pricing, category, unitJpy, rate) * quantity;
  return roundHalfUp((Math.max(leastBdt, byWeight) + extraBdt) * shareOfList(pricing, quoted));
}
