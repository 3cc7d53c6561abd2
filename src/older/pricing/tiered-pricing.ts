/**
 * OLDER. Fixed fees by category plus 10 % handling, from before staff could set prices. Only the
 * older pages and their stored document `config/pricingTiers` use this. New code must use
 * `../../pricing/proxy-pricing`.
 */
import { roundHalfUp } from "../../lib/money";
import { isRecord, ownValue } from "../../lib/records";
import { DEFAULT_FEE_CATEGORIES } from "../../pricing/categories";
import { DEFAULT_FX_RATE } from "../../pricing/customer-rate";

type Flags = { needsCustoms: boolean; isBig: boolean };

export type LegacyTierCategory = "watch" | "cosmetics";

/**
 * Watches and cosmetics have a list of fees that depends on the price of the item. Every other
 * category has one fixed fee.
 */
export type LegacyTierConfig = Record<LegacyTierCategory, Flags & { tiers: number[] }> & {
  categories: Record<string, Flags & { carrierBDT: number }>;
  handlingRatePct: number;
};

/**
 * Builds a category entry with both flags off. `flags` is spread last so that it can switch them
 * on.
 */
const carrier = (carrierBDT: number, flags: Partial<Flags> = {}) => ({
  carrierBDT,
  needsCustoms: false,
  isBig: false,
  ...flags,
});

const CUSTOMS = { needsCustoms: true };

/**
 * Fees are in Taka. The keys of `DEFAULT_FEE_CATEGORIES` are spread last, so a key that is also
 * listed above them would end up with 2500 and no flags.
 */
export const LEGACY_TIER_CONFIG: LegacyTierConfig = {
  watch: { tiers: [800, 1500, 2200, 3000], needsCustoms: false, isBig: false },
  cosmetics: { tiers: [500, 1000, 1500, 2200], needsCustoms: false, isBig: false },
  categories: {
    mobile: carrier(5500, CUSTOMS),
    camera_body: carrier(7000, CUSTOMS),
    camera_lens: carrier(4000),
    shoes: carrier(2500),
    toys: carrier(1800),
    drone: carrier(9000, { needsCustoms: true, isBig: true }),
    laptop: carrier(8000, CUSTOMS),
    default: carrier(2500),
    tablet: carrier(6000, CUSTOMS),
    fashion: carrier(1500),
    headphones: carrier(2500),
    gaming_console: carrier(6500, CUSTOMS),
    accessories: carrier(1200),
    bags: carrier(2000),
    kitchenware: carrier(2500),
    supplements: carrier(1800, CUSTOMS),
    stationery: carrier(1200),
    books: carrier(1800),
    sports_gear: carrier(2800),
    baby_products: carrier(2000),
    home_appliance: carrier(7000, { needsCustoms: true, isBig: true }),
    beauty_device: carrier(3500, CUSTOMS),
    figures_anime: carrier(1800),
    jewelry: carrier(2000, CUSTOMS),
    pet_supplies: carrier(2200),
    trading_cards: carrier(1200),
    luxury_bags: carrier(2500, CUSTOMS),
    junk_lot: carrier(4000, { isBig: true }),
    ...Object.fromEntries([...DEFAULT_FEE_CATEGORIES].map((key) => [key, carrier(2500)])),
  },
  handlingRatePct: 10,
};

/**
 * The first fee applies below the first price, and so on. The last fee applies from the last
 * price.
 */
const LEGACY_TIER_THRESHOLDS_JPY: Record<LegacyTierCategory, number[]> = {
  watch: [10000, 20000, 50000],
  cosmetics: [10000, 15000, 30000],
};

/**
 * Narrows the key, so that `config[key]` is known to have `tiers` instead of a fixed fee.
 */
export const isLegacyTierCategory = (key: string): key is LegacyTierCategory =>
  key === "watch" || key === "cosmetics";

/**
 * Picks the fee by the price in Yen, before any conversion to Taka. A watch for 10,000 Yen isn't
 * below the first threshold but is below 20,000, so it gets the second fee, 1500.
 */
