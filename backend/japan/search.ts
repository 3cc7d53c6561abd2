/*
 * Searches the chosen sites for one keyword and returns their offers as one sorted list of alert
 * hits. For each source, `searchDeals` builds the address of a result page, reads that page as of
 * `now`, drops unsuitable items and passes the rest to `toHit`.
 */
import { auctionPaths, proxyPaths, withQuery } from "../../src/base/paths";
import type { DealAlertHit, DealSearch, DealSource } from "../../src/japan-bids/operations";
import { wordsForJapan } from "../../src/lib/goods-in-bengali";
import { YAHOO_AUCTIONS_HOST } from "../../src/platform/japanese-sites";
import type { JapanItem } from "./item";
import { pageAt } from "./pages";

/** The pages on which these sites list what they have found. */
const RESULTS: Record<DealSource, (keyword: string, maxJpy: number) => string> = {
  yahoo: (p, max) => withQuery(`https://${YAHOO_AUCTIONS_HOST}/search/search`, { p, max }),
  mercari: (keyword, price_max) =>
    withQuery("https://jp.mercari.com/search", { keyword, price_max, status: "on_sale" }),
};

function toHit(
  source: DealSource,
  { id, url, images, good, priceJpy, lot }: JapanItem,
): DealAlertHit {
  // Only a lot gets `endsAtMs`; spreading null adds no key. The sort in `searchDeals` relies on
  // that absence.
  return {
    id,
    source,
    title: good.title,
    imageUrl: images[0] ?? "",
    priceJpy,
    isAuction: lot !== null,
    ...(lot && { endsAtMs: lot.endsAtMs }),
    zemoraLink: withQuery(lot ? auctionPaths.japan : proxyPaths.request, { url }),
  };
}

/** Current offers on Yahoo! Auctions and Mercari. Lots that end soonest come first. */
export function searchDeals(
  { keyword, maxPriceJpy, sources }: DealSearch,
  now: number,
): DealAlertHit[] {
  // The limit is checked again on each item, whatever the page lists. Fixed-price hits count as
  // ending at infinity, so they follow all lots. Two of them give Infinity - Infinity, which is
  // NaN, and `|| 0` makes that a tie that keeps their order.
  return sources
    .flatMap((source) =>
      pageAt(RESULTS[source](wordsForJapan(keyword), maxPriceJpy), now)
        .items.filter(
          ({ good, priceJpy, isGone }) =>
            !isGone && priceJpy <= maxPriceJpy && !good.terms?.some(({ blocks }) => blocks),
        )
        .map((item) => toHit(source, item)),
    )
    .sort(
      (a, b) =>
        (a.endsAtMs ?? Number.POSITIVE_INFINITY) - (b.endsAtMs ?? Number.POSITIVE_INFINITY) || 0,
    );
}
