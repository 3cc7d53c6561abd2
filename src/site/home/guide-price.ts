import { PROXY_FEE_PCT } from "../../pricing/quick-estimate";

/** The price in Taka with the service fee, without delivery. */
export const guidePriceBdt = (priceJpy: number, rate: number): number =>
  priceJpy * rate * (1 + PROXY_FEE_PCT / 100);
