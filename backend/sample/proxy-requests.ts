/*
 * Makes request documents for items from Japan, complete with the estimate and, where the status
 * calls for it, the quoted sums. `requestDocument` finds the item behind a link, lays the wish's
 * own fields over the item's, and prices the result with the same operations that price a request
 * elsewhere in the backend. A request that cannot be priced throws while the module loads. One
 * clock value serves all requests, so equal ages give equal times.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS as pricing } from "../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../src/proxy/guess-category";
import { toProxyRequest } from "../../src/proxy/request";
import { toProduct } from "../japan/to-product";
import { lineCosts } from "../operations/proxy/line-costs";
import { priceRequest } from "../operations/proxy/price-request";
import { UNPRICED_LISTING } from "../operations/proxy/publish-item";
import { type Plain, Time } from "../platform/values";
import { findItem } from "../pretend-japan/find-item";
import { sampleId } from "./order-progress";
import { homeOf, PEOPLE, type SamplePerson } from "./people";

const { effectiveRate: rate } = DEFAULT_FX_RATE;
/**
 * Read once, so that the lantern and the towels, both 26 hours old and in one batch, have the same
 * `createdAt`.
 */
const now = Date.now();

/** A request to buy an item from Japan. */
export type SampleRequest = {
  /**
   * Just the fields that are copied into the request; the address is looked up by `uid`.
   */
  by: Pick<SamplePerson, "uid" | "name" | "phone" | "email">;
  /** The item's page in Japan. Without a page, `more` describes the item. */
  link?: string;
  /**
   * Age of the request in milliseconds, subtracted from `now`.
   */
  agoMs: number;
  /**
   * Laid over the default fields and those of the item, so it can replace any of them, the status
   * included.
   */
  more?: Plain;
};

/**
 * The prefix keeps these ids apart from those of the sample proxy orders, which are made from bare
 * product ids and stored under the same `v4ProxyRequests` path.
 */
const idOf = (key: string): string => sampleId(`request ${key}`);

/** Two items requested together. */
const together = { batchId: idOf("lantern"), batchSize: 2 };

/**
 * `lineCosts` needs a saving as its second argument; this one takes nothing off.
 */
const NOTHING_SAVED = { kind: "none", amountBdt: 0, label: "", nextHint: "" } as const;

/** Requests in every state except "ordered". */
const WISHES: Record<string, SampleRequest> = {
  laptop: {
    by: PEOPLE.otherCustomer,
    link: "https://www.amazon.co.jp/dp/B0D1H6YPX3",
    agoMs: 40 * MINUTE_MS,
    more: { notes: "English keyboard, please, if there is one." },
  },
  "camera-lens": {
    by: PEOPLE.customer,
    link: "https://www.yodobashi.com/product/100000001006543218/",
    agoMs: 3 * HOUR_MS,
  },
  "train-set": {
    by: PEOPLE.otherCustomer,
    agoMs: 15 * HOUR_MS,
    more: {
      productTitle: "Wooden train set for a three-year-old",
      marketplace: "Other Japanese shop",
      jpyPrice: 6_000,
      pricingCategory: "toys",
    },
  },
  helmet: {
    by: PEOPLE.customer,
    link: "https://www.2ndstreet.jp/goods/detail/goodsId/2340926187305/shopsId/30218",
    agoMs: 20 * HOUR_MS,
    more: {
      status: "clarification_requested",
      customerQuestion: "Is the visor free of scratches? And does it come with its bag?",
    },
  },
  lantern: {
    by: PEOPLE.otherCustomer,
    link: "https://store.shopping.yahoo.co.jp/yama-dougu/led-lantern.html",
    agoMs: 26 * HOUR_MS,
    more: { status: "quoted", ...together },
  },
  towels: {
    by: PEOPLE.otherCustomer,
    link: "https://store.shopping.yahoo.co.jp/imabari-ori/bath-towel-3.html",
    agoMs: 26 * HOUR_MS,
    more: { status: "quoted", ...together },
  },
  watch: {
    by: PEOPLE.otherCustomer,
    link: "https://komehyo.jp/product/14806237/",
    agoMs: 2 * DAY_MS,
    more: { status: "quoted", quoteNote: "With its box and papers. We have it checked in Tokyo." },
  },
  speaker: {
    by: PEOPLE.customer,
    link: "https://www.trefac.jp/store/3012748516902/c1184602/",
    agoMs: 4 * DAY_MS,
    more: {
      status: "unavailable",
      unavailableNote: "The shop sold it this morning. We can look for the same one elsewhere.",
    },
  },
  headphones: {
    by: PEOPLE.customer,
    link: "https://www.amazon.co.jp/dp/B0B5NVR8QJ",
    agoMs: 9 * DAY_MS,
    more: { status: "declined", declineReason: "" },
  },
};

