import { asList } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { openUntilMs } from "../../../src/order/open-until";
import { toOrder } from "../../../src/order/order";
import { type OrderPayout, sellerDueBdt, settlementsOf } from "../../../src/order/seller-money";
import type { Store, StoredChange } from "../../store";
import { ORDERS, orderPath } from "./stored-orders";

/** The payouts of an order, without the other orders that they settled. */
const payoutsOf = ({ find }: Store, id: string): OrderPayout[] =>
  find({
    collection: "v4Payouts",
    where: [{ field: "orderIds", op: "array-contains", value: id }],
  }).map(({ data: { orderIds, orderBdt, createdAt } }) => {
    const amountBdt = asList(orderBdt)[asList(orderIds).indexOf(id)];
    return {
      orderIds: [id],
      createdAt: toMillis(createdAt),
      ...(typeof amountBdt === "number" && { orderBdt: [amountBdt] }),
    };
  });

/**
 * Stores until when an order belongs to the open ones, which staff pages read, and whether its
 * seller's next payout includes it.
 */
export function updateOpenUntil({ id }: Pick<StoredChange, "id">, store: Store): void {
  const data = store.get(orderPath(id));
  if (!data) return;
  const order = toOrder(id, data);
  const found = {
    openUntilMs: openUntilMs(order),
    isSellerDue: sellerDueBdt(order, settlementsOf(payoutsOf(store, id))) !== 0,
  };
  const { openUntilMs: until, isSellerDue = false } = data;
  if (until === found.openUntilMs && isSellerDue === found.isSellerDue) return;
  store.write((batch) => batch.update(orderPath(id), found));
}

/** A payout may finish its orders, and an undone one opens them again. */
export function updateOrdersOfPayout({ data }: Pick<StoredChange, "data">, store: Store): void {
  for (const id of asList(data.orderIds)) updateOpenUntil({ id: String(id) }, store);
}

export function backfillOpenUntil(store: Store): void {
  for (const order of store.find({ collection: ORDERS })) updateOpenUntil(order, store);
}
