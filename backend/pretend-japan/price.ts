/*
 * Tells the price and stock of a good at a given time. A change made by a seller wins over the
 * good's own data, and otherwise the clock decides. Changes are kept per object, so callers must
 * pass the very object from GOODS, not a copy.
 */
import { HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import type { Good } from "./goods/good";

const PRICE_HOLDS_MS = 10 * MINUTE_MS;
const STOCK_HOLDS_MS = HOUR_MS;

/** Prices that sellers have changed since the start. */
const changedPrices = new WeakMap<Good, number>();

/** Whether an item is in stock, if that has changed since the start. */
const changedStock = new WeakMap<Good, boolean>();

export function priceAt(good: Good, now: number): number {
  // A good without a price gives 0.
  const priceJpy = changedPrices.get(good) ?? good.priceJpy ?? 0;
  if (typeof priceJpy === "number") return priceJpy;
  const [first, second] = priceJpy;
  // Within each hour (UTC), minutes 0 to 9 show the first price, 10 to 19 the second, and so on.
  return Math.floor(now / PRICE_HOLDS_MS) % 2 === 0 ? first : second;
}

export const changePrice = (good: Good, priceJpy: number): void => {
  // A single number also ends the alternation of two prices.
  changedPrices.set(good, priceJpy);
};

export function isGoneAt(good: Good, now: number): boolean {
  const isThere = changedStock.get(good);
  // False is a real entry here, so only undefined means unchanged.
  if (isThere !== undefined) return !isThere;
  // Sold out in odd hours: there at 6:30 UTC, gone at 7:30.
  return good.state === "sought"
    ? Math.floor(now / STOCK_HOLDS_MS) % 2 === 1
    : good.state === "sold";
}

export const changeStock = (good: Good, isThere: boolean): void => {
  changedStock.set(good, isThere);
};
