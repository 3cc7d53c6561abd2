import { roundHalfUp } from "../lib/money";
import {
  documentOf,
  type FieldReader,
  flag,
  number,
  numberOrNull,
  oneOf,
  orNull,
  type ReadBy,
  record,
  seenTime,
  text,
  time,
  word,
} from "../lib/record-table";
import { asNumber } from "../lib/records";

/** So many things can be asked for at once. */
export const MAX_REQUEST_ITEMS = 10;

/** Above this value together, staff price a request instead of the automatic quote. */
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

const whole =
  (least: number, most: number): FieldReader<number> =>
  (stored) =>
    roundHalfUp(number(least, most)(stored));

/** The price of one item as the request page shows it, in whole Taka. */
const ESTIMATE = record({
  itemBdt: taka,
  /** Null while nobody can tell. */
  deliveryBdt: orNull(taka),
  deliveryMode: oneOf("instant", "weigh", "contact"),
  feeBdt: taka,
  totalBdt: taka,
  /** Taka for a Yen. */
  rate: number(0),
});

export type ProxyRequestEstimate = ReadBy<typeof ESTIMATE>;

/** What became of pricing it without a person: "quoted", or "needs_admin" with the reason. */
const AUTO_QUOTE = record({ status: word<"quoted" | "needs_admin">(), reason: text() });

/** The item that Zemora has put into its own shop because of the request. */
const LISTING = record({
  status: word<"live" | "draft" | "none">(),
  url: text(),
  priceBdt: (stored) => asNumber(Number(stored)),
  reason: text(),
});

/** A customer's wish to have one thing bought in Japan, `v4ProxyRequests/{id}`. */
export const PROXY_REQUEST = record({
  status: word<ProxyRequestStatus>(),

  buyerId: text(),
  buyerName: text(),
  buyerPhone: text(),
  buyerAddress: text(),
  buyerEmail: text(200),

  productTitle: text(300),
  productUrl: text(500),
  /** Of older requests, for one of the sample goods in `PROXY_CATALOG`. */
  productId: text(),
  imageUrl: text(500),
  /** The shop, as customers know it. */
  marketplace: text(),
  /** The shop's price, or the customer's budget for an item without a link. */
  jpyPrice: whole(0, 100_000_000),
  quantity: whole(1, 20),
  variant: text(500),
  /** The shop has it in sizes or colours, and nobody had named one when it was priced. */
  needsChoice: flag,
  condition: text(500),
  notes: text(1_000),
  pricingCategory: text(500),
  estimate: orNull(ESTIMATE),

  /** The first of the requests that were sent together; empty for one alone. */
  batchId: text(),
  batchSize: whole(0, MAX_REQUEST_ITEMS),

  /** The quote. What isn't there yet is null. */
  productCostBdt: orNull(taka),
  feeBdt: orNull(taka),
  shippingBdt: orNull(taka),
  subtotalBdt: orNull(taka),
  /** Taka for a Yen, as on the order. */
  fxRate: numberOrNull,
  marketRate: numberOrNull,
  quoteNote: text(),
  /** Empty where staff have written the note, as with the two below. */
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
  /** When staff last looked at it. */
  staffSeenAt: seenTime,
});

export const toProxyRequest = documentOf(PROXY_REQUEST);

export type ProxyRequest = ReturnType<typeof toProxyRequest>;

export type ProxyQuotePrice = {
  productCostBdt: number;
  feeBdt: number;
  /** Null when the quote says nothing of it. */
  shippingBdt: number | null;
  subtotalBdt: number;
};

/** The price that was offered, whatever has become of it; null before there is one. */
export function quotedPrice(request: ProxyRequest): ProxyQuotePrice | null {
  const { productCostBdt, feeBdt, shippingBdt, subtotalBdt } = request;
  if (productCostBdt === null || feeBdt === null || subtotalBdt === null) return null;
  return { productCostBdt, feeBdt, shippingBdt, subtotalBdt };
}

/** Whether its customer still has to say which size or colour to buy. */
export const lacksChoice = ({
  needsChoice,
  variant,
}: Pick<ProxyRequest, "needsChoice" | "variant">): boolean => needsChoice && !variant.trim();

/** Whether there is a price for its customer to look at before deciding. */
export const isWaitingForCustomer = (request: ProxyRequest): boolean =>
  quotedPrice(request) !== null && ["quoted", "clarification_requested"].includes(request.status);

export const isWaitingForStaff = ({ status }: Pick<ProxyRequest, "status">): boolean =>
  status === "pending_review" || status === "clarification_requested";

/** Whether it waits for staff, and none of them has looked at it since it last changed. */
export const isUnseenProxyRequest = (
  request: Pick<ProxyRequest, "status" | "staffSeenAt" | "createdAt" | "updatedAt">,
): boolean => {
  const { staffSeenAt, createdAt, updatedAt } = request;
  return isWaitingForStaff(request) && (!staffSeenAt || staffSeenAt < (updatedAt || createdAt));
};
