/*
 * Turns a page's HTML into items and a parcel state, using patterns instead of a document tree.
 * `readPage` collects the JSON-LD records and picks the products among them, or makes one from the
 * meta tags. `toItem` then takes shop and number from an address and adds texts, price, stock and
 * auction. Products without a known shop, a number or a title are dropped, so a page that tells
 * nothing ends as an empty list.
 */
import { webAddress } from "../../src/lib/links";
import { asList, asNumber, asRecord, asText, type UnknownRecord } from "../../src/lib/records";
import type { ParcelState } from "../../src/order/japan-steps";
import { siteOrigin } from "../site-origin";
import type { Description, JapanItem, Lot, Stock } from "./item";
import { banIn, termsIn } from "./seller-terms";
import { itemIdOf, shopOf } from "./shops";

export type ShopPage = {
  /** One on a product's page, many on a list of search results. */
  items: JapanItem[];
  /** On a carrier's page, the state of the parcel. */
  parcel: ParcelState;
};

/** What carriers write for a parcel's last step. Menus contain some of these words, too. */
const PARCEL_STATES: [text: RegExp, state: ParcelState][] = [
  [
    />\s*(?:輸送中|発送済み|作業店通過|中継|通過|到着|配達中|持ち?出し中|配達完了|配達終了|お届け済み)\s*</,
    "moving",
  ],
  [/>\s*(?:荷物受付|引受|集荷|受付)\s*</, "waiting"],
  [/未登録|見つかりません|登録されておりません|該当なし/, "not_found"],
];

/**
 * The type may stand anywhere in the opening tag. The lazy group ends at the first closing tag,
 * which keeps several blocks on a page apart.
 */
const DATA = /<script[^>]+application\/ld\+json[^>]*>([\s\S]*?)<\/script>/gi;

/**
 * One block with broken JSON must not cost the page its other blocks.
 */
function parseOrNull(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** All records that a page describes in schema.org's words. */
function recordsIn(html: string): UnknownRecord[] {
  const found: UnknownRecord[] = [];
  const collect = (value: unknown): void => {
    // A block may hold one record or a list of them; `flat` makes both a list.
    for (const record of [value].flat().map(asRecord)) {
      found.push(record);
      // Nested records follow the one that holds them. The order matters, since `readPage` takes
      // the first record of each type.
      if (record["@graph"]) collect(record["@graph"]);
    }
  };
  for (const [, text = ""] of html.matchAll(DATA)) collect(parseOrNull(text));
  return found;
}

const isA = (record: UnknownRecord, ...types: string[]): boolean =>
  [record["@type"]].flat().some((type) => types.includes(asText(type)));

const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'" };

/**
 * Decodes one level only: "&amp;lt;" becomes "&lt;" and not "<". Both "&#39;" and "&#x27;" give an
 * apostrophe.
 */
const decode = (text: string): string =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name) return ENTITIES[name] ?? whole;
    const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
    // `fromCodePoint` throws above 0x10ffff, so such an entity stays as it is written.
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });

