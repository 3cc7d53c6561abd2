import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";

/**
 * Each product of a promotion that was ended costs what it did before, unless another promotion has taken
 * it over.
 */
export function freeGoodsOfPromotion({ id, path }: StoredChange, store: Store): void {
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
