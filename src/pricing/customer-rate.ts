import { roundTo } from "../lib/money";
import { isRecord } from "../lib/records";
import { MASTER_PRICING_DEFAULTS, type MasterPricingConfig } from "./master-pricing";

/**
 * The document `config/fxRate`, which the back end updates from the market. Rates are in Taka per
 * Yen.
 */
export type FxRateConfig = {
  liveRate: number;
  effectiveRate: number;
  fetchedAt?: unknown;
  source?: string;
};

export type FxRate = {
  liveRate: number;
  /** The rate for customers. */
  effectiveRate: number;
  fetchedAt: unknown;
};

/**
 * Calculates the customers' rate from a market rate, in Taka per Yen; 0 when that isn't possible.
 */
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

/** Used until the stored rate has loaded. */
export const DEFAULT_FX_RATE: FxRate = fallbackRate(MASTER_PRICING_DEFAULTS);

const isAboveZero = (value: unknown): value is number =>
  typeof value === "number" && Number.isFinite(value) && value > 0;

export const isValidFxRate = (stored: unknown): stored is FxRateConfig =>
  isRecord(stored) && isAboveZero(stored.liveRate) && isAboveZero(stored.effectiveRate);

/** Returns the stored market rate; null when there is none. */
export const storedMarketRate = (stored: unknown): number | null =>
  isValidFxRate(stored) ? stored.liveRate : null;

/** Returns the stored rate, or the fallback when it isn't valid. */
export const readFxRate = (pricing: MasterPricingConfig, stored: unknown): FxRate =>
  isValidFxRate(stored)
    ? {
        liveRate: stored.liveRate,
        effectiveRate: customerRateFor(stored.liveRate, pricing),
        fetchedAt: stored.fetchedAt ?? null,
      }
    : fallbackRate(pricing);
