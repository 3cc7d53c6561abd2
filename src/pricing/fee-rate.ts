import { formatTakaRounded, roundHalfUp } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import { PRICING_CATEGORIES } from "./categories";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";
import { type PricedProxyLine, proxyFeePctFor } from "./proxy-pricing";

/** "10%", or "10%, at least ৳450" when a small price has a minimum fee. */
export function feeRate({
  itemBdt,
  feeBdt,
  feePct,
}: Pick<PricedProxyLine, "itemBdt" | "feeBdt" | "feePct">): Sentence {
  if (feeBdt <= roundHalfUp((itemBdt * feePct) / 100)) return `${feePct}%`;
  const least = formatTakaRounded(feeBdt);
  return { en: `${feePct}%, at least ${least}`, bn: `${feePct}%, কমপক্ষে ${least}` };
}

/** "6–15%": the lowest and highest service fee over all categories. */
export function feeRange(pricing: MasterPricingConfig): string {
  const rates = PRICING_CATEGORIES.flatMap((category) =>
    [0, pricing.proxy.highValueJpy + 1].flatMap((unitJpy) =>
      [false, true].map((isAuction) => proxyFeePctFor(pricing, category, unitJpy, isAuction)),
    ),
  );
  const ends = [Math.min(...rates), Math.max(...rates)];
  return `${[...new Set(ends)].join("–")}%`;
}

/** The fee range for texts. */
export const PROXY_FEE_RANGE = feeRange(MASTER_PRICING_DEFAULTS);
