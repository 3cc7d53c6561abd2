import { YAHOO_AUCTIONS_HOST } from "../../src/platform/japanese-sites";
import { extractFirstUrl } from "../../src/proxy/extract-first-url";
import { reject } from "../errors";
import { fleaMarketGoods } from "./goods/flea-markets";
import type { Good, GoodsByLink } from "./goods/good";
import { marketplaceGoods } from "./goods/marketplaces";
import { secondHandGoods } from "./goods/second-hand";
import { specialistGoods } from "./goods/specialists";
import { storeGoods } from "./goods/stores";
import { findLot, type Lot } from "./lots/lot";
import { isGoneAt, priceAt } from "./price";
import { itemIdOf, type ShopKey, shopLabel, shopOf } from "./shops";

/** All items that can be read, by the link of their page. */
export const GOODS: GoodsByLink = {
  ...marketplaceGoods,
  ...storeGoods,
  ...fleaMarketGoods,
  ...secondHandGoods,
  ...specialistGoods,
};

/** Short links that the apps of some shops share. */
const SHORT_LINKS: Record<string, string> = {
  "https://amzn.asia/d/0fKx7Qm": "https://www.amazon.co.jp/dp/B0C7KX2M4T",
  "https://merc.li/Vn8yKd3Qs": "https://jp.mercari.com/item/m38412075561",
  "https://a.r10.to/hNw4Tz": "https://item.rakuten.co.jp/uji-hanamura/matcha-30/",
};

/** An item in Japan as its page shows it at a given time. */
export type JapanItem = {
  shop: ShopKey;
  /** The shop's own item number. */
  id: string;
  url: string;
  good: Good;
  /** The current bid for auctions; 0 if the page shows no price. */
  priceJpy: number;
  isGone: boolean;
  /** Auctions only. */
  lot: Lot | null;
};

const keyOf = (link: string): string => `${shopOf(link)} ${itemIdOf(link)}`;

const links = new Map(Object.keys(GOODS).map((link) => [keyOf(link), link]));

const lotUrl = ({ id, series }: Lot): string =>
  series.source === "mercari"
    ? `https://jp.mercari.com/item/${id}`
    : `https://${YAHOO_AUCTIONS_HOST}/jp/auction/${id}`;

export const itemOfLot = (lot: Lot): JapanItem => ({
  shop: lot.series.source,
  id: lot.id,
  url: lotUrl(lot),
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
  if (lot && shop === lot.series.source) return itemOfLot(lot);
  const url = links.get(keyOf(page));
  const good = url && GOODS[url];
  if (!shop || !good || good.state === "silent") return null;
  const isGone = isGoneAt(good, now);
  return { shop, id: itemIdOf(url), url, good, priceJpy: priceAt(good, now), isGone, lot: null };
}

function refuseLink(link: string): never {
  const shop = shopOf(link);
  if (!shop) {
    reject("not-found", {
      en: "We can’t read pages of this site.",
      bn: "এই সাইটের পেজ আমরা পড়তে পারি না।",
    });
  }
  reject("not-found", {
    en: `We couldn’t read this page on ${shopLabel(shop)}.`,
    bn: `${shopLabel(shop)}: এই পেজটি পড়া যায়নি।`,
  });
}

/** Reads the first link in a text. Throws with a reason for customers if that fails. */
export function readItem(text: string, now: number): JapanItem {
  const link =
    extractFirstUrl(text) ??
    reject("invalid-argument", {
      en: "Paste a full product link — it starts with https://",
      bn: "পণ্যের পুরো লিংক দিন — শুরুতে https:// থাকবে।",
    });
  const item = findItem(link, now) ?? refuseLink(link);
  if (item.good.ban) reject("failed-precondition", item.good.ban);
  return item;
}
