import { roundHalfUp } from "../lib/money";
import { CAMERA_BODY_CATEGORY, CONTACT_ONLY_CATEGORIES, VALUE_CATEGORIES } from "./categories";
import type { MasterPricingConfig } from "./master-pricing";
import { perKgRateFor, priceExtraBdtFor, unitDeliveryBdtFor } from "./proxy-delivery";

export type QuotedDelivery = {
  category: string;
  /** The price of one unit. */
  unitJpy: number;
  quantity: number;
  /** The exchange rate in Taka per Yen. */
  rate: number;
  /** The quoted price of the delivery to Bangladesh. */
  quotedBdt: number;
};

export const isPricedByWeight = (category: string): boolean =>
  !VALUE_CATEGORIES.has(category) &&
  !CONTACT_ONLY_CATEGORIES.has(category) &&
  category !== CAMERA_BODY_CATEGORY;

/**
 * Returns the customer's share of the list price. It is below 1 when several items were ordered
 * together, and also applies after weighing.
 */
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
 * Returns the delivery price of a packed parcel by weight. For categories that aren't priced by
 * weight, it is at least the quoted price.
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
