import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../base/paths";

/** Where each kind of product that can be shared has its pages. */
const PRODUCT_PATH_PREFIXES = {
  shop: shopPaths.product(""),
  pick: proxyPaths.pick(""),
  auction: auctionPaths.lot(""),
};

type ProductKind = keyof typeof PRODUCT_PATH_PREFIXES;

/** Reads a product's key, such as "shop:a1"; null for any other text. */
function parseProductKey(key: string | null | undefined): { kind: ProductKind; id: string } | null {
  const [, kind, id] = /^(shop|pick|auction):([\w-]{1,128})$/.exec(key ?? "") ?? [];
  return kind && id ? { kind: kind as ProductKind, id } : null;
}

export function productKeyToPath(key: string): string {
  const product = parseProductKey(key);
  return product ? PRODUCT_PATH_PREFIXES[product.kind] + product.id : sitePaths.home;
}
