import type { AffiliateConfig } from "../../../src/affiliate/affiliate-config";
import { parseProductKey } from "../../../src/affiliate/product-key";
import {
  AFFILIATE_SHOP_DEPARTMENTS,
  effectiveRatePct,
  SHOP_OTHER_RATE_KEY,
} from "../../../src/affiliate/rates";
import { departmentByName } from "../../../src/base/departments";
import { asNumber, asText, asTexts } from "../../../src/lib/records";
import type { Plain } from "../../platform/values";
import { isSamePerson } from "../../same-person";
import type { Store } from "../../store";

type Read = Pick<Store, "get">;

export const RATES = "affiliateRates";

export const ratePath = (productKey: string): string => `${RATES}/${productKey}`;

/** By which goods earn that lie in Bangladesh. */
export function shopRateKey(category: string): string {
  const { name } = departmentByName(category);
  return AFFILIATE_SHOP_DEPARTMENTS.includes(name) ? `shop:${name}` : SHOP_OTHER_RATE_KEY;
}

/** By which goods earn that are bought in Japan. */
export const japanRateKey = (category: string): string => `jp:${category || "default"}`;

/** Whichever of its kinds a product is; older picks have a single photo. */
const rated = (product: Plain | null, rateKeyOf: (product: Plain) => string) =>
  product && {
    title: asText(product.title) || asText(product.name),
    imageUrl: asTexts(product.images)[0] ?? asText(product.imageUrl),
    sellerId: asText(product.sellerId),
    rateKey: rateKeyOf(product),
  };

/** What a product key names, and by which category it earns; null when there is no such product. */
export function findRatedProduct({ get }: Read, productKey: string) {
  const { kind, id } = parseProductKey(productKey) ?? {};
  switch (kind) {
    case "shop":
      return rated(get(`v4SellerProducts/${id}`), ({ categorySummary }) =>
        shopRateKey(asText(categorySummary)),
      );
    case "auction":
      return rated(get(`v4AuctionListings/${id}`), ({ category }) => shopRateKey(asText(category)));
    case "pick":
      return rated(get(`dailyItems/${id}`), ({ category }) => japanRateKey(asText(category)));
    default:
      return null;
  }
}

/** What a product earns: a percentage of its own wins over its category's. */
export function ratePctOf(
  { get }: Read,
  productKey: string,
  rateKey: string,
  config: AffiliateConfig,
): number {
  const own = productKey ? get(ratePath(productKey)) : null;
  return own ? asNumber(own.pct) : effectiveRatePct(rateKey, config);
}

/** What an affiliate earns by a product: nothing by their own, whichever of their accounts sells it. */
export const promisedPctOf = (
  store: Read,
  uid: string,
  { key, rateKey, sellerId }: { key: string; rateKey: string; sellerId: string },
  config: AffiliateConfig,
): number => (isSamePerson(store, uid, sellerId) ? 0 : ratePctOf(store, key, rateKey, config));
