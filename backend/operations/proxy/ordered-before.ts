import type { Order } from "../../../src/order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { isToBuy } from "../../../src/proxy/buy-row";
import type { Filter } from "../../platform/query";
import { findItem } from "../../pretend-japan/find-item";
import type { Store } from "../../store";
import { storedOrder } from "../order/stored-orders";

/** The links of a second-hand thing, of which there is only one; none of anything else. */
export function linksOfOnlyOne(link: string, now: number): string[] {
  const item = link ? findItem(link, now) : null;
  return item?.good.used ? [...new Set([link, item.url])] : [];
}

/** Its orders, but for those that have ended. */
function ordersOf(store: Store, link: string, now: number, where: Filter): Order[] {
  const url = findItem(link, now)?.url;
  return store
    .find({ collection: "v4ProxyRequests", where: [where] })
    .filter(({ data }) => findItem(String(data.productUrl ?? ""), now)?.url === url)
    .flatMap(({ data }) => storedOrder(store, String(data.orderId ?? "")) ?? [])
    .filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
}

/** The order by which a customer has it already. */
export function orderedBefore(
  store: Store,
  buyerId: string,
  link: string,
  now: number,
): Order | null {
  if (!buyerId || linksOfOnlyOne(link, now).length === 0) return null;
  const where = { field: "buyerId", op: "==" as const, value: buyerId };
  return ordersOf(store, link, now, where)[0] ?? null;
}

/** All customers' orders of it. */
export function ordersOfSame(store: Store, link: string, now: number): Order[] {
  const links = linksOfOnlyOne(link, now);
  if (links.length === 0) return [];
  return ordersOf(store, link, now, { field: "productUrl", op: "in", value: links });
}

/** Somebody has paid for it. Its shop still shows it, until the team has bought it there. */
export const isPaidFor = (store: Store, link: string, now: number): boolean =>
  ordersOfSame(store, link, now).some(isToBuy);