function legacyTierFee(yen: number, key: LegacyTierCategory, tiers: number[]): number {
  const thresholds = LEGACY_TIER_THRESHOLDS_JPY[key];
  const tier = thresholds.findIndex((threshold) => yen < threshold);
  // From the last threshold on, `findIndex` returns -1, and `at(-1)` is the last fee: a watch for
  // 60,000 Yen gets 3000. Plain indexing with -1 would find nothing and give 0.
  return tiers.at(tier) ?? 0;
}

/**
 * Amounts are in Taka. `carrierBDT` is the configured fee without rounding. Delivery inside
 * Bangladesh isn't in `totalBDT`; `calculateShippingCost` adds it.
 */
export type TierPrice = Flags & {
  itemBDT: number;
  carrierBDT: number;
  handlingBDT: number;
  handlingRatePct: number;
  totalBDT: number;
};

/**
 * Adds the carrier fee and a percentage for handling to the converted price. For a mobile at
 * 10,000 Yen and a rate of 0.75, the item is 7,500, the carrier 5,500 and the handling 750,
 * together 13,750 Taka.
 */
export function legacyTieredPrice(
  yen: number,
  key: string,
  config: LegacyTierConfig = LEGACY_TIER_CONFIG,
  rate: number = DEFAULT_FX_RATE.effectiveRate,
): TierPrice {
  const itemBDT = roundHalfUp(yen * rate);
  // An unknown key gets the fee of `default`, and 2500 if the configuration has no such entry
  // either.
  const { carrierBDT, needsCustoms, isBig } = isLegacyTierCategory(key)
    ? { ...config[key], carrierBDT: legacyTierFee(yen, key, config[key].tiers) }
    : (ownValue(config.categories, key) ?? config.categories.default ?? carrier(2500));
  const { handlingRatePct } = config;
  // Handling is charged on the rounded item price alone, not on the carrier fee.
  const handlingBDT = roundHalfUp((itemBDT * handlingRatePct) / 100);
  return {
    itemBDT,
    carrierBDT,
    handlingBDT,
    handlingRatePct,
    totalBDT: itemBDT + carrierBDT + handlingBDT,
    needsCustoms,
    isBig,
  };
}

/**
 * Looks only at the outline: the three groups must be present and the rate must be a finite
 * number, so 0 passes but "10" doesn't. The fees inside are checked by `mergeTierConfig`, which
 * relies on this check having passed.
 */
export const isValidTierConfig = (document: unknown): document is LegacyTierConfig =>
  isRecord(document) &&
  Boolean(document.watch && document.cosmetics && document.categories) &&
  Number.isFinite(document.handlingRatePct);

/** Combines the stored fees with the built-in ones. Invalid entries keep the built-in fees. */
export function mergeTierConfig(document: LegacyTierConfig): LegacyTierConfig {
  const { watch, cosmetics, categories } = LEGACY_TIER_CONFIG;
  // Three thresholds need exactly four fees. A list of another length would shift the fees against
  // the prices.
  const hasFees = ({ tiers }: { tiers?: unknown }) =>
    Array.isArray(tiers) && tiers.length === 4 && tiers.every(Number.isFinite);
  // A stored entry replaces the built-in one as a whole, including its flags, so its fee must at
  // least be a number.
  const stored = Object.entries(document.categories).filter(([, entry]) =>
    Number.isFinite(entry?.carrierBDT),
  );
  // `document` comes first, so its handling rate and any further fields are kept, while the
  // checked groups replace its own.
  return {
    ...document,
    watch: hasFees(document.watch) ? document.watch : watch,
    cosmetics: hasFees(document.cosmetics) ? document.cosmetics : cosmetics,
    categories: { ...categories, ...Object.fromEntries(stored) },
  };
}

/** Reads only the fees, without the author and time of the last change. */
export function readTierConfig(document: unknown): LegacyTierConfig {
  if (!isValidTierConfig(document)) return LEGACY_TIER_CONFIG;
  const { watch, cosmetics, categories, handlingRatePct } = mergeTierConfig(document);
  return { watch, cosmetics, categories, handlingRatePct };
}
