import {
  lacksChoice,
  PROXY_REQUEST,
  PROXY_REQUEST_STATUSES,
  toProxyRequest,
} from "../../src/proxy/request";
import { QUOTE_LEAD, QUOTE_LEAD_STATUSES } from "../../src/quotation/quote-lead";
import type { Plain } from "../platform/values";
import {
  type AccessTable,
  all,
  anyone,
  byIdOnly,
  fits,
  keeps,
  leavesOrdersAlone,
  moves,
  own,
  type RequestedWrite,
  staff,
  startsNow,
  where,
} from "./rules";

/**
 * What is sent together is priced with the first of it. Sent without that one, it would wait for staff
 * with the figures of its customer's own browser.
 */
function comesWithFirst({ uid, id, after, read, readAfter }: RequestedWrite): boolean {
  if (!after.batchId || after.batchId === id) return true;
  const first = `v4ProxyRequests/${after.batchId}`;
  const sent = readAfter(first);
  return read(first) === null && sent?.batchId === after.batchId && sent?.buyerId === uid;
}

/** What a customer says of an item. Price and state are for Zemora to tell. */
const asksForItem = all(
  fits(
    PROXY_REQUEST,
    ...(["status", "createdAt", "batchId", "batchSize"] as const),
    ...(["buyerId", "buyerName", "buyerPhone", "buyerAddress", "buyerEmail"] as const),
    ...(["productTitle", "productUrl", "imageUrl", "marketplace", "jpyPrice"] as const),
    ...(["quantity", "variant", "condition", "notes", "pricingCategory", "estimate"] as const),
  ),
  where("status", "pending_review"),
  startsNow,
  leavesOrdersAlone,
  comesWithFirst,
  ({ after }) => Boolean(after.productTitle && after.jpyPrice && after.quantity),
);

const isOpenChoice = (id: string, request: Plain): boolean =>
  lacksChoice(toProxyRequest({ id, data: () => request }));

/** The order comes with it, in the same write. */
const acceptsQuote = all(
  fits(PROXY_REQUEST, "status", "orderId", "variant"),
  moves("status", ["quoted"], ["accepted"]),
  // The price is for what was asked, so that only an open choice is still made.
  (change) => isOpenChoice(change.id, change.before) || keeps("variant")(change),
  ({ id, after }) => !isOpenChoice(id, after),
  ({ id, after, readAfter }) => after.orderId === id && readAfter(`v4Orders/${id}`) !== null,
);

const declinesQuote = all(
  fits(PROXY_REQUEST, "status", "declineReason", "declineReasonBn"),
  moves("status", ["quoted"], ["declined"]),
);

const asksAboutQuote = all(
  fits(PROXY_REQUEST, "status", "customerQuestion"),
  moves("status", ["quoted"], ["clarification_requested"]),
);

const addsUp = ({ after }: RequestedWrite): boolean =>
  after.subtotalBdt ===
  Number(after.productCostBdt) + Number(after.feeBdt) + Number(after.shippingBdt);

/** Of what has become an order, staff change the order. */
const UNORDERED = PROXY_REQUEST_STATUSES.filter((status) => status !== "accepted");

const quotes = all(
  fits(
    PROXY_REQUEST,
    ...([
      "status",
      "productCostBdt",
      "feeBdt",
      "shippingBdt",
      "subtotalBdt",
      "quoteNote",
      "quoteNoteBn",
    ] as const),
  ),
  moves("status", UNORDERED, ["quoted"]),
  addsUp,
);

const findsUnavailable = all(
  fits(PROXY_REQUEST, "status", "unavailableNote", "unavailableNoteBn"),
  moves("status", UNORDERED, ["unavailable"]),
);

const reopens = all(
  fits(PROXY_REQUEST, "status", "staffSeenAt"),
  moves("status", UNORDERED, ["pending_review"]),
);

const looksAtIt = fits(PROXY_REQUEST, "staffSeenAt");

const signs = ({ visitor, after }: RequestedWrite): boolean =>
  after.handledBy === (visitor.email || visitor.uid);

/** Removing a lead, and bringing it back, is left to the back end. */
const LISTED = QUOTE_LEAD_STATUSES.filter((status) => status !== "archived");

const followsUp = all(
  fits(QUOTE_LEAD, "status", "handledBy"),
  moves("status", LISTED, LISTED),
  signs,
);

const notes = all(fits(QUOTE_LEAD, "adminNote", "handledBy"), signs);

export const proxyAccess: AccessTable = {
  v4ProxyRequests: {
    read: [own("buyerId"), staff("marketplace")],
    create: [all(own("buyerId"), asksForItem)],
    update: [
      ...[acceptsQuote, declinesQuote, asksAboutQuote].map((rule) => all(own("buyerId"), rule)),
      ...[quotes, findsUnavailable, reopens, looksAtIt].map((rule) =>
        all(staff("marketplace", "manage"), rule),
      ),
    ],
    delete: [all(staff("marketplace", "manage"), where("status", "unavailable", "declined"))],
  },

  /** Whoever holds a quotation's link can read it. */
  proxyQuotes: { read: [byIdOnly(anyone)] },

  /** Things in Japan whose price staff watch. */
  priceWatch: { read: [staff("marketplace")] },

  /** Whom a quotation is for, only staff know. */
  proxyQuoteLeads: {
    read: [staff("marketplace")],
    update: [followsUp, notes].map((rule) => all(staff("marketplace", "manage"), rule)),
  },
};
