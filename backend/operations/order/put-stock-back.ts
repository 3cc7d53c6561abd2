/*
 * Adds the return of an order's reserved stock to the caller's batch, and does nothing for other
 * kinds of orders, a missing item id or a product that no longer exists.
 */
import type { Order } from "../../../src/order/order";
import { restoreStockPatch } from "../../../src/order/restore-stock";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";

/** Puts the stock reserved by an unpaid order back on sale. */
export function putStockBack(
  batch: Batch,
  { kind, itemId, variantId, quantity }: Order,
  now: number,
): void {
  const path = `v4SellerProducts/${itemId}`;
  const product = kind === "shop" && itemId ? batch.get(path) : null;
  if (!product) return;
  batch.update(path, {
    ...restoreStockPatch(product, { variantId, quantity }),
    updatedAt: new Time(now),
  });
}
