import { localStore, readJson, writeJson } from "../../../lib/browser-storage";
import { asList, asRecord, asText } from "../../../lib/records";
import { type DailyItem, isAvailable } from "../../../picks/daily-item";
import { type PicksOrderLine, toPicksLine } from "../picks-order";

const KEY = "zemora_daily_cart";

const MAX_DAILY_CART_QTY = 5;

/** The maximum number of ids in one database query. */
const MOST_ITEMS = 30;

type DailyCartLine = { dailyItemId: string; quantity: number };

export type DailyCart = { items: DailyCartLine[]; updatedAt: string };

const toQuantity = (stored: unknown): number =>
  Math.min(MAX_DAILY_CART_QTY, Math.max(1, Math.floor(Number(stored)) || 1));

/** Reads the older pages' cart, which this browser may still have. */
export function readDailyCart(): DailyCart {
  const { items, updatedAt } = asRecord(readJson(localStore, KEY));
  return {
    items: asList(items)
      .map(asRecord)
      .filter(({ dailyItemId }) => typeof dailyItemId === "string")
      .map(({ dailyItemId, quantity }) => ({
        dailyItemId: asText(dailyItemId),
        quantity: toQuantity(quantity),
      })),
    updatedAt: asText(updatedAt),
  };
}

export function clearDailyCart(): void {
  writeJson(localStore, KEY, { items: [], updatedAt: new Date().toISOString() });
  window.dispatchEvent(new Event("daily-cart-updated"));
}

/** Returns the ids of the cart's items, without duplicates. */
export const itemIdsOf = ({ items }: DailyCart): string[] =>
  [...new Set(items.map(({ dailyItemId }) => dailyItemId))].slice(0, MOST_ITEMS);

/** Items without a price can't be ordered. */
export const canBeOrdered = (item: DailyItem): boolean => isAvailable(item) && item.totalBDT > 0;

/** Returns the cart's lines that are still available. */
export const priceDailyCart = (
  { items }: DailyCart,
  itemOf: (id: string) => DailyItem | null | undefined,
): PicksOrderLine[] =>
  items.flatMap(({ dailyItemId, quantity }) => {
    const item = itemOf(dailyItemId);
    return item && canBeOrdered(item) ? [toPicksLine(item, quantity)] : [];
  });
