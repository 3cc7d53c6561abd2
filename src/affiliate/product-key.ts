import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../base/paths";
import { webAddress } from "../lib/links";
import { isOnSite } from "./site-hosts";

export const PRODUCT_KIND_LABELS = {
  shop: "Zem Shop",
  pick: "Rudar'u Rovad",
  auction: "Zem Auction",
};

export type ProductKind = keyof typeof PRODUCT_KIND_LABELS;

/** The path of each kind of product page. */
const PRODUCT_PATH_PREFIXES: Record<ProductKind, string> = {
  shop: shopPaths.product(""),
  pick: proxyPaths.pick(""),
  auction: auctionPaths.lot(""),
};

const PRODUCT_KINDS = Object.keys(PRODUCT_KIND_LABELS) as ProductKind[];

/** Reads a product key, such as "shop:a1"; null for any other text. */
export function parseProductKey(
  key: string | null | undefined,
): { kind: ProductKind; id: string } | null {
  const [, kind, id] = /^(shop|pick|auction):([\w-]{1,128})$/.exec(key ?? "") ?? [];
  return kind && id ? { kind: kind as ProductKind, id } : null;
}

export function productKeyToPath(key: string): string {
  const product = parseProductKey(key);
  return product ? PRODUCT_PATH_PREFIXES[product.kind] + product.id : sitePaths.home;
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return "";
  }
}

/** The key of the product on a page of this site; null for other pages. */
export function productKeyOfPath(path: string): string | null {
  const kind = PRODUCT_KINDS.find((known) => path.startsWith(PRODUCT_PATH_PREFIXES[known]));
  if (!kind) return null;
  const [id = ""] = path.slice(PRODUCT_PATH_PREFIXES[kind].length).split(/[/?#]/);
  const key = `${kind}:${decoded(id)}`;
  return parseProductKey(key) && key;
}

/** The product key for a pasted URL or key. */
export function productKeyFromUrl(text: string): string | null {
  const typed = text.trim();
  if (parseProductKey(typed)) return typed;
  if (!/^https?:\/\//i.test(typed)) return productKeyOfPath(typed);
  const address = webAddress(typed);
  return address && isOnSite(address) ? productKeyOfPath(address.pathname) : null;
}
