import { addDoc, collection, doc, serverTimestamp, updateDoc } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { PRODUCTS } from "./live-products";
import {
  LISTED_STATUSES,
  type ProductStatus,
  type ShopProduct,
  type ShopProductFields,
} from "./shop-product";
import { hasVariants } from "./variants";

async function create(
  sellerId: string,
  fields: ShopProductFields,
  status: ProductStatus,
): Promise<string> {
  const times = { createdAt: serverTimestamp(), updatedAt: serverTimestamp() };
  const { id } = await addDoc(collection(db, PRODUCTS), { sellerId, ...fields, status, ...times });
  return id;
}

/** Sends a new product for review; answers its id, or fails with the platform's error. */
export const createShopProduct = (sellerId: string, fields: ShopProductFields): Promise<string> =>
  create(sellerId, fields, "pending_review");

export const createShopProductDraft = (
  sellerId: string,
  fields: ShopProductFields,
): Promise<string> => create(sellerId, fields, "draft");

const update = (
  productId: string,
  changes: Partial<ShopProduct>,
  fallback: string,
): Promise<Result> =>
  attempt(
    () => updateDoc(doc(db, PRODUCTS, productId), { ...changes, updatedAt: serverTimestamp() }),
    {
      tag: "[v4 shop] changing a product failed:",
      fallback: (error) => (error as Error | null)?.message || fallback,
    },
  );

export const saveShopProductDraft = (
  productId: string,
  fields: ShopProductFields,
): Promise<Result> =>
  update(productId, { ...fields, status: "draft" }, "Could not save this draft.");

/** Sends an edited product for review; one that was on sale leaves the shop until it is approved. */
export const submitShopProduct = (productId: string, fields: ShopProductFields): Promise<Result> =>
  update(productId, { ...fields, status: "pending_review" }, "Could not save this product.");

export const resubmitShopProduct = (productId: string): Promise<Result> =>
  update(productId, { status: "pending_review" }, "Could not resubmit this product.");

export const approveShopProduct = (productId: string): Promise<Result> =>
  update(productId, { status: "active" }, "Could not approve this product.");

export const rejectShopProduct = (productId: string): Promise<Result> =>
  update(productId, { status: "delisted" }, "Could not reject this product.");

export const setShopProductStatus = (
  productId: string,
  { status, stock }: { status: ProductStatus; stock?: number },
): Promise<Result> =>
  update(
    productId,
    { status, ...(stock !== undefined && { stock }) },
    "Could not update this product.",
  );

/** A listed product that runs out is sold out, and is on sale again with new stock. */
export const updateShopProductStock = (
  product: Pick<ShopProduct, "id" | "status" | "variants">,
  change: { stock: number; variantStock?: Record<string, number>; lowStockThreshold?: number },
): Promise<Result> => {
  const { stock, variantStock, lowStockThreshold } = change;
  return update(
    product.id,
    {
      stock,
      ...(variantStock && hasVariants(product) && { variantStock }),
      ...(typeof lowStockThreshold === "number" && { lowStockThreshold }),
      ...(LISTED_STATUSES.includes(product.status) && {
        status: stock > 0 ? "active" : "sold_out",
      }),
    },
    "Could not update stock.",
  );
};
