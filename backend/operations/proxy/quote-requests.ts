/*
 * Prices requests that wait for an answer and stores either a binding quote or an estimate that
 * staff must confirm. Both entry points, one for a new request and one for a restart, pick the
 * unpriced requests that belong together and hand them to quoteTogether. It prices each alone,
 * shares out the group's costs and discount, writes the results and then sends one notice and at
 * most one letter. Each pass stores autoQuote on every request it handles, and isUnpriced looks
 * for exactly that, so a request is not priced twice.
 */
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded, formatYen } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { type Bilingual, joinSentences, untranslated } from "../../../src/lib/sentence";
import { HOUR_MS } from "../../../src/lib/time";
import { orderShortRef } from "../../../src/order/order-ref";
import { summarizeInstantQuotes } from "../../../src/proxy/instant-quote";
import { quoteNews } from "../../../src/proxy/quote-news";
import {
  MAX_AUTO_QUOTE_JPY,
  type ProxyRequest,
  type ProxyRequestEstimate,
  toProxyRequest,
} from "../../../src/proxy/request";
import { toProduct } from "../../japan/to-product";
import type { Outbox } from "../../outbox";
import { type Plain, Time } from "../../platform/values";
import { createRateLimit } from "../../rate-limits";
import type { Store, StoredChange, StoredRow } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { notify } from "../account/notifications";
import { findOwnOrder } from "./earlier-orders";
import { lineCosts, spreadByPrice } from "./line-costs";
import { mailPrices } from "./price-letter";
import { type PricedRequest, priceRequest } from "./price-request";
import { publishItem, UNPRICED_LISTING } from "./publish-item";

type Sums = ReturnType<typeof lineCosts>[number];

function estimateOf({ quote }: PricedRequest, sums: Sums, rate: number): ProxyRequestEstimate {
  const { productCostBdt: itemBdt, shippingBdt, feeBdt, subtotalBdt: totalBdt } = sums;
  // A null delivery means that it is not known yet. It stays null here, because the amount in
  // shippingBdt would look like a settled charge.
  const deliveryBdt = quote?.deliveryBdt === null ? null : shippingBdt;
  const deliveryMode = quote?.deliveryMode ?? "contact";
  return { itemBdt, deliveryBdt, deliveryMode, feeBdt, totalBdt, rate };
}

/** Lowers the price to that of the listing, because the quote links there. */
function limitToListing(sums: Sums, shopBdt = sums.subtotalBdt): Sums {
  // Can only lower the price. With a subtotal of 5,000 and a listing at 4,800 the difference is
  // -200; a listing at 5,200 gives 0. Without a listing, shopBdt defaults to the subtotal, which
  // also gives 0.
  const lowerBdt = Math.min(0, shopBdt - sums.subtotalBdt);
  return spreadByPrice([sums], lowerBdt)[0] ?? sums;
}

/** The note that the customer sees beside the price. */
function noteOf({ request: { jpyPrice }, priceJpy, quote }: PricedRequest, sums: Sums): Bilingual {
  // Compares the price of the request alone with its share after the group's discount: 10,000
  // alone and 9,700 in the group make 300 saved. A missing quote counts as 0, so no saving is
  // mentioned.
  const savedBdt = (quote?.totalBdt ?? 0) - sums.subtotalBdt;
  // The sentence about the shop's price depends on these formatted texts, so it never names two
  // amounts that look the same.
  const [was, is, saved] = [formatYen(jpyPrice), formatYen(priceJpy), formatTakaRounded(savedBdt)];
  return joinSentences(
    was === is
      ? ""
      : {
          en: `The shop’s price has changed from ${was} to ${is}.`,
          bn: `শপে দাম বদলেছে: ${was} ছিল, এখন ${is}।`,
        },
    savedBdt <= 0
      ? ""
      : {
          en: `${saved} is taken off, because you asked for several items.`,
          bn: `কয়েকটি পণ্য একসাথে চেয়েছেন, তাই ${saved} ছাড় পেয়েছেন।`,
        },
  );
}

/**
 * Prices requests that were sent together, at today's prices. Those that staff must quote get the
 * same figures as an estimate.
 */
