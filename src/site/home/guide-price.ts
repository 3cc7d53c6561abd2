import { PROXY_FEE_PCT } from "../../pricing/quick-estimate";

/** Taka for something from Japan with the service fee, before delivery. */
export const guidePriceBdt = (priceJpy: number, rate: number): number =>
  priceJpy * rate * (1 + PROXY_FEE_PCT / 100);
