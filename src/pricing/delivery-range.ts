/*
 * Turns the pricing settings into a short text in English and Bengali about one category's
 * delivery price. Special groups return early; the rest show the price of a unit that costs 0 Yen
 * as their lower end.
 */
import { formatTakaRounded } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import {
  CAMERA_BODY_CATEGORY,
  CONTACT_ONLY_CATEGORIES,
  VALUE_CATEGORIES,
  WEIGH_CATEGORIES,
} from "./categories";
import type { MasterPricingConfig } from "./master-pricing";
import { perKgRateFor, unitDeliveryBdtFor } from "./proxy-delivery";

/** Returns the range of delivery prices from Japan for a category, for price lists. */
export function deliveryRange(pricing: MasterPricingConfig, category: string): Sentence {
  const { cameraTiers, valueTiers } = pricing.proxy;
  if (CONTACT_ONLY_CATEGORIES.has(category)) return { en: "Priced for you", bn: "আলাদা করে জানাই" };
  if (WEIGH_CATEGORIES.has(category)) {
    const perKg = formatTakaRounded(perKgRateFor(pricing, category));
    return { en: `${perKg} per kg`, bn: `প্রতি কেজি ${perKg}` };
  }
  const tiers = category === CAMERA_BODY_CATEGORY ? cameraTiers : valueTiers;
  if (category === CAMERA_BODY_CATEGORY || VALUE_CATEGORIES.has(category)) {
    // Relies on tiers sorted by price, as the first and last stand for the ends: 2500 and 4500
    // Taka for the default camera tiers. An empty list gives 0 for both.
    const ends = [tiers[0], tiers.at(-1)].map((tier) => formatTakaRounded(tier?.bdt ?? 0));
    const range = ends.join(" – ");
    return { en: `${range} (by price)`, bn: `${range} (দাম অনুযায়ী)` };
  }
  const least = formatTakaRounded(unitDeliveryBdtFor(pricing, category, 0) ?? 0);
  return { en: `from ${least}`, bn: `${least} থেকে` };
}
