import { asText } from "../../../src/lib/records";
import type { Order } from "../../../src/order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { isToBuy } from "../../../src/proxy/buy-row";
import { findItem } from "../../japan/pages";
import { isSameItem } from "../../japan/shops";
import type { Filter } from "../../platform/query";
import type { Store } from "../../store";
import { storedOrder } from "../order/stored-orders";

/** The links of a second-hand item. Empty for new items, which shops have more than once. */
export function secondHandLinks(link: string, now: number): string[] {
  const item = link ? findItem(link, now) : null;
  return item?.good.used ? [...new Set([link, item.url])] : [];
}

/** Orders of the item with these links that haven't ended. */
function ordersOf(store: Store, links: readonly string[], where: Filter): Order[] {
  const isIts = (url: string) => links.some((link) => isSameItem(link, url));
  return store
    .find({ collection: "v4ProxyRequests", where: [where] })
    .filter(({ data }) => isIts(asText(data.productUrl)))
    .flatMap(({ data }) => storedOrder(store, String(data.orderId ?? "")) ?? [])
    .filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
}

/** The customer's own order of this second-hand item, or null. */
export function findOwnOrder(
  store: Store,
  buyerId: string,
  link: string,
  now: number,
): Order | null {
  const links = buyerId ? secondHandLinks(link, now) : [];
  if (links.length === 0) return null;
  const where = { field: "buyerId", op: "==" as const, value: buyerId };
  return ordersOf(store, links, where)[0] ?? null;
}

/** All customers' orders of this second-hand item. */
export function findOrdersOfItem(store: Store, link: string, now: number): Order[] {
  const links = secondHandLinks(link, now);
  if (links.length === 0) return [];
  return ordersOf(store, links, { field: "productUrl", op: "in", value: links });
}

/**
 * Whether a customer has paid for it. The shop's page still shows the item until the team has
 * bought it.
 */
export const isPaidFor = (store: Store, link: string, now: number): boolean =>
  findOrdersOfItem(store, link, now).some(isToBuy);
