import { useCallback } from "react";
import { useEffectiveYenRate, useMasterPricing } from "../pricing/stored-pricing";
import type { DailyItem } from "./daily-item";
import { pickBuyInfo } from "./pick-buy";

/**
 * Returns a function that replaces an item's stored price with today's. The stored one is from
 * the day on which staff saved the item, when rate and discount may have been different.
 */
export function usePriceToday() {
  const { pricing, ready: isPricingReady } = useMasterPricing();
  const { rate, ready: isRateReady } = useEffectiveYenRate();
  const withPriceToday = useCallback(
    (pick: DailyItem): DailyItem => {
      const totalBDT = pickBuyInfo(pricing, pick, rate).offer?.priceBdt ?? 0;
      return totalBDT === pick.totalBDT ? pick : { ...pick, totalBDT };
    },
    [pricing, rate],
  );
  return { withPriceToday, ready: isPricingReady && isRateReady };
}
