import { MINUTE_MS } from "../../src/lib/time";
import type { Good } from "./goods/good";

const PRICE_HOLDS_MS = 10 * MINUTE_MS;

export function priceAt({ priceJpy = 0 }: Good, now: number): number {
  if (typeof priceJpy === "number") return priceJpy;
  const [first, second] = priceJpy;
  return Math.floor(now / PRICE_HOLDS_MS) % 2 === 0 ? first : second;
}
