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

type FxRule = Pick<MasterPricingConfig["fx"], "marginPct" | "spreadBdt" | "manualLiveRate">;

let rule: FxRule = MASTER_PRICING_DEFAULTS.fx;

export function applyFxSettings(fx: FxRule): void {
  rule = { ...fx, marginPct: Number.isFinite(fx.marginPct) ? fx.marginPct : 0 };
}

/** Taka per Yen that customers pay at a market rate; 0 when no price can be made from it. */
export const customerRate = (marketRate: number): number => rateUnder(rule, marketRate);

export const customerRateFor = (
  marketRate: number,
  { fx }: Pick<MasterPricingConfig, "fx">,
): number => rateUnder(fx, marketRate);

function rateUnder({ manualLiveRate, marginPct, spreadBdt }: FxRule, marketRate: number): number {
  const base = manualLiveRate ?? marketRate;
  if (!Number.isFinite(base) || base <= 0) return 0;
  return roundTo(base * (1 + marginPct / 100) + spreadBdt, 4);
}

const FALLBACK_MARKET_RATE = 0.8;

const fallbackRate = (): FxRate => ({
  liveRate: FALLBACK_MARKET_RATE,
  effectiveRate: customerRate(FALLBACK_MARKET_RATE),
  fetchedAt: null,
});

/** What stands until the stored rate has been read. */
export const DEFAULT_FX_RATE: FxRate = fallbackRate();

const isAboveZero = (value: unknown): value is number =>
  typeof value === "number" && Number.isFinite(value) && value > 0;

export const isValidFxRate = (stored: unknown): stored is FxRateConfig =>
  isRecord(stored) && isAboveZero(stored.liveRate) && isAboveZero(stored.effectiveRate);

/** The rate under the present rule, from the stored document or, without a valid one, the fallback. */
export const readFxRate = (stored: unknown): FxRate =>
  isValidFxRate(stored)
    ? {
        liveRate: stored.liveRate,
        effectiveRate: customerRate(stored.liveRate),
        fetchedAt: stored.fetchedAt ?? null,
      }
    : fallbackRate();
