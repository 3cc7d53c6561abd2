import { auctionPaths, proxyPaths, withQuery } from "../../src/base/paths";
import type { DealAlertHit, DealSearch } from "../../src/japan-bids/operations";
import { findItem, GOODS, itemOfLot, type JapanItem } from "./find-item";
import { runningLots } from "./lots/lot";
import type { ShopKey } from "./shops";
import { toProduct } from "./to-product";

const SOURCES: Partial<Record<ShopKey, DealAlertHit["source"]>> = {
  "yahoo-auctions": "yahoo",
  mercari: "mercari",
};

/** Ignores case and full-width letters. */
const plain = (text: string): string => text.normalize("NFKC").toLowerCase();

const wordsIn = (text: string): string[] => plain(text).split(/\s+/).filter(Boolean);

function toHit(item: JapanItem): DealAlertHit[] {
  const source = SOURCES[item.shop];
  if (!source) return [];
  const { id, url, priceJpy, lot } = item;
  const { title, images } = toProduct(item);
  return [
    {
      id,
      source,
      title,
      imageUrl: images[0] ?? "",
      priceJpy,
      isAuction: lot !== null,
      ...(lot && { endsAtMs: lot.endsAtMs }),
      zemoraLink: withQuery(lot ? auctionPaths.japan : proxyPaths.request, { url }),
    },
  ];
}

/** Current offers on Yahoo! Auctions and Mercari. Lots that end soonest come first. */
export function searchDeals(search: DealSearch, now: number): DealAlertHit[] {
  const wanted = wordsIn(search.keyword);
  const goods = Object.keys(GOODS).flatMap((link) => findItem(link, now) ?? []);
  return [...runningLots(now).map(itemOfLot), ...goods]
    .filter(({ good, priceJpy, isGone }) => {
      const text = plain([good.title, good.english.title, good.brand].join(" "));
      const isOffered = !isGone && !good.terms?.some(({ blocks }) => blocks);
      return (
        isOffered && priceJpy <= search.maxPriceJpy && wanted.every((word) => text.includes(word))
      );
    })
    .flatMap(toHit)
    .filter(({ source }) => search.sources.includes(source));
}
