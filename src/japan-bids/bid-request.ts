import {
  anyNumber,
  flag,
  list,
  oneOf,
  orNull,
  type ReadBy,
  record,
  seenTime,
  text,
  textOrNull,
  time,
} from "../lib/record-table";
import { asText } from "../lib/records";
import type { BidStatus } from "../pricing/bid-pricing";

/** The price including delivery, if the lot is won at the maximum. */
const ESTIMATE = record({
  totalBdt: anyNumber,
  itemBdt: anyNumber,
  feeBdt: anyNumber,
  feePct: anyNumber,
  /** Null when unknown. */
  deliveryBdt: orNull(anyNumber),
  deliveryKnown: flag,
  /** The shipping within Japan, included in the item's price. */
  jpShippingJpy: anyNumber,
});

const STEP = record({
  at: time,
  status: text(),
  by: text(),
  note: text(),
  /** Empty when a person wrote the note. */
  noteBn: text(),
});

/**
 * A customer's request that Zemora bids on a lot in Japan, `v4BidRequests/{id}`. Sums are whole
 * yen or Taka, times are milliseconds. Only the back end changes it, except `staffSeenAt`.
 */
export const BID_REQUEST = record({
  status: (stored) => (asText(stored) || "awaiting_deposit") as BidStatus,

  buyerId: text(),
  buyerName: text(),
  buyerPhone: text(),
  buyerAddress: text(),
  /** From the customer. */
  note: text(),

  source: oneOf("yahoo-auctions", "mercari"),
  lotId: text(),
  url: text(),
  title: text(),
  imageUrl: text(),
  /** A pricing category. */
  category: (stored) => asText(stored) || "default",
  categoryLabel: text(),

  /** The lot's state when it was last read. */
  currentPriceJpy: anyNumber,
  bids: anyNumber,
  endsAtMs: anyNumber,
  lastCheckedAt: time,
  winnerPaysShipping: flag,
  /** The seller decides who can bid. */
  bidderRestricted: flag,

  /** The most that the customer pays for the lot itself. */
  maxBidJpy: anyNumber,
  /** Taka per yen, for all sums of this request. */
  rate: anyNumber,
  estimate: ESTIMATE,

  depositBdt: anyNumber,
  depositOrderId: text(),
  depositPaid: flag,
  depositPaidFrom: text(),
  /** The deposit must be refunded. */
  refundDue: flag,
  /** "wallet", or the method of staff's refund. */
  refundedTo: text(),
  /**
   * The customer took the refund into the wallet, but can't spend it until then: staff may just
   * have sent it. 0 when staff have answered.
   */
  heldUntilMs: anyNumber,
  /** The new maximum, which applies once the additional deposit is paid. */
  wantedMaxJpy: orNull(anyNumber),

  wonPriceJpy: orNull(anyNumber),
  finalTotalBdt: orNull(anyNumber),
  /** The part that the deposit doesn't cover. */
  finalDueBdt: orNull(anyNumber),
  finalOrderId: textOrNull,

  /** All events, oldest first. */
  history: list(STEP),
  createdAt: time,
  staffSeenAt: seenTime,

  /** The key of the lot on which customers bid against each other; may be empty. */
  liveLotKey: textOrNull,
  /** This request has the highest maximum among the customers. */
  liveLeading: flag,
  /** The bidding among customers is over, and this request won it. */
  liveWinner: flag,
});

export type BidRequest = ReadBy<typeof BID_REQUEST> & { id: string };

export const parseBidRequest = (requestId: string, stored: unknown): BidRequest => ({
  ...BID_REQUEST(stored),
  id: requestId,
});

export const bidRequestLastActivityMs = ({
  createdAt,
  history,
}: Pick<BidRequest, "createdAt" | "history">): number =>
  Math.max(createdAt, ...history.map(({ at }) => at));

/**
 * True while customers still bid against each other. Zemora then bids in Japan for the highest
 * one.
 */
export const isInCustomerBidding = ({
  liveLotKey,
  liveWinner,
}: Pick<BidRequest, "liveLotKey" | "liveWinner">): boolean => Boolean(liveLotKey) && !liveWinner;

/** True when Zemora can bid in Japan. */
export const canZemoraBid = (request: BidRequest): boolean =>
  request.status === "active" && !isInCustomerBidding(request);

/** True when staff have to bid or refund money, and haven't seen the latest change. */
export const bidRequestNeedsStaff = (request: BidRequest): boolean =>
  (canZemoraBid(request) || request.refundDue) &&
  request.staffSeenAt < bidRequestLastActivityMs(request);
