import { asText } from "../../../src/lib/records";
import { type Order, toOrder } from "../../../src/order/order";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import { isToBuy } from "../../../src/proxy/buy-row";
import { findItem } from "../../japan/pages";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { isWithoutMoney } from "../order/schedules";
import { moveOrder, storedOrder } from "../order/stored-orders";
import { findOrdersOfItem, isPaidFor, secondHandLinks } from "./earlier-orders";

/** Skips customers who have already sent money: the team contacts them. */
function cancelOtherOrders(store: Store, { id }: Order, link: string, now: number): void {
  const waiting = findOrdersOfItem(store, link, now).filter(
    (other) => other.id !== id && isAt(UNPAID_ORDER_STATUSES, other) && isWithoutMoney(other),
  );
  for (const other of waiting) {
    const changes = { cancelReason: "japan_sold_out" };
    store.write((batch) => moveOrder(batch, other, "cancelled", { by: "system", now, changes }));
  }
}

/** Marks the item as sold in lists, or offers it again. */
function updateListings(store: Store, link: string, isSold: boolean, now: number): void {
  const [from, to] = isSold ? ["available", "sold"] : ["sold", "available"];
  const where = [{ field: "link", op: "in" as const, value: secondHandLinks(link, now) }];
  for (const { id, data } of store.find({ collection: "dailyItems", where })) {
    if ((data.status ?? "available") !== from) continue;
    const soldAt = isSold ? new Time(now) : null;
    store.write((batch) => batch.update(`dailyItems/${id}`, { status: to, soldAt }));
  }
}

/**
 * Second-hand items exist only once. When one is paid for, other customers' orders of it end and
 * nobody can order it any more. If the paid order ends while the shop still has the item, it is
 * offered again.
 */
export function updateSecondHandItem({ id, before }: StoredChange, store: Store): void {
  const order = storedOrder(store, id);
  const wasToBuy = before !== null && isToBuy(toOrder(id, before));
  if (!order || isToBuy(order) === wasToBuy || order.status === "processing") return;
  const now = Date.now();
  const link = asText(store.get(`v4ProxyRequests/${order.itemId || id}`)?.productUrl);
  if (secondHandLinks(link, now).length === 0) return;
  store.together(() => {
    if (!wasToBuy) cancelOtherOrders(store, order, link, now);
    const isGone =
      order.cancelReason === "japan_sold_out" ||
      findItem(link, now)?.isGone ||
      isPaidFor(store, link, now);
    if (!wasToBuy || !isGone) updateListings(store, link, !wasToBuy, now);
  });
}