function quoteTogether(store: Store, outbox: Outbox, sent: readonly ProxyRequest[], now: number) {
  // Pricing and rate are read once, so that all requests of the group are priced on the same
  // basis.
  const pricing = storedPricing(store);
  const rate = storedFxRate(store).effectiveRate;
  const all = sent.map((request) => {
    const priced = priceRequest(pricing, request, rate, now);
    // An order that the customer already has replaces any obstacle that priceRequest found.
    const order = findOwnOrder(store, request.buyerId, request.productUrl, now);
    const obstacle = order && `the customer has ordered it already (${orderShortRef(order.id)}).`;
    return obstacle ? { ...priced, obstacle } : priced;
  });
  // Counts every request of the group, including those with an obstacle. If the limit were
  // 100,000, one item at 60,000 and two at 25,000 would exceed it together, though neither request
  // does alone. A sum equal to the limit passes.
  const valueJpy = sumOf(all, ({ priceJpy, request: { quantity } }) => priceJpy * quantity);
  if (valueJpy > MAX_AUTO_QUOTE_JPY) {
    const tooDear = `together it is worth more than ${formatYen(MAX_AUTO_QUOTE_JPY)}.`;
    // Keeps an obstacle that is already there, because it says more about that single request.
    for (const priced of all) priced.obstacle ||= tooDear;
  }
  const quotes = all.map(({ quote }) => quote);
  // Requests without a quote add no line, so positions here can differ from those in the full
  // list. If the second of three has no quote, the third one's line is at index 1. That is why the
  // sum is later looked up by the line object itself.
  const lines = quotes.flatMap((quote) => quote?.line ?? []);
  const sums = lineCosts(lines, summarizeInstantQuotes(pricing, quotes).discount);

  store.together(() => {
    const quoted = store.write((batch) =>
      all.flatMap((priced) => {
        const { request, item, quote, obstacle, priceJpy, category } = priced;
        const path = `v4ProxyRequests/${request.id}`;
        const sum = quote && sums[lines.indexOf(quote.line)];
        // Notes or a variant made only of spaces count as no choice. The flag is stored beside the
        // price and doesn't stop the quote.
        const isOpenChoice =
          item && toProduct(item).hasChoices && !request.notes.trim() && !request.variant.trim();
        // Written whether or not the request is quoted, so staff also find the yen price and the
        // estimate on requests that they must answer.
        const changes: Plain = {
          autoQuote: { status: obstacle ? "needs_admin" : "quoted", reason: obstacle },
          ...(isOpenChoice && { needsChoice: true }),
          ...(category !== request.pricingCategory && { pricingCategory: category }),
          ...(sum && { jpyPrice: priceJpy, estimate: estimateOf(priced, sum, rate) }),
        };
        // The request's own status is left alone here, and the empty result keeps it out of the
        // notice and the letter.
        if (obstacle || !item || !sum) {
          const isUnknown = quote?.deliveryMode !== "instant";
          batch.update(path, { ...changes, ...(isUnknown && { listing: UNPRICED_LISTING }) });
          return [];
        }
        const { quantity } = request;
        // The listing gets the price of this request alone, without the group's discount, which
        // depends on what else was asked for.
        const asked = { item, category, quantity, quotedBdt: quote.totalBdt };
        const published = publishItem(batch, store, asked, { pricing, rate, now });
        const offered = limitToListing(sum, published?.allBdt);
        // Takes the sums from before the limit to the listing. Otherwise that reduction would be
        // presented as a discount for asking for several items.
        const note = noteOf(priced, sum);
        const offer = { ...offered, quoteNote: note.en, quoteNoteBn: note.bn };
        batch.update(path, {
          ...changes,
          ...offer,
          status: "quoted",
          ...(published && { listing: published.listing }),
          updatedAt: new Time(now),
        });
        return [{ ...request, ...offer, shopTitle: item.good.title }];
      }),
    );
    // Runs after the prices are written, and only for requests that got a quote.
    if (quoted.length > 0) notifyOfQuotes(store, outbox, quoted, now);
  });
}

/** Limits letters per address, because customers can type any. */
const letters = createRateLimit(10, HOUR_MS);

type Quoted = ProxyRequest & Sums & { shopTitle: string };

/** Sends one notice and one letter for all requests that were quoted together. */
function notifyOfQuotes(
  store: Store,
  outbox: Outbox,
  quoted: readonly Quoted[],
  now: number,
): void {
  // The list must not be empty and must belong to one customer, because the first request decides
  // who gets the notice and the letter.
  const [first] = quoted as readonly [Quoted];
  const isOne = quoted.length === 1;
  const name = `"${first.productTitle}"`;
  const what = isOne
    ? untranslated(name)
    : { en: `${quoted.length} items`, bn: `${quoted.length}টি পণ্য` };
  store.write((batch) =>
    notify(batch, {
      userId: first.buyerId,
      type: "proxy_quote_ready",
      ...quoteNews(what),
      link: accountPaths.quotes,
    }),
  );

  const to = first.buyerEmail;
  // Lower case makes different spellings of an address share one count. The notice is already
  // written at this point, so a customer without an address or over the limit still gets that.
  if (!to || letters.isReached(to.toLowerCase(), now)) return;
  letters.count(to.toLowerCase(), now);
  mailPrices(store, outbox, to, quoted);
}

const read = ({ id, data }: Pick<StoredRow, "id" | "data">): ProxyRequest =>
  toProxyRequest({ id, data: () => data });

const findRequests = (store: Store, field: string, value: string): ProxyRequest[] =>
  store.find({ collection: "v4ProxyRequests", where: [{ field, op: "==", value }] }).map(read);

/**
 * Requests left to staff keep the status pending_review, so the status alone can't tell them from
 * requests that were never priced.
 */
const isUnpriced = ({ status, autoQuote }: ProxyRequest): boolean =>
  status === "pending_review" && !autoQuote;

/** Prices a new request, together with all that were sent with it. */
export function quoteNewRequest({ id, path }: StoredChange, store: Store, outbox: Outbox): void {
  const request = read({ id, data: store.get(path) ?? {} });
  const { batchId } = request;
  // Only the request whose id is the batchId prices the batch. If A, B and C carry the batchId A,
  // the change of A prices all three, and those of B and C end here.
  if (!isUnpriced(request) || (batchId && batchId !== id)) return;
  const together = batchId ? findRequests(store, "batchId", batchId) : [request];
  quoteTogether(store, outbox, together.filter(isUnpriced), Date.now());
}

/** Prices requests that were interrupted by a restart. */
export function quoteForgottenRequests(store: Store, outbox: Outbox, now = Date.now()): void {
  const waiting = findRequests(store, "status", "pending_review").filter(isUnpriced);
  // Groups by batchId even if the request with that id is no longer waiting. If A is done, B and C
  // are still priced together.
  const firstOf = ({ id, batchId }: ProxyRequest) => batchId || id;
  for (const first of new Set(waiting.map(firstOf))) {
    const together = waiting.filter((request) => firstOf(request) === first);
    quoteTogether(store, outbox, together, now);
  }
}
