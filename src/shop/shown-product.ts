import { asText } from "../lib/records";
import type { LiveDocument } from "../platform/live";
import { usePreloadedDocument } from "../platform/use-preloaded-document";
import { useActiveV4ShopProducts } from "./live-catalogue";
import { useV4ShopProduct } from "./live-products";
import { type ShopProduct, toShopProduct } from "./shop-product";

/** The storage key in which the page shell keeps the product of the current URL. */
export const productStorageKey = (productId: string): string => `zemora.product.${productId}`;

const KNOWN_PRODUCTS = {
  key: productStorageKey,
  read: (row: Record<string, unknown>) => toShopProduct(asText(row.id), row),
  find: useActiveV4ShopProducts.find,
};

/**
 * A product for display: it shows stored data immediately, while the current data loads. For an
 * order, use `useV4ShopProduct`.
 */
export const useShownShopProduct = (productId: string | undefined): LiveDocument<ShopProduct> =>
  usePreloadedDocument(useV4ShopProduct(productId), productId, KNOWN_PRODUCTS);
