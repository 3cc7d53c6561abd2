import { inEnglish } from "../../../src/lib/sentence";
import { pricingCategoryLabel } from "../../../src/pricing/categories";
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../../src/proxy/guess-category";
import { type InstantQuoteLine, instantProxyQuote } from "../../../src/proxy/instant-quote";
import type { ProxyRequest } from "../../../src/proxy/request";
import type { JapanItem } from "../../japan/item";
import { findItem } from "../../japan/pages";
import type { ShopKey } from "../../japan/shops";
import { toProduct } from "../../japan/to-product";
import { verifiedCategory } from "./verified-category";

/** Pages of these shops contain everything for a price. Staff price the others. */
const QUOTED_AT_ONCE: ShopKey[] = ["mercari", "rakuten", "yahoo-shopping"];

export type PricedRequest = {
  request: ProxyRequest;
  /** The item on the linked page, if that can be read. */
  item: JapanItem | null;
  /** The page's current price, or else the one that the customer typed. */
  priceJpy: number;
  /** Decides the price and whether customs apply. */
  category: string;
  quote: InstantQuoteLine | null;
  /** Why staff must set the price; empty if they needn't. */
  obstacle: string;
};

function obstacleOf(
  pricing: MasterPricingConfig,
  { request, item, quote }: Omit<PricedRequest, "obstacle">,
): string {
  const { productUrl, marketplace, quantity, pricingCategory } = request;
  if (!productUrl) return "there is no link.";
  if (!item) return "its page can’t be read.";
  const { good, lot, isGone, priceJpy, shop } = item;
  if (good.ban) return inEnglish(good.ban);
  if (isGone) return "it is sold out on its page.";
  if (lot) return "it is an auction.";
  const blocked = good.terms?.find(({ blocks }) => blocks);
  if (blocked) return blocked.label;
  if (!priceJpy) return "its page shows no price.";
  if (!QUOTED_AT_ONCE.includes(shop)) return `${marketplace} is priced by hand.`;
  if (good.used && quantity > 1) return "there is only one piece of it.";
  const guessed = guessDraftCategory(pricing, toProduct(item));
  if (guessed !== pricingCategory) {
    const [chosen, read] = [pricingCategory, guessed].map(pricingCategoryLabel);
    return `the customer calls it “${chosen}”, its page reads like “${read}”.`;
  }
  return quote?.deliveryMode === "instant" ? "" : "its delivery needs your price.";
}

/** Prices a request. If the item's page can be read, its data replaces the browser's. */
export function priceRequest(
  pricing: MasterPricingConfig,
  request: ProxyRequest,
  rate: number,
  now: number,
): PricedRequest {
  const { productUrl, productTitle, marketplace, quantity } = request;
  const item = productUrl ? findItem(productUrl, now) : null;
  const priceJpy = item?.priceJpy || request.jpyPrice;
  const category = verifiedCategory(pricing, item, request.pricingCategory);
  const quote = instantProxyQuote(pricing, {
    priceJpy,
    quantity,
    category,
    rate,
    source: productUrl || marketplace,
    title: item?.good.title ?? productTitle,
  });
  const priced = { request, item, priceJpy, category, quote };
  return { ...priced, obstacle: obstacleOf(pricing, priced) };
}