/** The page's own summary for other sites, such as "og:title". */
function summaryOf(html: string): Record<string, string> {
  const tags = html.match(/<meta\s[^>]*>/gi) ?? [];
  return Object.fromEntries(
    tags.flatMap((tag) => {
      // The closing quote has to be the same as the opening one, so a value in double quotes may
      // contain an apostrophe. Name and content are searched separately because they come in
      // either order.
      const [, , name] = /\s(?:property|name)=(["'])(.*?)\1/i.exec(tag) ?? [];
      const [, , content] = /\scontent=(["'])([\s\S]*?)\1/i.exec(tag) ?? [];
      // Names are in lower case for the lookups later. If a name occurs twice, its last tag with
      // content wins.
      return name && content ? [[name.toLowerCase(), decode(content)]] : [];
    }),
  );
}

/** A price may be written as 1200, "1200" or "1,200". */
const priceOf = (value: unknown): number =>
  Math.round(Number(String(value ?? "").replaceAll(",", ""))) || 0;

const stockOf = ({ availability }: UnknownRecord): Stock => {
  const state = asText(availability);
  if (/(?:InStock|LimitedAvailability|OnlineOnly|PreOrder)$/.test(state)) return "in";
  return state ? "out" : "unknown";
};

/** Further properties, which schema.org keeps as pairs of name and value. */
const propertiesOf = ({ additionalProperty }: UnknownRecord): Record<string, unknown> =>
  Object.fromEntries(
    [additionalProperty]
      .flat()
      .map(asRecord)
      .map(({ name, value }) => [asText(name), value]),
  );

/**
 * Offers may be one record or a list, of which the first counts.
 */
const firstOffer = ({ offers }: UnknownRecord): UnknownRecord => asRecord([offers].flat()[0]);

/** The choices of a product, from its variants. */
function optionsOf({ hasVariant }: UnknownRecord): Description["options"] {
  const options: NonNullable<Description["options"]> = {};
  for (const variant of asList(hasVariant).map(asRecord)) {
    const { color, size } = variant;
    const choices = {
      ...propertiesOf(variant),
      ...(color ? { Colour: color } : {}),
      ...(size ? { Size: size } : {}),
    };
    // A variant's stock applies to each of its choices, here its colour as well as its size.
    const stock = stockOf(firstOffer(variant));
    for (const [name, value] of Object.entries(choices)) {
      const known = options[name] ?? {};
      const choice = asText(value);
      // Once "in", a choice stays "in"; otherwise the latest variant decides. With red M sold out
      // and red L in stock, Red goes from "out" to "in", M stays "out" and L is "in".
      options[name] = { ...known, [choice]: known[choice] === "in" ? "in" : stock };
    }
  }
  return Object.keys(options).length > 0 ? options : undefined;
}

/**
 * Serves breadcrumbs and a product's good points alike. An entry has its name on itself or on the
 * `item` within it.
 */
const namesIn = (value: unknown): string[] =>
  asList(asRecord(value).itemListElement)
    .map(asRecord)
    .map(({ name, item }) => asText(name) || asText(asRecord(item).name))
    .filter(Boolean);

/**
 * Accepts a text, an object with a `url`, or a list that mixes them; entries with neither are left
 * out.
 */
const textsIn = (value: unknown): string[] =>
  [value].flat().flatMap((entry) => asText(entry) || asText(asRecord(entry).url) || []);

function describe(product: UnknownRecord, trail: string): Description {
  const { name, alternateName, description, category, brand, positiveNotes } = product;
  const properties = propertiesOf(product);
  // The condition may be given with the offer or with the product; the offer's comes first.
  const condition = asText(firstOffer(product).itemCondition) || asText(product.itemCondition);
  const isUsed = /(?:Used|Refurbished|Damaged)Condition$/.test(condition);
  const title = decode(asText(name)).trim();
  // Sellers may state terms in the title or in the description, so both are searched.
  const text = `${title} ${asText(description)}`;
  const terms = termsIn(text);
  // Missing values end as undefined rather than as empty texts or lists. A used item whose page
  // doesn't describe its condition gets the plain word 中古.
  return {
    title,
    description: decode(asText(description)),
    trail,
    brand: asText(asRecord(brand).name) || asText(brand) || undefined,
    used: isUsed ? asText(properties.商品の状態) || "中古" : undefined,
    options: optionsOf(product),
    terms: terms.length > 0 ? terms : undefined,
    ban: banIn(text),
    english: { title: asText(alternateName) || title, points: namesIn(positiveNotes) },
    place: asText(category) || undefined,
  };
}

/** An offer with an end and bids is an auction. */
function lotOf(product: UnknownRecord, shop: string, id: string): Lot | null {
  const offer = firstOffer(product);
  const endsAtMs = Date.parse(asText(offer.availabilityEnds));
  const isAuctionSite = shop === "yahoo-auctions" || shop === "mercari";
  // A missing end parses to NaN and fails the check. The count is compared with undefined because
  // 0 is valid: an auction without bids is still one. The check also narrows `shop` to the two
  // values that `source` allows.
  if (!isAuctionSite || !endsAtMs || offer.offerCount === undefined) return null;
  const properties = propertiesOf(product);
  const bids = asList(offer.offers)
    .map(asRecord)
    .map(({ price, validFrom }) => ({
      priceJpy: priceOf(price),
      atMs: Date.parse(asText(validFrom)),
    }));
  return {
    id,
    series: {
      source: shop,
      ...(properties.即決価格 !== undefined && { buyNowJpy: priceOf(properties.即決価格) }),
      ...(properties.送料負担 === "落札者" && { winnerPaysShipping: true }),
      ...(properties.入札者認証制限 === "あり" && { limitsBidders: true }),
      ...(properties.出品者の評価 !== undefined && {
        sellerRating: asText(properties.出品者の評価),
      }),
    },
    priceJpy: priceOf(offer.price),
    bidCount: asNumber(offer.offerCount),
    bids,
    endsAtMs,
    open: stockOf(offer) === "in",
  };
}

/** Pictures of our own site, which the local shops show, have a path alone. */
function pictureAddress(image: string, page: string): string[] {
  const address = webAddress(image, page);
  if (!address) return [];
  return [address.origin === siteOrigin() ? address.pathname : address.href];
}

/** Reads a product; null if its page isn't that of an item in a known shop. */
function toItem(product: UnknownRecord, address: string, trail: string): JapanItem | null {
  // The product's own address comes first, but only if it leads to an item of a known shop;
  // otherwise the page's address is tried.
  const url = [asText(product.url), address].find((one) => shopOf(one) && itemIdOf(one)) ?? "";
  const shop = shopOf(url);
  const id = itemIdOf(url);
  const good = describe(product, trail);
  if (!shop || !id || !good.title) return null;
  const lot = lotOf(product, shop, id);
  const offer = firstOffer(product);
  // For an auction, the price and whether it's over come from the lot. Otherwise `lowPrice` fills
  // in for a missing price, and only a stock of "out" makes the item gone: "unknown" doesn't.
  return {
    shop,
    id,
    url,
    images: textsIn(product.image).flatMap((image) => pictureAddress(image, url)),
    good,
    priceJpy: lot?.priceJpy ?? priceOf(offer.price ?? offer.lowPrice),
    isGone: lot ? !lot.open : stockOf(offer) === "out",
    lot,
  };
}

/** Pages without product data still have a title and a picture, and some a price. */
function summaryAsProduct(html: string): UnknownRecord {
  const summary = summaryOf(html);
  const price = summary["product:price:amount"] ?? summary["og:price:amount"];
  // Shaped like a schema.org product, so `toItem` can read it in the same way. It states no
  // availability, so its stock is unknown and the item doesn't count as gone.
  return {
    name: summary["og:title"],
    description: summary["og:description"],
    image: summary["og:image"],
    url: summary["og:url"],
    offers: { price },
  };
}

/** Reads the standard data in a shop's page: schema.org's Product, or else Open Graph. */
export function readPage(html: string, address: string): ShopPage {
  const records = recordsIn(html);
  const trail = namesIn(records.find((record) => isA(record, "BreadcrumbList"))).join(" > ");
  const list = records.find((record) => isA(record, "ItemList"));
  // Each entry of a list wraps its product in `item`.
  const listed = asList(list?.itemListElement).map((entry) => asRecord(asRecord(entry).item));
  const product = records.find((record) => isA(record, "Product", "ProductGroup"));
  // A product wins over a list, so a product page that also lists other items yields its own
  // product alone. The meta tags are used only if there is neither.
  const products = product ? [product] : listed.length > 0 ? listed : [summaryAsProduct(html)];
  // The first pattern that matches decides. A page may show earlier steps next to the latest, so
  // "moving" has to be tested before "waiting".
  const [, parcel = "unknown"] = PARCEL_STATES.find(([text]) => text.test(html)) ?? [];
  // Entries of a list get no address to fall back on, since the page's address isn't theirs: each
  // needs its own `url` or is dropped.
  return {
    parcel,
    items: products.flatMap(
      (one) => toItem(one, listed.length > 0 && !product ? "" : address, trail) ?? [],
    ),
  };
}
