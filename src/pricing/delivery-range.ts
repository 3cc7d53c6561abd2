import { formatTakaRounded } from "../lib/money";
import {
  CAMERA_BODY_CATEGORY,
  CONTACT_ONLY_CATEGORIES,
  VALUE_CATEGORIES,
  WEIGH_CATEGORIES,
} from "./categories";
import type { MasterPricingConfig } from "./master-pricing";
import { perKgRateFor, unitDeliveryBdtFor } from "./proxy-delivery";

/** What the way from Japan costs for a kind of item, as a price list says it. */
export function deliveryRange(pricing: MasterPricingConfig, category: string): string {
  const { cameraTiers, valueTiers } = pricing.proxy;
  if (CONTACT_ONLY_CATEGORIES.has(category)) return "Priced for you";
  if (WEIGH_CATEGORIES.has(category)) {
    return `${formatTakaRounded(perKgRateFor(pricing, category))} per kg`;
  }
  const tiers = category === CAMERA_BODY_CATEGORY ? cameraTiers : valueTiers;
  if (category === CAMERA_BODY_CATEGORY || VALUE_CATEGORIES.has(category)) {
    const ends = [tiers[0], tiers.at(-1)].map((tier) => formatTakaRounded(tier?.bdt ?? 0));
    return `${ends.join(" – ")} (by price)`;
  }
  return `from ${formatTakaRounded(unitDeliveryBdtFor(pricing, category, 0) ?? 0)}`;
}
