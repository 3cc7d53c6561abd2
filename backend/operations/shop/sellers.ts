import { asNumber } from "../../../src/lib/records";
import { LISTED_STATUSES, type ProductStatus } from "../../../src/shop/shop-product";
import { isClosedAccount } from "../../access/visitor";
import { Time } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";

/** Whether a person may sell: staff have approved them, and their account isn't closed. */
export const maySell = ({ get }: Pick<Store, "get">, sellerId: string): boolean =>
  get(`v4Users/${sellerId}`)?.isSellerApproved !== false && !isClosedAccount(get, sellerId);

/** Updates the seller's store page, which says "Zemora verified". */
function updateStorePage(batch: Batch, sellerId: string, isSelling: boolean): void {
  const path = `v4SellerStores/${sellerId}`;
  const page = batch.get(path);
  if (!isSelling && page?.status === "published") {
    batch.update(path, { status: "draft", leftWithSeller: true });
  } else if (isSelling && page?.leftWithSeller) {
    batch.update(path, {
      leftWithSeller: false,
      ...(page.status === "draft" && { status: "published" }),
    });
  }
}

/**
 * Removes a seller's products and store page when they lose the right to sell, and restores both
 * when they regain it. Runs after changes to an account or profile.
 */
export function updateSellersGoods({ id, before, data }: StoredChange, store: Store): void {
  const isSame = (field: string) => before?.[field] === data[field];
  if (isSame("status") && isSame("isSellerApproved")) return;
  const isSelling = maySell(store, id);
  const products = store.find({
    collection: "v4SellerProducts",
    where: [{ field: "sellerId", op: "==", value: id }],
  });
  const updatedAt = new Time(Date.now());
  store.write((batch) => {
    updateStorePage(batch, id, isSelling);
    for (const { path, data: product } of products) {
      const isListed = LISTED_STATUSES.includes(product.status as ProductStatus);
      if (!isSelling && isListed) {
        batch.update(path, { status: "delisted", leftWithSeller: true, updatedAt });
      } else if (isSelling && product.leftWithSeller) {
        const status = asNumber(product.stock) > 0 ? "active" : "sold_out";
        batch.update(path, {
          leftWithSeller: false,
          ...(product.status === "delisted" && { status, updatedAt }),
        });
      }
    }
  });
}
