import { SAMPLE_LOTS, SAMPLE_SHOP_PRODUCTS, type SampleShopProduct } from "../chrome/demo-records";
import { PROXY_CATALOG, type ProxyCatalogItem } from "../proxy/catalog";
import { useLiveShopProducts } from "./live-products";
import type { ShopProduct } from "./shop-product";
import { getWishlist, type WishlistEntry } from "./wishlist";

export type WishlistItem =
  | { entry: WishlistEntry; service: "proxy"; product: ProxyCatalogItem }
  | { entry: WishlistEntry; service: "auction"; lot: (typeof SAMPLE_LOTS)[number] }
  | { entry: WishlistEntry; service: "shop"; product: SampleShopProduct };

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

/** The sample records that the entries name, in the same order; others are left out. */
export const resolveWishlistItems = (
  entries: readonly WishlistEntry[] = getWishlist(),
): WishlistItem[] => entries.flatMap(resolve);

export const isSampleShopProduct = (id: string): boolean =>
  SAMPLE_SHOP_PRODUCTS.some((product) => product.id === id);

export type WishlistShopItem = {
  entry: WishlistEntry;
  /** Null while loading, and when the product is gone. */
  product: ShopProduct | null;
  loading: boolean;
};

/** The real shop products among the entries, live and in the same order. */
export function useWishlistShopProducts(entries: readonly WishlistEntry[]): {
  items: WishlistShopItem[];
  loading: boolean;
} {
  const real = entries.filter(({ service, id }) => service === "shop" && !isSampleShopProduct(id));
  const products = useLiveShopProducts(
    real.map(({ id }) => id),
    "[v4 wishlist] real shop product subscription failed:",
  );
  const items = real.map((entry) => ({
    entry,
    product: products.get(entry.id) ?? null,
    loading: !products.has(entry.id),
  }));
  return { items, loading: items.some(({ loading }) => loading) };
}
