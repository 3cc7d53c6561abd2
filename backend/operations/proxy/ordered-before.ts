import type { Order } from "../../../src/order/order";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { findItem } from "../../pretend-japan/find-item";
import type { Store } from "../../store";
import { storedOrder } from "../order/stored-orders";

/** The order by which a customer has a second-hand thing already, of which there is only one. */
export function orderedBefore(
  store: Store,
  buyerId: string,
  link: string,
  now: number,
): Order | null {
  const item = buyerId && link ? findItem(link, now) : null;
  if (!item?.good.used) return null;
  const where = [{ field: "buyerId", op: "==" as const, value: buyerId }];
  const orders = store
    .find({ collection: "v4ProxyRequests", where })
    .filter(({ data }) => findItem(String(data.productUrl ?? ""), now)?.url === item.url)
    .flatMap(({ data }) => storedOrder(store, String(data.orderId ?? "")) ?? []);
  return orders.find((order) => !isAt(ENDED_ORDER_STATUSES, order)) ?? null;
}
