import { documentOf, list, number, record, text, time } from "../lib/record-table";

export const PRICE_WATCH = "priceWatch";

/** A page in a Japanese shop whose price staff watch, `priceWatch/{id}`. */
const PRICE_WATCH_ITEM = record({
  url: text(),
  title: text(),
  imageUrl: text(),
  /** The displayed name of the shop. */
  marketplace: text(),
  /** 0 when unknown. */
  priceJpy: number(0),
  /** Null when unknown. */
  available: (stored) => (typeof stored === "boolean" ? stored : null),
  /** Staff are notified below this price; 0 for none. */
  targetJpy: number(0),
  note: text(),
  checkedAt: time,
  /** All prices so far, oldest first. */
  history: list(record({ priceJpy: number(0), at: time })),
  /** Why the last check failed; empty when it succeeded. */
  lastError: text(),
});

export const toPriceWatchItem = documentOf(PRICE_WATCH_ITEM);

export type PriceWatchItem = ReturnType<typeof toPriceWatchItem>;

/** The price change since the first check; 0 when it didn't change or is unknown. */
export function changeSinceFirst({ priceJpy, history }: PriceWatchItem): number {
  const firstJpy = history[0]?.priceJpy ?? 0;
  return priceJpy > 0 && firstJpy > 0 ? priceJpy - firstJpy : 0;
}
