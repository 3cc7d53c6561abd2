import { readJson, sessionStore, writeJson } from "../../lib/browser-storage";
import { asRecord, asText, isRecord } from "../../lib/records";
import { type PicksOrder, toPicksOrder } from "./picks-order";

const KEY = "zemora_last_order";

/** What a page hands to the next one, which shows the order without looking it up. */
export const rememberLastOrder = (order: PicksOrder) => ({
  orderId: order.id,
  orderNumber: order.orderNumber,
  order,
});

/** The tab remembers the order that was placed last. */
export const keepLastOrder = (order: PicksOrder): boolean =>
  writeJson(sessionStore, KEY, rememberLastOrder(order));

/** The order in what another page has handed over, if there is one. */
export function readHandOver(state: unknown): PicksOrder | null {
  const { order } = asRecord(state);
  return isRecord(order) ? toPicksOrder(asText(order.id), order) : null;
}

export function readLastOrder(orderNumber: string): PicksOrder | null {
  const kept = asRecord(readJson(sessionStore, KEY));
  return kept.orderNumber === orderNumber ? readHandOver(kept) : null;
}
