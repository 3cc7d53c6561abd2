import { useEffectiveYenRate, useMasterPricing } from "../pricing/stored-pricing";
import type { DailyItem } from "./daily-item";
import { type PickBuyInfo, pickBuyInfo } from "./pick-buy";

/** The current price and availability of a listed item. */
export function usePickBuyInfo(pick: DailyItem): PickBuyInfo {
  const { pricing } = useMasterPricing();
  const { rate } = useEffectiveYenRate();
  return pickBuyInfo(pricing, pick, rate);
}
