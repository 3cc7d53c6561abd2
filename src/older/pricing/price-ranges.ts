/**
 * OLDER. The traveller's earnings for carrying an item, in Yen. Only the older configuration page
 * and its stored document `config/travelerEarnings` use this.
 */
import { asRecord } from "../../lib/records";
import { PRICING_CATEGORIES, type PricingCategory } from "../../pricing/categories";

export type PriceRange = { min: number; max: number };
export type PriceRanges = Record<PricingCategory, PriceRange>;

/**
 * Applies to the categories that have no entry in OTHERS.
 */
const USUAL: PriceRange = { min: 1300, max: 1300 };

const OTHERS: Partial<PriceRanges> = {
  mobile: { min: 5300, max: 5300 },
  laptop: { min: 5600, max: 5600 },
  tablet: { min: 5300, max: 5300 },
  camera_body: { min: 4200, max: 4200 },
  camera_lens: { min: 2800, max: 8400 },
  watch: { min: 700, max: 14000 },
  headphones: { min: 1100, max: 2100 },
  gaming_console: { min: 7700, max: 7700 },
  trading_cards: { min: 800, max: 800 },
  luxury_bags: { min: 1800, max: 1800 },
};

/**
 * Copies each range, because the categories that share USUAL would otherwise hold one object, and
 * a change to one would show in the others.
 */
const rangesFrom = (rangeOf: (key: PricingCategory) => PriceRange): PriceRanges =>
  Object.fromEntries(PRICING_CATEGORIES.map((key) => [key, { ...rangeOf(key) }])) as PriceRanges;

export const CATEGORY_PRICE_RANGES = rangesFrom((key) => OTHERS[key] ?? USUAL);

/**
 * Returns both ends or null. A range of only min 1 gives null, and so does a min stored as the
 * text "1", since Number.isFinite does not convert.
 */
function storedRange(document: unknown, key: string): PriceRange | null {
  const { min, max } = asRecord(asRecord(document)[key]);
  return Number.isFinite(min) && Number.isFinite(max) ? ({ min, max } as PriceRange) : null;
}

/**
 * One usable range is enough, because the merge fills the rest from the defaults.
 */
export const isValidPriceRanges = (document: unknown): boolean =>
  PRICING_CATEGORIES.some((key) => storedRange(document, key));

/** Combines the stored ranges with the defaults. Unknown entries are dropped. */
export const mergeRanges =
  <Ranges extends Record<string, PriceRange>>(standard: Ranges) =>
  (document: unknown): Ranges =>
    Object.fromEntries(
      Object.entries(standard).map(([key, range]) => [key, storedRange(document, key) ?? range]),
    ) as Ranges;

/**
 * A stored watch range of 1 to 2 replaces 700 to 14000 here and leaves the other categories as
 * they are.
 */
export const mergePriceRanges = mergeRanges(CATEGORY_PRICE_RANGES);
