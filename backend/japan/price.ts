/*
 * Tells what a good costs at a given time: the price from `changePrice` if there is one, else the
 * good's own, else 0.
 */
import { MINUTE_MS } from "../../src/lib/time";
import type { Good } from "./goods/good";

const PRICE_HOLDS_MS = 10 * MINUTE_MS;

/** What sellers ask since they have changed their mind. */
const changedPrices = new WeakMap<Good, number>();

export function priceAt(good: Good, now: number): number {
  const priceJpy = changedPrices.get(good) ?? good.priceJpy ?? 0;
  if (typeof priceJpy === "number") return priceJpy;
  const [first, second] = priceJpy;
  // Pairs alternate: minutes 0 to 9 give the first price, 10 to 19 the second.
  return Math.floor(now / PRICE_HOLDS_MS) % 2 === 0 ? first : second;
}

export const changePrice = (good: Good, priceJpy: number): void => {
  changedPrices.set(good, priceJpy);
};
