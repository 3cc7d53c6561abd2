/*
 * Stores the pending edits product by product and collects the outcome. Each edit is validated
 * first, so an invalid one becomes a failure without a write.
 */
import { type Bilingual, inBoth, type Sentence } from "../../lib/sentence";
import { updateShopProductStock } from "../../shop/change-products";
import type { ShopProduct } from "../../shop/shop-product";
import { UNTITLED_PRODUCT } from "../product-list";
import { type StockEdit, validateStockEdit } from "./stock-edits";

/**
 * Each product ends up in one of the two lists. The page uses the ids in `saved` to drop the edits
 * that are done.
 */
export type SavedStock = { saved: string[]; failures: Bilingual[] };

/** Saves the products one by one, so that an error doesn't affect the others. */
export async function saveStockEdits(
  changed: readonly { product: ShopProduct; edit: StockEdit }[],
): Promise<SavedStock> {
  const result: SavedStock = { saved: [], failures: [] };
  for (const { product, edit } of changed) {
    const checked = validateStockEdit(product, edit);
    const reason = checked.ok ? await save(product, edit, checked) : checked.reason;
    if (reason === null) result.saved.push(product.id);
    else
      result.failures.push(
        inBoth((say) => `${say(product.title || UNTITLED_PRODUCT)}: ${say(reason)}`),
      );
  }
  return result;
}

/** Returns the error; null when the product was saved. */
async function save(
  { id }: ShopProduct,
  { stock, options = {}, seen }: StockEdit,
  checked: { stock: number; variantStock: Record<string, number>; lowStockThreshold: number },
): Promise<Sentence | null> {
  // Sends only the options that were typed. `checked.variantStock` also holds the untouched ones,
  // and writing those could overwrite newer counts.
  const typed = Object.entries(checked.variantStock).filter(([option]) => option in options);
  // `seen` goes along so that sales since typing can be taken off: 20 typed over 5, with one sold
  // since, is stored as 19.
  const answer = await updateShopProductStock(
    { id, ...seen },
    {
      ...(stock !== undefined && { stock: checked.stock }),
      variantStock: Object.fromEntries(typed),
      lowStockThreshold: checked.lowStockThreshold,
    },
  );
  return answer.ok ? null : answer.reason;
}
