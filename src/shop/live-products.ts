import {
  collection,
  type DocumentSnapshot,
  doc,
  type FirestoreError,
  getDoc,
  limit,
  orderBy,
  query,
  where,
} from "firebase/firestore";
import { Refused } from "../lib/result";
import { newestFirst, oldestFirst } from "../lib/time";
import { documentsById } from "../platform/documents-by-id";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { useLiveDocuments } from "../platform/live-documents";
import {
  isPurchasable,
  LISTED_STATUSES,
  NOT_ON_SALE,
  type ShopProduct,
  toShopProduct,
  unavailableReason,
} from "./shop-product";

export const PRODUCTS = "v4SellerProducts";

export const readProduct = (document: DocumentSnapshot): ShopProduct =>
  toShopProduct(document.id, document.data() ?? {});

const listed = where("status", "in", LISTED_STATUSES);

/** Up to `count` of the newest products in stock. */
export function useNewestV4ShopProducts(count: number): LiveList<ShopProduct> {
  const { rows, ...state } = useLiveQuery(
    query(
      collection(db, PRODUCTS),
      where("status", "==", "active"),
      orderBy("createdAt", "desc"),
      // Reads more than needed, because some may be out of stock.
      limit(2 * count),
    ),
    readProduct,
    { tag: "[v4 shop] useNewestV4ShopProducts failed:" },
  );
  return { rows: rows.filter(isPurchasable).slice(0, count), ...state };
}

/** The newest products on sale, also those that are out of stock. */
export const useNewestListedV4ShopProducts = (count: number): LiveList<ShopProduct> =>
  useLiveQuery(
    query(collection(db, PRODUCTS), listed, orderBy("createdAt", "desc"), limit(count)),
    readProduct,
    { tag: "[v4 shop] useNewestListedV4ShopProducts failed:" },
  );

/** A seller's products on sale, newest first. */
export const useActiveV4ShopProductsBySeller = (
  sellerId: string | null | undefined,
): LiveList<ShopProduct> =>
  useLiveQuery(
    sellerId && query(collection(db, PRODUCTS), where("sellerId", "==", sellerId), listed),
    readProduct,
    { tag: "[v4 shop] useActiveV4ShopProductsBySeller failed:", sort: newestFirst },
  );

/** All of a seller's products in any status, newest first. */
export const useSellerV4ShopProducts = (
  sellerId: string | null | undefined,
): LiveList<ShopProduct> =>
  useLiveQuery(
    sellerId && query(collection(db, PRODUCTS), where("sellerId", "==", sellerId)),
    readProduct,
    { tag: "[v4 shop] useSellerV4ShopProducts failed:", sort: newestFirst },
  );

/** Products waiting for review, oldest first. */
export const useAdminPendingV4ShopProducts = (listening = true): LiveList<ShopProduct> =>
  useLiveQuery(
    listening && query(collection(db, PRODUCTS), where("status", "==", "pending_review")),
    readProduct,
    { tag: "[v4 shop] useAdminPendingV4ShopProducts failed:", sort: oldestFirst },
  );

/** Buyers can't read a product that isn't on sale, so for them it doesn't exist. */
const orNone = (product: LiveDocument<ShopProduct>): LiveDocument<ShopProduct> => ({
  ...product,
  failed: false,
});

export const useV4ShopProduct = (productId: string | null | undefined): LiveDocument<ShopProduct> =>
  orNone(
    useLiveDocument(documentRefOrNull(PRODUCTS, productId), readProduct, {
      tag: "[v4 shop] useV4ShopProduct failed:",
    }),
  );

export function useLiveShopProducts(
  ids: readonly string[],
  tag: string,
): (id: string) => LiveDocument<ShopProduct> {
  const productOf = useLiveDocuments(PRODUCTS, ids, readProduct, { tag });
  return (id) => orNone(productOf(id));
}

/** Titles and photos of products that other records refer to, such as orders. */
export const useShopProductsById = documentsById(PRODUCTS, readProduct);

/** Reads the current product; throws when it can't be bought. */
export async function getAvailableShopProduct(productId: string): Promise<ShopProduct> {
  const document = await getDoc(doc(db, PRODUCTS, productId)).catch((error: FirestoreError) => {
    // Buyers can't read a product that isn't on sale.
    throw error.code === "permission-denied" ? new Refused(NOT_ON_SALE) : error;
  });
  if (!document.exists())
    throw new Refused({ en: "This product no longer exists.", bn: "পণ্যটি আর শপে নেই।" });
  const product = readProduct(document);
  const reason = unavailableReason(product);
  if (reason) throw new Refused(reason);
  return product;
}
