import { readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { asRecord, asText, isRecord } from "../../lib/records";
import { type PicksOrder, toPicksOrder } from "./picks-order";

const KEY = "zemora_last_order";

/** The history state for the next page, which can then show the order at once. */
export const lastOrderState = (order: PicksOrder) => ({
  orderId: order.id,
  orderNumber: order.orderNumber,
  order,
});

/** Stores the last placed order in this tab. */
export const storeLastOrder = (order: PicksOrder): boolean =>
  writeJson(sessionStore, KEY, lastOrderState(order));

/** Reads the order from another page's history state, if there is one. */
export function readOrderState(state: unknown): PicksOrder | null {
  const { order } = asRecord(state);
  return isRecord(order) ? toPicksOrder(asText(order.id), order) : null;
}

export function readLastOrder(orderNumber: string): PicksOrder | null {
  const kept = asRecord(readJson(sessionStore, KEY));
  return kept.orderNumber === orderNumber ? readOrderState(kept) : null;
}
