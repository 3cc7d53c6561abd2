import {
  needsVariantChoice,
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
  hasUnusedOrderId,
  isCreatedNow,
  keepsField,
  moves,
  own,
  type RequestedWrite,
  staff,
  validFields,
  where,
} from "./rules";

/**
 * Items sent together are priced with the first one. Without it, an item would reach staff with
 * prices that the customer's browser worked out.
 */
function comesWithFirst({ uid, id, after, read, readAfter }: RequestedWrite): boolean {
  if (!after.batchId || after.batchId === id) return true;
  const first = `v4ProxyRequests/${after.batchId}`;
  const sent = readAfter(first);
  return read(first) === null && sent?.batchId === after.batchId && sent?.buyerId === uid;
}

/** Customers describe the item; only Zemora sets its price and status. */
const asksForItem = all(
  validFields(
    PROXY_REQUEST,
    ...(["status", "createdAt", "batchId", "batchSize"] as const),
    ...(["buyerId", "buyerName", "buyerPhone", "buyerAddress", "buyerEmail"] as const),
    ...(["productTitle", "productUrl", "imageUrl", "marketplace", "jpyPrice"] as const),
    ...(["quantity", "variant", "condition", "notes", "pricingCategory", "estimate"] as const),
  ),
  where("status", "pending_review"),
  isCreatedNow,
  hasUnusedOrderId,
  comesWithFirst,
  ({ after }) => Boolean(after.productTitle && after.jpyPrice && after.quantity),
);

const isOpenChoice = (id: string, request: Plain): boolean =>
  needsVariantChoice(toProxyRequest({ id, data: () => request }));

/** The same write creates the order. */
const acceptsQuote = all(
  validFields(PROXY_REQUEST, "status", "orderId", "variant"),
  moves("status", ["quoted"], ["accepted"]),
  // The price is for the requested variant, so the customer may choose one only if none was
  // chosen yet.
  (change) => isOpenChoice(change.id, change.before) || keepsField("variant")(change),
  ({ id, after }) => !isOpenChoice(id, after),
  ({ id, after, readAfter }) => after.orderId === id && readAfter(`v4Orders/${id}`) !== null,
);

const declinesQuote = all(
  validFields(PROXY_REQUEST, "status", "declineReason", "declineReasonBn"),
  moves("status", ["quoted"], ["declined"]),
);

const asksAboutQuote = all(
  validFields(PROXY_REQUEST, "status", "customerQuestion"),
  moves("status", ["quoted"], ["clarification_requested"]),
);

const addsUp = ({ after }: RequestedWrite): boolean =>
  after.subtotalBdt ===
  Number(after.productCostBdt) + Number(after.feeBdt) + Number(after.shippingBdt);

/** Once a request has become an order, staff edit the order instead. */
const UNORDERED = PROXY_REQUEST_STATUSES.filter((status) => status !== "accepted");

const quotes = all(
  validFields(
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
  validFields(PROXY_REQUEST, "status", "unavailableNote", "unavailableNoteBn"),
  moves("status", UNORDERED, ["unavailable"]),
);

const reopens = all(
  validFields(PROXY_REQUEST, "status", "staffSeenAt"),
  moves("status", UNORDERED, ["pending_review"]),
);

const looksAtIt = validFields(PROXY_REQUEST, "staffSeenAt");

const namesVisitor = ({ visitor, after }: RequestedWrite): boolean =>
  after.handledBy === (visitor.email || visitor.uid);

/** Only the back end archives and restores leads. */
const LISTED = QUOTE_LEAD_STATUSES.filter((status) => status !== "archived");

const followsUp = all(
  validFields(QUOTE_LEAD, "status", "handledBy"),
  moves("status", LISTED, LISTED),
  namesVisitor,
);

const notes = all(validFields(QUOTE_LEAD, "adminNote", "handledBy"), namesVisitor);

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

  /** Anyone with the quotation's link may read it. */
  proxyQuotes: { read: [byIdOnly(anyone)] },

  /** Items in Japan whose price staff watch. */
  priceWatch: { read: [staff("marketplace")] },

  /** The customers of quotations, visible to staff only. */
  proxyQuoteLeads: {
    read: [staff("marketplace")],
    update: [followsUp, notes].map((rule) => all(staff("marketplace", "manage"), rule)),
  },
};
