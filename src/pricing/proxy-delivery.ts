import { roundHalfUp, roundTo } from "../lib/money";
import { ownValue } from "../lib/records";
import {
  CAMERA_BODY_CATEGORY,
  CONTACT_ONLY_CATEGORIES,
  ELECTRONICS_CATEGORIES,
  VALUE_CATEGORIES,
  WEIGH_CATEGORIES,
} from "./categories";
import type { MasterPricingConfig, PriceTier } from "./master-pricing";

/** From weighing, or entered by staff. Numbers that aren't positive count as missing. */
export type ParcelInfo = {
  weightKg?: number | null;
  lengthCm?: number | null;
  widthCm?: number | null;
  heightCm?: number | null;
  /** A camera sold for parts. */
  junk?: boolean;
  withBox?: boolean;
};

/** "contact": staff set the price. "weigh": priced after weighing. */
export type DeliveryMode = "contact" | "weigh" | "instant";

/** The assumed weight by category, in kg; 1 for all others. */
const NOMINAL_WEIGHT_KG = new Map([
  ["accessories", 0.25],
  ["stationery", 0.25],
  ["cosmetics", 0.5],
  ["supplements", 0.5],
  ["fashion", 0.5],
  ["books", 0.5],
  ["shoes", 2],
  ["bags", 2],
  ["toys", 2],
  ["kitchenware", 2],
  ["baby_products", 2],
  ["pet_supplies", 2],
  ["sports_gear", 3],
]);

const aboveZero = (value: number | null | undefined): number =>
  typeof value === "number" && Number.isFinite(value) && value > 0 ? value : 0;

/** Returns the weight, or the volumetric weight of a light but large parcel. */
export function chargeableWeightKg(
  { proxy }: MasterPricingConfig,
  parcel?: ParcelInfo | null,
): number {
  if (!parcel) return 0;
  const volume =
    aboveZero(parcel.lengthCm) * aboveZero(parcel.widthCm) * aboveZero(parcel.heightCm);
  return roundTo(Math.max(aboveZero(parcel.weightKg), volume / proxy.volumetricDivisor), 2);
}

export const perKgRateFor = ({ proxy }: MasterPricingConfig, category: string): number =>
  ownValue(proxy.perKgBdt, category) ?? proxy.deliveryPerKgBdt;

const tierFor = (tiers: PriceTier[], unitJpy: number) =>
  tiers.find(({ maxJpy }) => unitJpy <= maxJpy);

export function deliveryModeFor(
  pricing: MasterPricingConfig,
  category: string,
  unitJpy: number,
  parcel?: ParcelInfo | null,
): DeliveryMode {
  const { cameraTiers, valueTiers } = pricing.proxy;
  if (
    CONTACT_ONLY_CATEGORIES.has(category) ||
    (category === CAMERA_BODY_CATEGORY && !tierFor(cameraTiers, unitJpy)) ||
    (VALUE_CATEGORIES.has(category) && !tierFor(valueTiers, unitJpy))
  )
    return "contact";
  if (WEIGH_CATEGORIES.has(category) && chargeableWeightKg(pricing, parcel) === 0) return "weigh";
  return "instant";
}

/**
 * Returns the delivery price of one unit by category; null when the item's price is above every
 * tier.
 */
export function baseDeliveryBdtFor(
  { proxy }: MasterPricingConfig,
  category: string,
  unitJpy: number,
  parcel?: ParcelInfo | null,
): number | null {
  const { cameraTiers, junkCameraBdt, junkCameraBoxBdt, valueTiers, weightBands } = proxy;
  if (WEIGH_CATEGORIES.has(category)) return 0;
  if (category === CAMERA_BODY_CATEGORY) {
    if (parcel?.junk) return parcel.withBox ? junkCameraBoxBdt : junkCameraBdt;
    return tierFor(cameraTiers, unitJpy)?.bdt ?? null;
  }
  if (VALUE_CATEGORIES.has(category)) return tierFor(valueTiers, unitJpy)?.bdt ?? null;
  const weight = NOMINAL_WEIGHT_KG.get(category) ?? 1;
  const band = weightBands.find(({ maxKg }) => weight <= maxKg) ?? weightBands.at(-1);
  return band?.bdt ?? null;
}

/**
 * Returns the surcharge for expensive items. Without a rate, only the surcharge for electronics.
 */
export function priceExtraBdtFor(
  { proxy }: MasterPricingConfig,
  category: string,
  unitJpy: number,
  rate: number,
): number {
  if (
    VALUE_CATEGORIES.has(category) ||
    category === CAMERA_BODY_CATEGORY ||
    WEIGH_CATEGORIES.has(category) ||
    CONTACT_ONLY_CATEGORIES.has(category)
  )
    return 0;
  const { priceStepJpy, priceExtraJpy, electronicsDeliveryExtraBdt } = proxy;
  const steps = priceStepJpy > 0 ? Math.floor(Math.max(0, unitJpy) / priceStepJpy) : 0;
  const byPrice = rate > 0 ? roundHalfUp(steps * priceExtraJpy * rate) : 0;
  return byPrice + (ELECTRONICS_CATEGORIES.has(category) ? electronicsDeliveryExtraBdt : 0);
}

/** Returns the delivery price of one unit; null when it can't be calculated. */
export function unitDeliveryBdtFor(
  pricing: MasterPricingConfig,
  category: string,
  unitJpy: number,
  parcel?: ParcelInfo | null,
  rate = 0,
): number | null {
  if (deliveryModeFor(pricing, category, unitJpy, parcel) !== "instant") return null;
  const base = baseDeliveryBdtFor(pricing, category, unitJpy, parcel);
  if (base === null) return null;
  const byWeight = roundHalfUp(
    chargeableWeightKg(pricing, parcel) * perKgRateFor(pricing, category),
  );
  return (
    Math.max(pricing.proxy.minDeliveryBdt, base, byWeight) +
    priceExtraBdtFor(pricing, category, unitJpy, rate)
  );
}
