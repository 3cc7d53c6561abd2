/*
 * Works out the data that the partner API returns for a path, without dealing with keys, limits or
 * HTTP. answerPartner splits the path and picks a function, which reads the store for the one
 * affiliate in the question and returns a plain object. Null means that nothing exists at the
 * path. Bad query values don't cause errors: they fall back to defaults or are limited to a range.
 */
import type { AffiliateEarning } from "../../../src/affiliate/earnings";
import { buildAffiliateUrl } from "../../../src/affiliate/links";
import { MAX_REPORT_DAYS } from "../../../src/affiliate/partner-api";
import { resolveHttpUrl } from "../../../src/lib/links";
import { parseWholeNumber } from "../../../src/lib/numbers";
import { DAY_MS, dhakaDayKey, dhakaDayStart } from "../../../src/lib/time";
import { siteOrigin } from "../../site-origin";
import type { Store } from "../../store";
import { type DayRange, dailyStats } from "./daily-stats";
import { type LinkProduct, searchAffiliateProducts } from "./products";
import type { StoredAffiliate } from "./stored-affiliates";
import { clicksOf } from "./stored-clicks";
import { affiliateAccount } from "./stored-earnings";
import { linksOf, shortLinkView } from "./stored-links";

export type PartnerQuestion = {
  store: Pick<Store, "get" | "find">;
  /**
   * Already found through the key. The answers take the user ID and code from here and not from
   * the query, which keeps one affiliate's figures from another.
   */
  affiliate: StoredAffiliate;
  query: URLSearchParams;
  now: number;
};

const USUAL_PRODUCTS = 20;
const MOST_PRODUCTS = 50;
const USUAL_REPORT_DAYS = 30;

const productsFor = ({ store, affiliate, query, now }: PartnerQuestion, q = ""): LinkProduct[] => {
  // An unknown type counts as "all" instead of being refused.
  const wanted = query.get("type");
  const type = wanted === "shop" || wanted === "pick" ? wanted : "all";
  return searchAffiliateProducts(store, affiliate.uid, { q, type }, now);
};

/** A product with the affiliate's own link. */
const productView = (
  { text: _text, imageUrl, ...product }: LinkProduct,
  { affiliate, query }: PartnerQuestion,
) => ({
  ...product,
  // A full URL, because other sites show the picture.
  imageUrl: resolveHttpUrl(imageUrl, siteOrigin()) ?? "",
  affiliateUrl: buildAffiliateUrl(product.url, affiliate.code, { tag: query.get("tag") ?? "" }),
});

function products(asked: PartnerQuestion) {
  const { query } = asked;
  const category = query.get("category");
  // Words are searched first, then the category must match exactly, including upper and lower
  // case.
  const found = productsFor(asked, query.get("q") ?? "").filter(
    (product) => !category || product.category === category,
  );
  // The || also replaces 0, so limit=0 gives 20 products, while limit=900 gives 50.
  const limit = Math.min(
    MOST_PRODUCTS,
    parseWholeNumber(query.get("limit") ?? "") || USUAL_PRODUCTS,
  );
  // Here 0 is a valid value. An offset past the end gives no items, but total still counts all
  // matches.
  const offset = parseWholeNumber(query.get("offset") ?? "") ?? 0;
  const items = found.slice(offset, offset + limit).map((product) => productView(product, asked));
  return { total: found.length, limit, offset, items };
}

function product(asked: PartnerQuestion, key: string) {
  // Searches the list of shareable products instead of reading the record by its key, so a draft
  // isn't found even by somebody who knows its ID.
  const found = productsFor(asked).find((known) => known.key === key);
  return found ? { item: productView(found, asked) } : null;
}

function categories(asked: PartnerQuestion) {
  const counts = new Map<string, { type: string; name: string; products: number }>();
  for (const { type, category: name } of productsFor(asked)) {
    // The type is part of the key because a shop department and a pick category may share a name.
    // They must stay separate entries.
    const key = `${type}:${name}`;
    const products = (counts.get(key)?.products ?? 0) + 1;
    if (name) counts.set(key, { type, name, products });
  }
  return { items: [...counts.values()] };
}

function links({ store, affiliate }: PartnerQuestion) {
  const clicks = clicksOf(store, affiliate.code);
  const items = linksOf(store, affiliate.uid).map((link) => {
    // Fields are named one by one, so that a field added to the page's view doesn't slip into the
    // API.
    const { id, shortUrl, kind, tag, clicks: count } = shortLinkView(link, clicks);
    return { id, shortUrl, kind, tag, clicks: count };
  });
  return { items };
}

/** The requested days, limited to the longest report. */
function daysOf(query: URLSearchParams, now: number): DayRange {
  // Gives null for a day that is missing or malformed. The pattern checks the shape alone, so the
  // || also catches a NaN start.
  const startOf = (name: string) => {
    const day = query.get(name) ?? "";
    return /^\d{4}-\d\d-\d\d$/.test(day) ? dhakaDayStart(day) || null : null;
  };
  const to = startOf("to") ?? dhakaDayStart(dhakaDayKey(now));
  // Both ends count: without dates, a report on 2026-10-29 starts on 2026-09-29 and covers 31
  // days.
  const from = startOf("from") ?? to - USUAL_REPORT_DAYS * DAY_MS;
  // Keeps the start between the longest reach and the end. A start in 2020 moves up to
  // MAX_REPORT_DAYS before the end, and a start after the end becomes the end, which leaves one
  // day.
  const reached = Math.min(to, Math.max(from, to - MAX_REPORT_DAYS * DAY_MS));
  return { from: dhakaDayKey(reached), to: dhakaDayKey(to) };
}

const reportedOrder = (earning: AffiliateEarning) => ({
  date: dhakaDayKey(earning.createdAtMs),
  orderRef: earning.orderRef,
  title: earning.title,
  status: earning.status,
  ratePct: earning.ratePct,
  amountBdt: earning.amountBdt,
  tag: earning.tag,
  linkId: earning.linkId,
});

function report({ store, affiliate, query, now }: PartnerQuestion) {
  // Day keys are written as year-month-day, so comparing them as text in the order filter below
  // also compares them by time.
  const days = daysOf(query, now);
  const { earned, balance } = affiliateAccount(store, affiliate.uid, now);
  const daily = dailyStats(earned, clicksOf(store, affiliate.code), days);
  // The balance is the present one for the whole account, whatever days were asked for.
  return {
    ...days,
    balance,
    daily: daily.map(({ day, ...sums }) => ({ date: day, ...sums })),
    orders: earned
      .map(({ earning }) => reportedOrder(earning))
      .filter(({ date }) => date >= days.from && date <= days.to),
  };
}

/**
 * The names are the public addresses: an entry added here is at once reachable under its name.
 */
const ANSWERS: Record<string, (asked: PartnerQuestion) => object> = {
  products,
  categories,
  links,
  report,
};

/** The data at a path below the API's address, or null if there is none. */
export function answerPartner(path: string, asked: PartnerQuestion): object | null {
  // "/products/shop:pot" gives the name "products" and the key "shop:pot"; "/links/" gives "links"
  // and no key. A path that doesn't fit leaves the name empty, which ends in null.
  const [, name = "", key] = /^\/([a-z]+)(?:\/([^/]+))?\/?$/.exec(path) ?? [];
  if (key !== undefined) return name === "products" ? product(asked, key) : null;
  // A plain object inherits names such as "constructor". Without the check for own names, that
  // path would call an inherited function.
  return Object.hasOwn(ANSWERS, name) ? (ANSWERS[name]?.(asked) ?? null) : null;
}
