import { roundHalfUp } from "../lib/money";

/** The service fee that texts speak of and that the quick estimate takes. */
export const PROXY_FEE_PCT = 10;

export const fxRateLabel = (rate: number): string => `100 JPY ≈ ${(rate * 100).toFixed(2)} BDT`;

/** An example, shown where no live rate is. */
export const DEFAULT_FX_LABEL = fxRateLabel(0.82);

/** A whole number of Yen above 0; null for any other text. */
export function parseWholeYen(text: string): number | null {
  const yen = text.trim() === "" ? Number.NaN : Number(text);
  return Number.isInteger(yen) && yen > 0 ? yen : null;
}

/** A price as people say it, to the nearest ৳10; null when it can't be told. */
export const yenToTakaRounded = (yen: number | null | undefined, rate: number): number | null =>
  yen && rate > 0 ? roundHalfUp((yen * rate) / 10) * 10 : null;

export type QuickEstimate = { productCostBdt: number; feeBdt: number; subtotalBdt: number };

/** Item and fee without delivery, for a first idea of the price. */
export function quickProxyEstimate(yen: number, rate = 0.83): QuickEstimate | null {
  if (!(yen > 0 && rate > 0 && Number.isFinite(yen * rate))) return null;
  const productCostBdt = roundHalfUp(yen * rate);
  const feeBdt = roundHalfUp((productCostBdt * PROXY_FEE_PCT) / 100);
  return { productCostBdt, feeBdt, subtotalBdt: productCostBdt + feeBdt };
}
