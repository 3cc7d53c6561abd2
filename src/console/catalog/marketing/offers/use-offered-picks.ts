import { useMemo, useState } from "react";
import { isAvailable } from "../../../../picks/daily-item";
import { useLivePicks } from "../../../../picks/live-picks";
import type { LiveState } from "../../../../platform/live";
import { useEffectiveYenRate, useMasterPricing } from "../../../../pricing/stored-pricing";
import { type OfferedPick, offerPriceBdt } from "./offer";

export type OfferedPicks = LiveState & {
  rows: OfferedPick[];
  /** Those that are ticked and have a price at this moment. */
  featured: OfferedPick[];
  toggle: (id: string) => void;
};

/** What can be had from Japan now, at today's prices. */
export function useOfferedPicks(): OfferedPicks {
  const { rows: items, ...state } = useLivePicks();
  const { pricing, ready: hasPricing } = useMasterPricing();
  const { rate, ready: hasRate } = useEffectiveYenRate();
  // One that loses its price stays ticked, and is back with the price.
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
  // A letter can't take back a price that was worked out before the day's rate had come.
  const loading = state.loading || !hasPricing || !hasRate;
  return { ...state, loading, rows, featured, toggle };
}
