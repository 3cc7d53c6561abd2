/*
 * Puts into words how an item's delivery is priced. `deliveryHint` goes by category and price
 * alone, while `chargedWeight` goes by the typed weight and box. Limits and rates are read from
 * the pricing settings, so the texts follow them.
 */
import { formatTakaRounded } from "../../../lib/money";
import { formatNumber } from "../../../lib/numbers";
import {
  CAMERA_BODY_CATEGORY,
  CONTACT_ONLY_CATEGORIES,
  VALUE_CATEGORIES,
  WEIGH_CATEGORIES,
} from "../../../pricing/categories";
import type { MasterPricingConfig, PriceTier } from "../../../pricing/master-pricing";
import { chargeableWeightKg, perKgRateFor } from "../../../pricing/proxy-delivery";
import { type DailyItemForm, toPositiveNumber } from "./daily-item-form";

/**
 * Takes the last tier as the highest, so tiers must be in rising order. Without tiers the limit is
 * 0, and a price above 0 counts as over it.
 */
const limitOf = (tiers: PriceTier[]): number => tiers.at(-1)?.maxJpy ?? 0;

/** Explains how the delivery is priced, and what staff have to enter. */
export function deliveryHint(
  pricing: MasterPricingConfig,
  category: string,
  priceJpy: number,
): string {
  const { cameraTiers, valueTiers, junkCameraBdt, junkCameraBoxBdt } = pricing.proxy;
  // The first matching group wins, so a category that is in several sets gets the text of the
  // earliest check.
  if (CONTACT_ONLY_CATEGORIES.has(category)) {
    return "Phones, laptops, tablets: type the team delivery to show Buy now.";
  }
  if (category === CAMERA_BODY_CATEGORY) {
    return priceJpy > limitOf(cameraTiers)
      ? `Camera over ¥${formatNumber(limitOf(cameraTiers))}: type the team delivery to show Buy now.`
      : `Camera: by price, or Junk ${formatTakaRounded(junkCameraBdt)} / ${formatTakaRounded(junkCameraBoxBdt)} with box. A heavier parcel pays by kg.`;
  }
  if (VALUE_CATEGORIES.has(category)) {
    return priceJpy > limitOf(valueTiers)
      ? `Over ¥${formatNumber(limitOf(valueTiers))}: type the team delivery to show Buy now.`
      : "By item price. A heavier parcel pays by kg.";
  }
  if (WEIGH_CATEGORIES.has(category)) {
    return `By weight only: ৳${formatNumber(perKgRateFor(pricing, category))}/kg. Add the kg or box size to show Buy now.`;
  }
  return "Usual price for this category. If the kg or box size is bigger, it pays by kg.";
}

/** The weight used for pricing, and its source; null if unknown. */
export function chargedWeight(
  pricing: MasterPricingConfig,
  form: Pick<DailyItemForm, "weightKg" | "lengthCm" | "widthCm" | "heightCm">,
): { kg: number; source: string } | null {
  const packed = toPositiveNumber(form.weightKg);
  const box = {
    lengthCm: toPositiveNumber(form.lengthCm),
    widthCm: toPositiveNumber(form.widthCm),
    heightCm: toPositiveNumber(form.heightCm),
  };
  const kg = chargeableWeightKg(pricing, { ...box, weightKg: packed });
  if (kg === 0) return null;
  // A missing or invalid side is 0, and then there is no box size to explain: 40 cm alone with 2
  // kg packed gives 2 kg and an empty source.
  if (Object.values(box).includes(0)) return { kg, source: "" };
  // The box is weighed again without the packed weight to show its own share: 40 × 30 × 20 cm
  // gives "box size 4 kg" with the default pricing.
  const parts = [
    `box size ${chargeableWeightKg(pricing, box)} kg`,
    ...(packed ? [`packed ${packed} kg`] : []),
  ];
  return { kg, source: ` (${parts.join(", ")} — the bigger one counts)` };
}
