import { roundHalfUp } from "../lib/money";

/** The standard service fee, used in texts and by the quick estimate. */
export const PROXY_FEE_PCT = 10;

export const fxRateLabel = (rate: number): string => `100 JPY ≈ ${(rate * 100).toFixed(2)} BDT`;

/** An example, shown where the live rate isn't available. */
export const DEFAULT_FX_LABEL = fxRateLabel(0.82);

/** Parses a positive whole number of Yen; null for any other text. */
export function parseWholeYen(text: string): number | null {
  const yen = text.trim() === "" ? Number.NaN : Number(text);
  return Number.isInteger(yen) && yen > 0 ? yen : null;
}

/** Returns a price rounded to ৳10; null when it can't be calculated. */
export const yenToTakaRounded = (yen: number | null | undefined, rate: number): number | null =>
  yen && rate > 0 ? roundHalfUp((yen * rate) / 10) * 10 : null;

export type QuickEstimate = { productCostBdt: number; feeBdt: number; subtotalBdt: number };

/** Estimates the price of an item with the service fee, without delivery. */
export function quickProxyEstimate(yen: number, rate = 0.83): QuickEstimate | null {
  if (!(yen > 0 && rate > 0 && Number.isFinite(yen * rate))) return null;
  const productCostBdt = roundHalfUp(yen * rate);
  const feeBdt = roundHalfUp((productCostBdt * PROXY_FEE_PCT) / 100);
  return { productCostBdt, feeBdt, subtotalBdt: productCostBdt + feeBdt };
}
