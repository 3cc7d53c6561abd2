/*
 * Turns the link of a shop's page into the item as it is at a given time. A known short link is
 * replaced first, then the id is tried as a lot computed from the clock, and last the shop and id
 * are looked up among the fixed goods. Both ways end in a JapanItem, so callers needn't care which
 * kind they got.
 */
import { YAHOO_AUCTIONS_HOST } from "../../src/platform/japanese-sites";
import type { JapanItem } from "../japan/item";
import { itemIdOf, shopOf } from "../japan/shops";
import { fleaMarketGoods } from "./goods/flea-markets";
import type { GoodsByLink } from "./goods/good";
import { marketplaceGoods } from "./goods/marketplaces";
import { secondHandGoods } from "./goods/second-hand";
import { storeGoods } from "./goods/stores";
import { findLot, type Lot } from "./lots/lot";
import { isGoneAt, priceAt } from "./price";

/** All items that can be read, by the link of their page. */
export const GOODS: GoodsByLink = {
  ...marketplaceGoods,
  ...storeGoods,
  ...fleaMarketGoods,
  ...secondHandGoods,
};

/** Short links that the apps of some shops share. */
const SHORT_LINKS: Record<string, string> = {
  "https://amzn.asia/d/0fKx7Qm": "https://www.amazon.co.jp/dp/B0C7KX2M4T",
  "https://merc.li/Vn8yKd3Qs": "https://jp.mercari.com/item/m38412075561",
  "https://a.r10.to/hNw4Tz": "https://item.rakuten.co.jp/uji-hanamura/matcha-30/",
};

export const photoPath = (name: string): string => `/images/products/${name}.webp`;

const keyOf = (link: string): string => `${shopOf(link)} ${itemIdOf(link)}`;

/**
 * Leads from shop and id back to the link that is the key in GOODS, so differently written links
 * reach the same good. It is built once, while this module loads.
 */
const links = new Map(Object.keys(GOODS).map((link) => [keyOf(link), link]));

const lotUrl = ({ id, series }: Lot): string =>
  series.source === "mercari"
    ? `https://jp.mercari.com/item/${id}`
    : `https://${YAHOO_AUCTIONS_HOST}/jp/auction/${id}`;

/**
 * The price comes from the bids, so changes made through price.ts don't reach lots.
 */
export const itemOfLot = (lot: Lot): JapanItem => ({
  shop: lot.series.source,
  id: lot.id,
  url: lotUrl(lot),
  images: lot.series.photos.map(photoPath),
  good: lot.series,
  priceJpy: lot.priceJpy,
  isGone: !lot.open,
  lot,
});

/** The item behind a link, or null if its page can't be read. */
export function findItem(link: string, now: number): JapanItem | null {
  const page = SHORT_LINKS[link] ?? link;
  const shop = shopOf(page);
  const lot = findLot(itemIdOf(page), now);
  // findLot knows only the id, so the shop is compared too: a lot's id on another shop's address
  // must not find it.
  if (lot && shop === lot.series.source) return itemOfLot(lot);
  const url = links.get(keyOf(page));
  const good = url && GOODS[url];
  if (!shop || !good || good.state === "silent") return null;
  // The id and address come from the stored link, so extra parts of the sent link are dropped.
  return {
    shop,
    id: itemIdOf(url),
    url,
    images: good.photos.map(photoPath),
    good,
    priceJpy: priceAt(good, now),
    isGone: isGoneAt(good, now),
    lot: null,
  };
}
