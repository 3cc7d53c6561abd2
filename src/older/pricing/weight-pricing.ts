/**
 * OLDER. Prices an item by its share of a traveller's luggage bag. Only the older quotation
 * builder, the older configuration page and their stored document `config/weightPricing` use
 * this.
 */
import { roundHalfUp } from "../../lib/money";
import { asRecord } from "../../lib/records";

/** Amounts are in Yen. */
export type WeightPricingConfig = {
  bagWeightKg: number;
  /** Only used by the older configuration page, to calculate `fullBagValue`. */
  perKgRate: number;
  fullBagValue: number;
  bagVolumeCm3: number;
  minPrice: number;
  /** The limits of one bag: the weight, and the sum of length, width and height. */
  maxWeightKg: number;
  maxTotalDimCm: number;
};

export const DEFAULT_WEIGHT_PRICING: WeightPricingConfig = {
  bagWeightKg: 23,
  perKgRate: 1900,
  fullBagValue: 43700,
  bagVolumeCm3: 45000,
  minPrice: 1000,
  maxWeightKg: 23,
  maxTotalDimCm: 158,
};

export const isWeightPricingConfig = (document: unknown): boolean =>
  Number.isFinite(asRecord(document).fullBagValue);

/** Combines the stored numbers with the built-in ones. */
export function mergeWeightPricing(document: unknown): WeightPricingConfig {
  const stored = asRecord(document);
  const merged = Object.entries(DEFAULT_WEIGHT_PRICING).map(([field, standard]) => [
    field,
    Number.isFinite(stored[field]) ? stored[field] : standard,
  ]);
  return Object.fromEntries(merged) as WeightPricingConfig;
}

/** Ignores a document without the value of a full bag. */
export const readWeightPricing = (document: unknown): WeightPricingConfig =>
  isWeightPricingConfig(document) ? mergeWeightPricing(document) : DEFAULT_WEIGHT_PRICING;

/**
 * Calculates the value of a full bag from its weight and rate, unless another value was entered.
 */
export function withFullBagValue(
  config: WeightPricingConfig,
  changes: Partial<Pick<WeightPricingConfig, "bagWeightKg" | "perKgRate">>,
): WeightPricingConfig {
  const next = { ...config, ...changes };
  const follows = config.fullBagValue === config.bagWeightKg * config.perKgRate;
  return follows ? { ...next, fullBagValue: next.bagWeightKg * next.perKgRate } : next;
}

export type ParcelSize = {
  actualKg: number;
  lengthCm: number;
  widthCm: number;
  heightCm: number;
};

export type BagShare = {
  actualKg: number;
  itemVolumeCm3: number;
  volumeShare: number;
  weightShare: number;
  winningShare: "volume" | "weight";
  share: number;
  fullBagValue: number;
  /** In Yen. Set even when the item isn't allowed. */
  price: number;
  allowed: boolean;
  warning: string | null;
};

export function bagSharePrice(
  { actualKg, lengthCm, widthCm, heightCm }: ParcelSize,
  config: WeightPricingConfig = DEFAULT_WEIGHT_PRICING,
): BagShare {
  const { bagWeightKg, bagVolumeCm3, fullBagValue, minPrice, maxWeightKg, maxTotalDimCm } = config;
  const itemVolumeCm3 = lengthCm * widthCm * heightCm;
  const volumeShare = bagVolumeCm3 > 0 ? itemVolumeCm3 / bagVolumeCm3 : 0;
  const weightShare = bagWeightKg > 0 ? actualKg / bagWeightKg : 0;
  const share = Math.max(volumeShare, weightShare);
  const price = Math.max(minPrice, roundHalfUp(share * fullBagValue));

  let warning: string | null = null;
  if (actualKg > maxWeightKg)
    warning = `⚠️ Over ${maxWeightKg}kg — exceeds one bag's weight limit. Request a manual quote.`;
  else if (lengthCm + widthCm + heightCm > maxTotalDimCm)
    warning = `⚠️ Too large — exceeds standard luggage size (max ${maxTotalDimCm}cm total). Request a manual quote.`;

  return {
    actualKg,
    itemVolumeCm3,
    volumeShare,
    weightShare,
    winningShare: volumeShare >= weightShare ? "volume" : "weight",
    share,
    fullBagValue,
    price: roundHalfUp(price / 100) * 100,
    allowed: warning === null,
    warning,
  };
}
