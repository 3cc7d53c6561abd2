import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";

/**
 * Restores the normal price of all products in an ended promotion, unless another promotion now
 * includes them.
 */
export function restorePromotionPrices({ id, path }: StoredChange, store: Store): void {
  if (store.get(path)?.cancelled !== true) return;
  const held = store.find({
    collection: "v4SellerProducts",
    where: [{ field: "sale.promotionId", op: "==", value: id }],
  });
  if (held.length === 0) return;
  const updatedAt = new Time(Date.now());
  store.write((batch) => {
    for (const product of held) batch.update(product.path, { sale: null, updatedAt });
  });
}
