import { PRICING_CATEGORIES, pricingCategoryLabel } from "../pricing/categories";
import {
  AFFILIATE_SHOP_DEPARTMENTS,
  BID_RATE_KEY,
  effectiveRatePct,
  SHOP_OTHER_RATE_KEY,
} from "./rates";

export type RateRow = {
  /** A rate key. */
  key: string;
  label: string;
  pct: number;
  /** Staff have set none for it. */
  isDefault: boolean;
};

/** The percentages in force, in the order in which they are shown. */
export function buildRateRows(config: { categoryRates: Record<string, number> }) {
  const row = (key: string, label: string): RateRow => ({
    key,
    label,
    pct: effectiveRatePct(key, config),
    isDefault: !Object.hasOwn(config.categoryRates, key),
  });
  return {
    shop: [
      ...AFFILIATE_SHOP_DEPARTMENTS.map((name) => row(`shop:${name}`, name)),
      row(SHOP_OTHER_RATE_KEY, "Everything else"),
    ],
    japan: PRICING_CATEGORIES.map((key) => row(`jp:${key}`, pricingCategoryLabel(key))),
    bid: row(BID_RATE_KEY, "Zem Bid — Yahoo! Auctions & Mercari wins"),
  };
}

/** What earns the same, together; the first percentage that was met comes first. */
export function groupRowsByPct(rows: readonly RateRow[]): { pct: number; labels: string[] }[] {
  const groups = new Map<number, string[]>();
  for (const { pct, label } of rows) groups.set(pct, [...(groups.get(pct) ?? []), label]);
  return Array.from(groups, ([pct, labels]) => ({ pct, labels }));
}
