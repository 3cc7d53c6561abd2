import type { AffiliateConfig } from "../../../src/affiliate/affiliate-config";
import { parseProductKey } from "../../../src/affiliate/product-key";
import {
  AFFILIATE_SHOP_DEPARTMENTS,
  effectiveRatePct,
  SHOP_OTHER_RATE_KEY,
} from "../../../src/affiliate/rates";
import { departmentByName } from "../../../src/base/departments";
import { roundTo } from "../../../src/lib/money";
import { asNumber, asText, asTexts } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import { commissionFor, commissionRateFor } from "../../../src/pricing/seller-commission";
import type { Plain } from "../../platform/values";
import { otherAccountsOf } from "../../same-person";
import type { Store } from "../../store";

type Read = Pick<Store, "get">;

export const RATES = "affiliateRates";

export const ratePath = (productKey: string): string => `${RATES}/${productKey}`;

/** The rate key of goods in Bangladesh. */
export function shopRateKey(category: string): string {
  const { name } = departmentByName(category);
  return AFFILIATE_SHOP_DEPARTMENTS.includes(name) ? `shop:${name}` : SHOP_OTHER_RATE_KEY;
}

/** The rate key of goods that are bought in Japan. */
export const japanRateKey = (category: string): string => `jp:${category || "default"}`;

/** Works for all types of products. Older picks have a single photo. */
const rated = (product: Plain | null, rateKeyOf: (product: Plain) => string) =>
  product && {
    title: asText(product.title) || asText(product.name),
    imageUrl: asTexts(product.images)[0] ?? asText(product.imageUrl),
    sellerId: asText(product.sellerId),
    category: asText(product.categorySummary),
    rateKey: rateKeyOf(product),
  };

/** The product behind a product key, with its rate key; null if there is none. */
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

/** The commission rate of a product. Its own rate overrides the category's. */
export function ratePctOf(
  { get }: Read,
  productKey: string,
  rateKey: string,
  config: AffiliateConfig,
): number {
  const own = productKey ? get(ratePath(productKey)) : null;
  return own ? asNumber(own.pct) : effectiveRatePct(rateKey, config);
}

type RatedProduct = {
  key: string;
  rateKey: string;
  /** Empty for items that Zemora buys in Japan. */
  sellerId: string;
  /** The department, which decides what the seller pays Zemora. */
  category: string;
};

/** What Zemora earns by a seller's product, in percent. An affiliate never gets more. */
function sellerFeePct({ get }: Read, { sellerId, category }: RatedProduct, now: number): number {
  if (!sellerId) return Number.POSITIVE_INFINITY;
  const approvedAt = toMillis(get(`v4Users/${sellerId}`)?.sellerApprovedAt);
  return roundTo(commissionFor(commissionRateFor(category), approvedAt, now).rate * 100, 2);
}

/**
 * Returns the commission rates that an affiliate sees: 0 for their own products, from any of their
 * accounts.
 */
export function affiliateRates(
  store: Pick<Store, "get" | "find">,
  uid: string,
  config: AffiliateConfig,
  now: number,
): (product: RatedProduct) => number {
  const isAffiliate = otherAccountsOf(store, uid);
  return (product) =>
    isAffiliate(product.sellerId)
      ? 0
      : Math.min(
          ratePctOf(store, product.key, product.rateKey, config),
          sellerFeePct(store, product, now),
        );
}
