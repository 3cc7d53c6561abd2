import {
  anyNumber,
  documentOf,
  flag,
  number,
  numberOrNull,
  oneOf,
  orNull,
  type ReadBy,
  record,
  rounded,
  seenTime,
  text,
  time,
  word,
} from "../lib/record-table";

/** The most items that can be requested together. */
export const MAX_REQUEST_ITEMS = 10;

/** Above this total value, staff calculate the quote instead of the automatic pricing. */
export const MAX_AUTO_QUOTE_JPY = 200_000;

export const PROXY_REQUEST_STATUSES = [
  "pending_review",
  "quoted",
  "clarification_requested",
  "accepted",
  "declined",
  "unavailable",
] as const;

export type ProxyRequestStatus = (typeof PROXY_REQUEST_STATUSES)[number];

const taka = number(0);

/** The price of one item as shown on the request page, in whole Taka. */
const ESTIMATE = record({
  itemBdt: taka,
  /** Null when unknown. */
  deliveryBdt: orNull(taka),
  deliveryMode: oneOf("instant", "weigh", "contact"),
  feeBdt: taka,
  totalBdt: taka,
  /** Taka per yen. */
  rate: number(0),
});

export type ProxyRequestEstimate = ReadBy<typeof ESTIMATE>;

/** The result of the automatic pricing: "quoted", or "needs_admin" with the reason. */
const AUTO_QUOTE = record({ status: word<"quoted" | "needs_admin">(), reason: text() });

/** The item that Zemora added to its own shop because of the request. */
const LISTING = record({
  status: word<"live" | "draft" | "none">(),
  url: text(),
  priceBdt: anyNumber,
  reason: text(),
});

/** A customer's request to buy one item in Japan, `v4ProxyRequests/{id}`. */
export const PROXY_REQUEST = record({
  status: word<ProxyRequestStatus>(),

  buyerId: text(),
  buyerName: text(),
  buyerPhone: text(),
  buyerAddress: text(),
  buyerEmail: text(200),

  productTitle: text(300),
  productUrl: text(500),
  /** Only in older requests, for a sample item in `PROXY_CATALOG`. */
  productId: text(),
  imageUrl: text(500),
  /** The displayed name of the shop. */
  marketplace: text(),
  /** The shop's price, or the customer's budget for an item without a link. */
  jpyPrice: rounded(0, 100_000_000),
  quantity: rounded(1, 20),
  variant: text(500),
  /** The item has sizes or colours, and none was selected when it was priced. */
  needsChoice: flag,
  condition: text(500),
  notes: text(1_000),
  pricingCategory: text(500),
  estimate: orNull(ESTIMATE),

  /**
   * The id of the first request that was sent together with this one; empty for a single request.
   */
  batchId: text(),
  batchSize: rounded(0, MAX_REQUEST_ITEMS),

  /** The parts of the quote; null until they are known. */
  productCostBdt: orNull(taka),
  feeBdt: orNull(taka),
  shippingBdt: orNull(taka),
  subtotalBdt: orNull(taka),
  /** Taka per yen, also used for the order. */
  fxRate: numberOrNull,
  marketRate: numberOrNull,
  quoteNote: text(),
  /** Empty when staff wrote the note, as are the next two fields. */
  quoteNoteBn: text(),
  autoQuote: orNull(AUTO_QUOTE),
  listing: orNull(LISTING),

  customerQuestion: text(),
  declineReason: text(),
  declineReasonBn: text(),
  unavailableNote: text(),
  unavailableNoteBn: text(),
  /** The same as the request's own id. */
  orderId: text(),

  createdAt: time,
  updatedAt: time,
  /** When staff last opened the request. */
  staffSeenAt: seenTime,
});

export const toProxyRequest = documentOf(PROXY_REQUEST);

export type ProxyRequest = ReturnType<typeof toProxyRequest>;

export type ProxyQuotePrice = {
  productCostBdt: number;
  feeBdt: number;
  /** Null when the quote has no separate delivery price. */
  shippingBdt: number | null;
  subtotalBdt: number;
};

/** The price that was offered, whatever its current status; null before the first quote. */
export function quotedPrice(request: ProxyRequest): ProxyQuotePrice | null {
  const { productCostBdt, feeBdt, shippingBdt, subtotalBdt } = request;
  if (productCostBdt === null || feeBdt === null || subtotalBdt === null) return null;
  return { productCostBdt, feeBdt, shippingBdt, subtotalBdt };
}

/** Whether the customer still has to choose a size or colour. */
export const needsVariantChoice = ({
  needsChoice,
  variant,
}: Pick<ProxyRequest, "needsChoice" | "variant">): boolean => needsChoice && !variant.trim();

/** Whether the customer has a price to decide on. */
export const isWaitingForCustomer = (request: ProxyRequest): boolean =>
  quotedPrice(request) !== null && ["quoted", "clarification_requested"].includes(request.status);

/** In these statuses a request waits for staff. */
export const WAITING_REQUEST_STATUSES: readonly ProxyRequestStatus[] = [
  "pending_review",
  "clarification_requested",
];

export const isWaitingForStaff = ({ status }: Pick<ProxyRequest, "status">): boolean =>
  WAITING_REQUEST_STATUSES.includes(status);

/** Whether the request waits for staff and changed since they last opened it. */
export const isUnseenProxyRequest = (
  request: Pick<ProxyRequest, "status" | "staffSeenAt" | "createdAt" | "updatedAt">,
): boolean => {
  const { staffSeenAt, createdAt, updatedAt } = request;
  return isWaitingForStaff(request) && (!staffSeenAt || staffSeenAt < (updatedAt || createdAt));
};
