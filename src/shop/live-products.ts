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
import { asText, type UnknownRecord } from "../lib/records";
import { Refused } from "../lib/result";
import { newestFirst, oldestFirst } from "../lib/time";
import { documentsById } from "../platform/documents-by-id";
import { db } from "../platform/handles";
import {
  type LiveDocument,
  type LiveList,
  recordAt,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { useLiveDocuments } from "../platform/live-documents";
import { sharedLiveList } from "../platform/shared-live-list";
import { useShownDocument } from "../platform/shown-document";
import {
  isPurchasable,
  LISTED_STATUSES,
  OFF_THE_SHOP,
  type ShopProduct,
  toShopProduct,
  unavailableReason,
} from "./shop-product";

export const PRODUCTS = "v4SellerProducts";

export const readProduct = (document: DocumentSnapshot): ShopProduct =>
  toShopProduct(document.id, document.data() ?? {});

const readKeptProduct = (row: UnknownRecord): ShopProduct => toShopProduct(asText(row.id), row);

const listed = where("status", "in", LISTED_STATUSES);

/** Where the browser keeps what is on sale. */
export const GOODS_KEY = "zemora.goods";

/** Everything on sale, newest first. */
export const useActiveV4ShopProducts = sharedLiveList(
  query(collection(db, PRODUCTS), listed),
  readProduct,
  {
    tag: "[v4 shop] useActiveV4ShopProducts failed:",
    sort: newestFirst,
    kept: { key: GOODS_KEY, read: readKeptProduct },
  },
);

/** The newest products that can be bought, at most so many. */
export function useNewestV4ShopProducts(count: number, listening = true): LiveList<ShopProduct> {
  const { rows, ...state } = useLiveQuery(
    listening &&
      query(
        collection(db, PRODUCTS),
        where("status", "==", "active"),
        orderBy("createdAt", "desc"),
        // The stock of some may just have gone.
        limit(2 * count),
      ),
    readProduct,
    { tag: "[v4 shop] useNewestV4ShopProducts failed:" },
  );
  return { rows: rows.filter(isPurchasable).slice(0, count), ...state };
}

/** What one seller has on sale, newest first. */
export const useActiveV4ShopProductsBySeller = (
  sellerId: string | null | undefined,
): LiveList<ShopProduct> =>
  useLiveQuery(
    sellerId && query(collection(db, PRODUCTS), where("sellerId", "==", sellerId), listed),
    readProduct,
    { tag: "[v4 shop] useActiveV4ShopProductsBySeller failed:", sort: newestFirst },
  );

/** All of a seller's products, newest first. */
export const useSellerV4ShopProducts = (
  sellerId: string | null | undefined,
): LiveList<ShopProduct> =>
  useLiveQuery(
    sellerId && query(collection(db, PRODUCTS), where("sellerId", "==", sellerId)),
    readProduct,
    { tag: "[v4 shop] useSellerV4ShopProducts failed:", sort: newestFirst },
  );

/** Every product of every seller, for staff. */
export const useAdminProducts = (): LiveList<ShopProduct> =>
  useLiveQuery(collection(db, PRODUCTS), readProduct, { tag: "[admin ops] products failed:" });

/** What waits for the staff's review, longest first. */
export const useAdminPendingV4ShopProducts = (listening = true): LiveList<ShopProduct> =>
  useLiveQuery(
    listening && query(collection(db, PRODUCTS), where("status", "==", "pending_review")),
    readProduct,
    { tag: "[v4 shop] useAdminPendingV4ShopProducts failed:", sort: oldestFirst },
  );

/** Buyers may not read a product that is off the shop: for them there is none. */
const orNone = (product: LiveDocument<ShopProduct>): LiveDocument<ShopProduct> => ({
  ...product,
  failed: false,
});

/** One product. */
export const useV4ShopProduct = (productId: string | null | undefined): LiveDocument<ShopProduct> =>
  orNone(
    useLiveDocument(recordAt(PRODUCTS, productId), readProduct, {
      tag: "[v4 shop] useV4ShopProduct failed:",
    }),
  );

/** Where the page shell puts the product that the address names. */
export const productKey = (productId: string): string => `zemora.product.${productId}`;

const KNOWN_PRODUCTS = {
  key: productKey,
  read: readKeptProduct,
  find: useActiveV4ShopProducts.find,
};

/**
 * One product to be shown, at once if anything is known of it. What is ordered must be read by
 * `useV4ShopProduct`.
 */
export const useShownShopProduct = (productId: string | undefined): LiveDocument<ShopProduct> =>
  useShownDocument(useV4ShopProduct(productId), productId, KNOWN_PRODUCTS);

/** Several products, each by its id. */
export function useLiveShopProducts(
  ids: readonly string[],
  tag: string,
): (id: string) => LiveDocument<ShopProduct> {
  const productOf = useLiveDocuments(PRODUCTS, ids, readProduct, { tag });
  return (id) => orNone(productOf(id));
}

/** Titles and photos of products that are mentioned elsewhere, such as in orders. */
export const useShopProductsById = documentsById(PRODUCTS, readProduct);

/** The product as it is now; for what is tried, it refuses when nobody can buy it. */
export async function getAvailableShopProduct(productId: string): Promise<ShopProduct> {
  const document = await getDoc(doc(db, PRODUCTS, productId)).catch((error: FirestoreError) => {
    // Buyers may not read a product that is off the shop.
    throw error.code === "permission-denied" ? new Refused(OFF_THE_SHOP) : error;
  });
  if (!document.exists())
    throw new Refused({ en: "This product no longer exists.", bn: "পণ্যটি আর শপে নেই।" });
  const product = readProduct(document);
  const reason = unavailableReason(product);
  if (reason) throw new Refused(reason);
  return product;
}
