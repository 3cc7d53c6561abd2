/*
 * Turns the rate settings into labelled rows for display, each with the percentage in force, and
 * can then gather rows that share a percentage.
 */
import { groupBy } from "../lib/group-by";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../pricing/categories";
import {
  AFFILIATE_SHOP_DEPARTMENTS,
  BID_RATE_KEY,
  effectiveRatePct,
  SHOP_OTHER_RATE_KEY,
} from "./rates";

export type RateRow = {
  /** The rate key. */
  key: string;
  label: string;
  pct: number;
  /** Staff haven't changed the rate. */
  isDefault: boolean;
};

/** The current rates, in display order. */
export function buildRateRows(config: { categoryRates: Record<string, number> }) {
  // A row counts as default only while the settings have no entry for its key. An entry of 0, or
  // one equal to the built-in rate, still counts as changed.
  const row = (key: string, label: string): RateRow => ({
    key,
    label,
    pct: effectiveRatePct(key, config),
    isDefault: !Object.hasOwn(config.categoryRates, key),
  });
  // The "shop:" and "jp:" prefixes must match what defaultRatePct parses, or a row would show the
  // fallback of 4.
  return {
    shop: [
      ...AFFILIATE_SHOP_DEPARTMENTS.map((name) => row(`shop:${name}`, name)),
      row(SHOP_OTHER_RATE_KEY, "Everything else"),
    ],
    japan: PRICING_CATEGORIES.map((key) => row(`jp:${key}`, pricingCategoryLabel(key))),
    bid: row(BID_RATE_KEY, "Zem Bid — Yahoo! Auctions & Mercari wins"),
  };
}

/** Groups rows by rate, and keeps their sequence. */
export const groupRowsByPct = (rows: readonly RateRow[]): { pct: number; labels: string[] }[] =>
  Array.from(
    groupBy(rows, ({ pct }) => pct),
    ([pct, own]) => ({ pct, labels: own.map(({ label }) => label) }),
  );
