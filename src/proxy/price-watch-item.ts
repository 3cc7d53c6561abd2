import { documentOf, list, number, record, text, time } from "../lib/record-table";

export const PRICE_WATCH = "priceWatch";

/** A page of a Japanese shop whose price staff watch, `priceWatch/{id}`. */
const PRICE_WATCH_ITEM = record({
  url: text(),
  title: text(),
  imageUrl: text(),
  /** The shop, as customers know it. */
  marketplace: text(),
  /** 0 while it isn't known. */
  priceJpy: number(0),
  /** Null while nobody can tell. */
  available: (stored) => (typeof stored === "boolean" ? stored : null),
  /** Staff want to hear when it costs less; 0 for no such price. */
  targetJpy: number(0),
  note: text(),
  checkedAt: time,
  /** The prices so far, the first one first. */
  history: list(record({ priceJpy: number(0), at: time })),
  /** Why the last check has failed; empty when it went well. */
  lastError: text(),
});

export const toPriceWatchItem = documentOf(PRICE_WATCH_ITEM);

export type PriceWatchItem = ReturnType<typeof toPriceWatchItem>;

/** How the price has moved since it was first read; 0 when it has not, or when nobody can tell. */
export function changeSinceFirst({ priceJpy, history }: PriceWatchItem): number {
  const firstJpy = history[0]?.priceJpy ?? 0;
  return priceJpy > 0 && firstJpy > 0 ? priceJpy - firstJpy : 0;
}
