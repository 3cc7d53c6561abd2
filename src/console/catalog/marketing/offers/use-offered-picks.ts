import { useMemo, useState } from "react";
import { isAvailable } from "../../../../picks/daily-item";
import { useLivePicks } from "../../../../picks/live-picks";
import type { LiveState } from "../../../../platform/live";
import { useEffectiveYenRate, useMasterPricing } from "../../../../pricing/stored-pricing";
import { type OfferedPick, offerPriceBdt } from "./offer";

export type OfferedPicks = LiveState & {
  rows: OfferedPick[];
  /** Selected items that have a price at the moment. */
  featured: OfferedPick[];
  toggle: (id: string) => void;
};

/** Available items from Japan at today's prices. */
export function useOfferedPicks(): OfferedPicks {
  const { rows: items, ...state } = useLivePicks();
  const { pricing, ready: hasPricing } = useMasterPricing();
  const { rate, ready: hasRate } = useEffectiveYenRate();
  // An item without a price stays selected, and returns when it has one again.
  const [ticked, setTicked] = useState<ReadonlySet<string>>(new Set());
  const rows = useMemo(
    () =>
      items
        .filter(isAvailable)
        .map((item) => ({ item, priceBdt: offerPriceBdt(pricing, item, rate) })),
    [items, pricing, rate],
  );
  const toggle = (id: string) => {
    const next = new Set(ticked);
    if (!next.delete(id)) next.add(id);
    setTicked(next);
  };
  const featured = rows.filter(({ item, priceBdt }) => priceBdt !== null && ticked.has(item.id));
  // Wait for today's exchange rate: a price in a sent letter can't be corrected.
  const loading = state.loading || !hasPricing || !hasRate;
  return { ...state, loading, rows, featured, toggle };
}
