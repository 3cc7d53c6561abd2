import type { AffiliateConfig } from "../../../src/affiliate/affiliate-config";
import { parseProductKey } from "../../../src/affiliate/product-key";
import {
  AFFILIATE_SHOP_DEPARTMENTS,
  effectiveRatePct,
  SHOP_OTHER_RATE_KEY,
} from "../../../src/affiliate/rates";
import { asNumber, asText } from "../../../src/lib/records";
import { departmentByName } from "../../../src/shop/departments";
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

/** The stored product of a key, and by which category it earns; null when there is none. */
export function findRatedProduct({ get }: Read, productKey: string) {
  const { kind, id } = parseProductKey(productKey) ?? {};
  switch (kind) {
    case "shop": {
      const product = get(`v4SellerProducts/${id}`);
      return product && { product, rateKey: shopRateKey(asText(product.categorySummary)) };
    }
    case "auction": {
      const lot = get(`v4AuctionListings/${id}`);
      return lot && { product: lot, rateKey: shopRateKey(asText(lot.category)) };
    }
    case "pick": {
      const pick = get(`dailyItems/${id}`);
      return pick && { product: pick, rateKey: japanRateKey(asText(pick.category)) };
    }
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
