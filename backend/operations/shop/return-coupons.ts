import { asNumber, asText, asTexts } from "../../../src/lib/records";
import type { Store, StoredChange } from "../../store";
import { ORDERS, orderPath } from "../order/stored-orders";

/**
 * Makes a coupon available again once all orders of its checkout are cancelled. It is then
 * removed from these orders, so that this happens only once.
 */
export function returnCoupons({ data }: StoredChange, store: Store): void {
  const value = asText(data.checkoutGroupId);
  if (data.status !== "cancelled" || asTexts(data.couponIds).length === 0 || !value) return;
  const orders = store.find({
    collection: ORDERS,
    where: [{ field: "checkoutGroupId", op: "==", value }],
  });
  if (orders.some((order) => order.data.status !== "cancelled")) return;
  store.write((batch) => {
    for (const id of new Set(orders.flatMap((order) => asTexts(order.data.couponIds)))) {
      const path = `v4Coupons/${id}`;
      const usedCount = asNumber(batch.get(path)?.usedCount);
      if (usedCount > 0) batch.update(path, { usedCount: usedCount - 1 });
    }
    for (const { id } of orders) batch.update(orderPath(id), { couponIds: [] });
  });
}
