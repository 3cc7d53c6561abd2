import { roundTo } from "../lib/money";
import { isRecord } from "../lib/records";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";

/** The document `config/fxRate`, which the back end renews from the market. Taka per Yen. */
export type FxRateConfig = {
  liveRate: number;
  effectiveRate: number;
  fetchedAt?: unknown;
  source?: string;
};

export type FxRate = {
  liveRate: number;
  /** What customers pay for one Yen. */
  effectiveRate: number;
  fetchedAt: unknown;
};

/** Taka per Yen that customers pay at a market rate; 0 when no price can be made from it. */
export function customerRateFor(
  marketRate: number,
  { fx: { manualLiveRate, marginPct, spreadBdt } }: Pick<MasterPricingConfig, "fx">,
): number {
  const base = manualLiveRate ?? marketRate;
  if (!Number.isFinite(base) || base <= 0) return 0;
  return roundTo(base * (1 + marginPct / 100) + spreadBdt, 4);
}

const FALLBACK_MARKET_RATE = 0.8;

const fallbackRate = (pricing: MasterPricingConfig): FxRate => ({
  liveRate: FALLBACK_MARKET_RATE,
  effectiveRate: customerRateFor(FALLBACK_MARKET_RATE, pricing),
  fetchedAt: null,
});

/** What stands until the stored rate has been read. */
export const DEFAULT_FX_RATE: FxRate = fallbackRate(MASTER_PRICING_DEFAULTS);

const isAboveZero = (value: unknown): value is number =>
  typeof value === "number" && Number.isFinite(value) && value > 0;

export const isValidFxRate = (stored: unknown): stored is FxRateConfig =>
  isRecord(stored) && isAboveZero(stored.liveRate) && isAboveZero(stored.effectiveRate);

/** What the market takes for a Yen by the stored document; null where nobody knows. */
export const storedMarketRate = (stored: unknown): number | null =>
  isValidFxRate(stored) ? stored.liveRate : null;

/** The rate from the stored document or, without a valid one, the fallback. */
export const readFxRate = (pricing: MasterPricingConfig, stored: unknown): FxRate =>
  isValidFxRate(stored)
    ? {
        liveRate: stored.liveRate,
        effectiveRate: customerRateFor(stored.liveRate, pricing),
        fetchedAt: stored.fetchedAt ?? null,
      }
    : fallbackRate(pricing);
