/*
 * Joins wishlist entries with the records they point to. Sample records are looked up at once in
 * fixed lists, while other shop products are followed live through one hook. Both paths keep the
 * sequence of the entries, and a shop id found among the samples stays out of the live path.
 */
import { combineStates, type LiveDocument, type LiveList } from "../platform/live";
import { SAMPLE_LOTS, SAMPLE_SHOP_PRODUCTS, type SampleShopProduct } from "./demo-records";
import { useLiveShopProducts } from "./live-products";
import { PROXY_CATALOG, type ProxyCatalogItem } from "./proxy-catalog";
import type { ShopProduct } from "./shop-product";
import { getWishlist, type WishlistEntry } from "./wishlist";

export type WishlistItem =
  | { entry: WishlistEntry; service: "proxy"; product: ProxyCatalogItem }
  | { entry: WishlistEntry; service: "auction"; lot: (typeof SAMPLE_LOTS)[number] }
  | { entry: WishlistEntry; service: "shop"; product: SampleShopProduct };

/**
 * Gives a list of one item or none, so that `flatMap` drops unknown entries without a separate
 * filter. An id is looked up in its own service's list alone.
 */
function resolve(entry: WishlistEntry): WishlistItem[] {
  const { service, id } = entry;
  if (service === "proxy") {
    const product = PROXY_CATALOG.find((item) => item.id === id);
    return product ? [{ entry, service, product }] : [];
  }
  if (service === "auction") {
    const lot = SAMPLE_LOTS.find(({ listingReference }) => listingReference === id);
    return lot ? [{ entry, service, lot }] : [];
  }
  const product = SAMPLE_SHOP_PRODUCTS.find((item) => item.id === id);
  return product ? [{ entry, service, product }] : [];
}

/** The sample records of the entries, in the same sequence. Unknown ones are left out. */
export const resolveWishlistItems = (
  entries: readonly WishlistEntry[] = getWishlist(),
): WishlistItem[] => entries.flatMap(resolve);

const isSampleShopProduct = (id: string): boolean =>
  SAMPLE_SHOP_PRODUCTS.some((product) => product.id === id);

export type WishlistShopItem = { entry: WishlistEntry; product: LiveDocument<ShopProduct> };

/** The shop products of the entries, in the same sequence. */
export function useWishlistShopProducts(
  entries: readonly WishlistEntry[],
): LiveList<WishlistShopItem> {
  // Sample products are left out before subscribing, so they get no row here.
  const real = entries.filter(({ service, id }) => service === "shop" && !isSampleShopProduct(id));
  const productOf = useLiveShopProducts(
    real.map(({ id }) => id),
    "[v4 wishlist] real shop product subscription failed:",
  );
  // The product is looked up for each entry, so an entry given twice has two rows. A product that
  // is gone keeps its row, without a value.
  const rows = real.map((entry) => ({ entry, product: productOf(entry.id) }));
  return { rows, ...combineStates(...rows.map(({ product }) => product)) };
}
