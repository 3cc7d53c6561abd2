/*
 * Builds the web pages of the pretended shops and carriers. An address is tried as a parcel, then
 * as an item, then as a search; the first that fits decides the page. Items and results are
 * written as schema.org data in a script element beside a short readable text. The same page is
 * either parsed within this process by readPretendPage or served over HTTP by createPretendShops.
 */
import { Html, html, sendPage } from "../html";
import type { Service } from "../http";
import type { JapanItem, Lot, Stock } from "../japan/item";
import { readPage, type ShopPage } from "../japan/read-page";
import { siteOrigin } from "../site-origin";
import type { Store } from "../store";
import { parcelNumberIn, parcelWord, rememberParcel } from "./carrier";
import { findItem } from "./find-item";
import { searchGoods } from "./search";

/**
 * An unknown stock adds no availability at all, so the reader of the page isn't told something
 * false.
 */
const AVAILABILITY: Record<Stock, object> = {
  in: { availability: "https://schema.org/InStock" },
  out: { availability: "https://schema.org/OutOfStock" },
  unknown: {},
};

/**
 * Leaves out undefined values, because JSON would drop just the value and keep a property with
 * only a name. Values such as 0 or false stay.
 */
const pairs = (properties: Record<string, unknown>) =>
  Object.entries(properties).flatMap(([name, value]) =>
    value === undefined ? [] : { "@type": "PropertyValue", name, value },
  );

/**
 * Positions count from 1, as schema.org's lists do.
 */
const itemList = (names: readonly string[]) =>
  names.map((name, at) => ({ "@type": "ListItem", position: at + 1, name }));

/**
 * These fields are spread last into the offer of a lot, so they replace its type and price. A lot
 * with two bids gets an offerCount of 2 and two inner offers, each with the time of its bid.
 */
const auctionOf = ({ priceJpy, bidCount, bids, endsAtMs }: Lot) => ({
  "@type": "AggregateOffer",
  price: priceJpy,
  offerCount: bidCount,
  availabilityEnds: new Date(endsAtMs).toISOString(),
  offers: bids.map((bid) => ({
    "@type": "Offer",
    price: bid.priceJpy,
    validFrom: new Date(bid.atMs).toISOString(),
  })),
});

/** The item in schema.org's words, as shops describe it for search engines. */
function productOf({ url, images, good, priceJpy, isGone, lot }: JapanItem) {
  const { title, description, brand, used, options = {}, english, place } = good;
  const condition = used ? "UsedCondition" : "NewCondition";
  // Undefined fields, such as a missing brand, vanish when this becomes JSON. Each option value is
  // a variant of its own, not a combination: two colours and three sizes give five variants. A
  // price of 0 means that the page shows none, so it is left out.
  return {
    "@type": "Product",
    url,
    name: title,
    alternateName: english.title,
    description,
    category: place,
    image: images.map((image) => siteOrigin() + image),
    brand: brand && { "@type": "Brand", name: brand },
    positiveNotes: { "@type": "ItemList", itemListElement: itemList(english.points) },
    additionalProperty: pairs({
      商品の状態: used,
      即決価格: lot?.series.buyNowJpy,
      送料負担: lot?.series.winnerPaysShipping && "落札者",
      入札者認証制限: lot?.series.limitsBidders && "あり",
      出品者の評価: lot?.series.sellerRating,
    }),
    hasVariant: Object.entries(options).flatMap(([name, values]) =>
      Object.entries(values).map(([value, stock]) => ({
        "@type": "Product",
        additionalProperty: pairs({ [name]: value }),
        offers: AVAILABILITY[stock],
      })),
    ),
    offers: {
      "@type": "Offer",
      priceCurrency: "JPY",
      ...(priceJpy > 0 && { price: priceJpy }),
      itemCondition: `https://schema.org/${condition}`,
      ...AVAILABILITY[isGone ? "out" : "in"],
      ...(lot && auctionOf(lot)),
    },
  };
}

/**
 * A trail such as "Hobby > Pens" becomes two entries, at positions 1 and 2.
 */
const trailOf = ({ good }: JapanItem) => ({
  "@type": "BreadcrumbList",
  itemListElement: itemList(good.trail.split(" > ")),
});

const resultsOf = (items: readonly JapanItem[]) => ({
  "@type": "ItemList",
  itemListElement: items.map((item, at) => ({
    "@type": "ListItem",
    position: at + 1,
    item: productOf(item),
  })),
});

/** What the page at this address shows, or null if there is none. */
function pageAt(address: string, now: number): { title: string; body: Html } | null {
  // Asking for a parcel's word also starts its clock if the number is new, so the first call for a
  // number shapes later answers.
  const parcel = parcelNumberIn(address);
  if (parcel) return { title: parcel, body: html`<p>${parcelWord(parcel, now)}</p>` };
  const item = findItem(address, now);
  const found = item ? null : searchGoods(address, now);
  // A search without matches gives an empty list, not null, and still gets a page with no results
  // on it.
  if (!item && !found) return null;
  const graph = item ? [productOf(item), trailOf(item)] : [resultsOf(found ?? [])];
  const data = JSON.stringify({ "@context": "https://schema.org", "@graph": graph });
  const shown = item ? [item] : (found ?? []);
  // Each "<" in the data is written as a JSON escape. Otherwise a closing script tag within a
  // title would end the element early; JSON parsers turn the escape back into "<".
  return {
    title: item?.good.title ?? "検索結果",
    body: html`<main>${shown.map(
      ({ good, priceJpy }) =>
        html`<h1>${good.title}</h1><p>${priceJpy} 円</p><p>${good.description}</p>`,
    )}</main><script type="application/ld+json">${new Html(data.replaceAll("<", "\\u003c"))}</script>`,
  };
}

/** Reads a pretended page within this process. */
export function readPretendPage(address: string, now: number): ShopPage {
  // An address without a page is read as empty text, so readPage decides what that means.
  const page = pageAt(address, now);
  return readPage(page?.body.text ?? "", address);
}

/** Serves the pages of the pretended shops, as their own sites would. */
export const createPretendShops = (store: Store): Service => ({
  matches: (path) => path === "/local/japan",
  handle({ response, url }) {
    const address = url.searchParams.get("url") ?? "";
    // This must come before pageAt, which notes the present as the start of an unknown number.
    // After that, the stored order's earlier time would be ignored and the parcel would seem
    // unregistered.
    rememberParcel(store, parcelNumberIn(address));
    const page = pageAt(address, Date.now());
    if (page) sendPage(response, page);
    else response.writeHead(404).end();
  },
});
