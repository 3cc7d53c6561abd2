import {
  flag,
  list,
  oneOf,
  orNull,
  type ReadBy,
  record,
  seenTime,
  text,
  time,
} from "../lib/record-table";
import { asText } from "../lib/records";
import type { BidStatus } from "../pricing/bid-pricing";
import { amount, category, id } from "./fields";

/** What the lot costs at the customer's door if it is won at the maximum. */
const ESTIMATE = record({
  totalBdt: amount,
  itemBdt: amount,
  feeBdt: amount,
  feePct: amount,
  /** Null while nobody can tell. */
  deliveryBdt: orNull(amount),
  deliveryKnown: flag,
  /** For the way within Japan, part of the item's price. */
  jpShippingJpy: amount,
});

const STEP = record({
  at: time,
  status: text(),
  by: text(),
  note: text(),
  /** Empty where a person has written the note. */
  noteBn: text(),
});

/**
 * A customer's wish that Zemora bid on a lot in Japan, `v4BidRequests/{id}`. Sums are whole Yen or
 * Taka, times milliseconds. Only the back end changes it, but for `staffSeenAt`.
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
  category,
  categoryLabel: text(),

  /** How the lot stood when it was last read. */
  currentPriceJpy: amount,
  bids: amount,
  endsAtMs: amount,
  lastCheckedAt: time,
  winnerPaysShipping: flag,
  /** The seller chooses who may bid. */
  bidderRestricted: flag,

  /** The most that the customer pays for the lot itself. */
  maxBidJpy: amount,
  /** Taka for a Yen, in all sums of this request. */
  rate: amount,
  estimate: ESTIMATE,

  depositBdt: amount,
  depositOrderId: text(),
  depositPaid: flag,
  depositPaidFrom: text(),
  /** The deposit has to go back. */
  refundDue: flag,
  /** "wallet", or how staff have sent it. */
  refundedTo: text(),
  /** What the maximum becomes as soon as the rest of a higher deposit has come. */
  wantedMaxJpy: orNull(amount),

  wonPriceJpy: orNull(amount),
  finalTotalBdt: orNull(amount),
  /** What of that the deposit doesn't cover. */
  finalDueBdt: orNull(amount),
  finalOrderId: id,

  /** What has happened, the oldest first. */
  history: list(STEP),
  createdAt: time,
  staffSeenAt: seenTime,

  /** The lot on which customers bid against each other, if this is one. */
  liveLotKey: id,
  /** No other customer's maximum is higher. */
  liveLeading: flag,
  /** The customers' bidding is over, and this request has won it. */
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

/** Customers still bid against each other on its lot; the highest of them goes to Japan after that. */
export const isAmongCustomers = ({
  liveLotKey,
  liveWinner,
}: Pick<BidRequest, "liveLotKey" | "liveWinner">): boolean => Boolean(liveLotKey) && !liveWinner;

/** Zemora can bid in Japan now. */
export const isToBid = (request: BidRequest): boolean =>
  request.status === "active" && !isAmongCustomers(request);

/** Staff have to bid or to send money back, and nobody has looked since it last changed. */
export const bidRequestNeedsStaff = (request: BidRequest): boolean =>
  (isToBid(request) || request.refundDue) &&
  request.staffSeenAt < bidRequestLastActivityMs(request);