/**
 * Requests in these states carry the sums of a quote. Those in review or unavailable keep just the
 * estimate.
 */
const QUOTED = ["quoted", "clarification_requested", "declined", "accepted"];

export function requestDocument(
  key: string,
  { by, link = "", agoMs, more }: SampleRequest,
): [path: string, request: Plain] {
  const id = idOf(key);
  // Without a link both `item` and `product` are null, and spreading null adds no fields. Title,
  // price and category must then come from `more`, as for the train set.
  const item = link ? findItem(link, now) : null;
  const product = item && toProduct(item);
  const time = new Time(now - agoMs);
  // The order of the spreads matters: defaults first, then the item, then `more`. The helmet thus
  // starts as "pending_review" and ends as "clarification_requested".
  const asked: Plain = {
    id,
    buyerId: by.uid,
    buyerName: by.name,
    buyerPhone: by.phone,
    buyerEmail: by.email,
    buyerAddress: homeOf(by.uid),
    quantity: 1,
    status: "pending_review",
    ...(product && {
      productUrl: product.url,
      productTitle: product.title,
      imageUrl: product.images[0],
      marketplace: product.sourceLabel,
      jpyPrice: product.priceJpy,
      condition: product.conditionText,
      pricingCategory: guessDraftCategory(pricing, product),
    }),
    createdAt: time,
    updatedAt: time,
    ...more,
  };
  // `toProxyRequest` reads an object with an `id` and a `data()` method, so the plain fields are
  // wrapped in that shape.
  const priced = priceRequest(pricing, toProxyRequest({ id, data: () => asked }), rate, now);
  // One line goes in, so the first result is the one needed. Without a quote the list is empty and
  // `sums` is undefined, which the next check catches.
  const [sums] = priced.quote ? lineCosts([priced.quote.line], NOTHING_SAVED) : [];
  if (!priced.quote || !sums) throw new Error(`The sample request "${key}" has no price`);
  const { itemBdt, deliveryBdt, deliveryMode, feeBdt, totalBdt } = priced.quote;
  // An obstacle does not prevent a quote: the estimate is stored anyway, and `autoQuote` gives the
  // reason why an admin is needed. `more` is spread a second time because the empty `quoteNote`
  // before it would otherwise wipe out a note such as the one for the watch.
  return [
    `v4ProxyRequests/${id}`,
    {
      ...asked,
      estimate: { itemBdt, deliveryBdt, deliveryMode, feeBdt, totalBdt, rate },
      autoQuote: { status: priced.obstacle ? "needs_admin" : "quoted", reason: priced.obstacle },
      ...(deliveryMode !== "instant" && { listing: UNPRICED_LISTING }),
      ...(QUOTED.includes(String(asked.status)) && { quoteNote: "", ...sums, ...more }),
    },
  ];
}

export const proxyRequestDocuments: Record<string, Plain> = Object.fromEntries(
  Object.entries(WISHES).map(([key, wish]) => requestDocument(key, wish)),
);
