import { asList } from "../../../src/lib/records";
import { newestFirst } from "../../../src/lib/time";
import { type Order, toOrder } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { DELIVERED_ORDER_STATUSES, isAt, type OrderStatus } from "../../../src/order/status";
import type { Filter } from "../../platform/query";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { readOnce } from "../read-once";

export const ORDERS = "v4Orders";

export const orderPath = (id: string): string => `${ORDERS}/${id}`;

export function storedOrder({ get }: Pick<Store, "get">, id: string): Order | null {
  const data = id ? get(orderPath(id)) : null;
  return data && toOrder(id, data);
}

export const findOrders = ({ find }: Pick<Store, "find">, ...where: Filter[]): Order[] =>
  find({ collection: ORDERS, where }).map(({ id, data }) => toOrder(id, data));

const readOrder = readOnce(({ id, data }) => toOrder(id, data));

/** Every order, newest first. */
export const allOrders = ({ find }: Pick<Store, "find">): Order[] =>
  find({ collection: ORDERS }).map(readOrder).sort(newestFirst);

/** The orders that aren't finished or not yet paid to their sellers, newest first. */
export function openOrders({ find }: Pick<Store, "find">, now: number): Order[] {
  const filters: Filter[] = [
    { field: "openUntilMs", op: ">", value: now },
    { field: "isSellerDue", op: "==", value: true },
  ];
  const found = filters.flatMap((filter) => find({ collection: ORDERS, where: [filter] }));
  return [...new Map(found.map((stored) => [stored.id, readOrder(stored)])).values()].sort(
    newestFirst,
  );
}

/**
 * Orders that may have been paid together with this one: from the same checkout or payment
 * report.
 */
export function maybePaidWith(store: Pick<Store, "get" | "find">, order: Order): Order[] {
  const { checkoutGroupId: key, paymentCheck } = order;
  const together = key ? findOrders(store, { field: "checkoutGroupId", op: "==", value: key }) : [];
  const reported = (paymentCheck?.orderIds ?? []).flatMap((id) => storedOrder(store, id) ?? []);
  return [...new Map([...together, ...reported].map((other) => [other.id, other])).values()];
}

/** True when this change marks the parcel as delivered. */
export const hasArrived = ({ id, before, data }: StoredChange): boolean =>
  isAt(DELIVERED_ORDER_STATUSES, toOrder(id, data)) &&
  !(before && isAt(DELIVERED_ORDER_STATUSES, toOrder(id, before)));

/** Updates an order, and stores its due sum for readers that don't calculate it. */
export function updateOrder(batch: Batch, id: string, changes: Plain): void {
  const path = orderPath(id);
  batch.update(path, changes);
  const { dueBdt } = orderMoney(toOrder(id, batch.get(path) ?? {}));
  batch.update(path, { dueBdt });
}

type Move = {
  by: string;
  /** The name of the staff member. */
  byName?: string;
  note?: string;
  now: number;
  changes?: Plain;
};

/** Changes an order's status and records who did it, together with other `changes`. */
export function moveOrder(
  batch: Batch,
  order: Pick<Order, "id" | "status">,
  newStatus: OrderStatus,
  { by, byName = "", note = "", now, changes }: Move,
): void {
  const at = new Time(now);
  const who = { actorRole: by, ...(byName && { byName }) };
  const step = { previousStatus: order.status, newStatus, at, ...who, note };
  const history = asList(batch.get(orderPath(order.id))?.fulfillmentHistory);
  updateOrder(batch, order.id, {
    ...changes,
    status: newStatus,
    fulfillmentHistory: [...history, step],
    updatedAt: at,
  });
}
