import { ownValue } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { DAY_MS, MINUTE_MS } from "../lib/time";
import {
  BID_CUTOFF_MS,
  BID_STATUS_LABELS,
  type BidStatus,
  bidIncrement,
  nextMinimumBid,
  OPEN_BID_STATUSES,
} from "../pricing/bid-pricing";
import { type BidRequest, isAmongCustomers } from "./bid-request";

type Standing = Pick<BidRequest, "status">;

export const isOpenBid = ({ status }: Standing): boolean => OPEN_BID_STATUSES.includes(status);

const DEPOSIT_COMES_BACK: Sentence = {
  en: "Not won — deposit comes back",
  bn: "জেতা হয়নি — ডিপোজিট ফেরত আসবে",
};

/** What a status is called, if it has a name. */
export const bidStatusLabel = (
  status: string,
  { refundDue }: Pick<BidRequest, "refundDue">,
): Sentence | undefined =>
  status === "lost" && refundDue ? DEPOSIT_COMES_BACK : ownValue(BID_STATUS_LABELS, status);

/** On these staff are still bidding. */
export const BIDDING_STATUSES: readonly BidStatus[] = ["active", "bid_placed", "outbid"];

/** Nothing more happens with these, unless a deposit has to go back. */
export const ENDED_BID_STATUSES: readonly BidStatus[] = ["lost", "cancelled", "expired"];

/** Where a request may stand when staff record what has happened. */
const STAFF_STEPS = {
  bid_placed: ["active", "outbid"],
  outbid: ["active", "bid_placed"],
  won: BIDDING_STATUSES,
  undo_won: ["won"],
  lost: BIDDING_STATUSES,
  cancel: ["awaiting_deposit", ...BIDDING_STATUSES],
} satisfies Record<string, readonly BidStatus[]>;

export type StaffBidAction = keyof typeof STAFF_STEPS | "refund_sent";

/** What happens to a bid in Japan. */
const IN_JAPAN: readonly StaffBidAction[] = ["bid_placed", "outbid", "won", "lost"];

/** Nothing can have happened in Japan while customers still bid against each other here. */
export const isTooEarly = (action: StaffBidAction, request: BidRequest): boolean =>
  IN_JAPAN.includes(action) && isOpenBid(request) && isAmongCustomers(request);

export const mayStaffRecord = (action: StaffBidAction, request: BidRequest): boolean => {
  if (action === "refund_sent") return request.refundDue;
  const statuses: readonly BidStatus[] = STAFF_STEPS[action];
  return statuses.includes(request.status) && !isTooEarly(action, request);
};

/** Whether a bid of Zemora's still stands in Japan. A raise since then doesn't take it back. */
const hasStandingBid = ({ history }: Pick<BidRequest, "history">): boolean =>
  history.findLast(({ status }) => status === "bid_placed" || status === "outbid")?.status ===
  "bid_placed";

/** Once Zemora bids in Japan, there is no way back. */
export const mayCustomerCancel = (
  bid: Pick<BidRequest, "status" | "liveWinner" | "history">,
): boolean => isOpenBid(bid) && !hasStandingBid(bid) && !bid.liveWinner;

export const canDeleteBidRequest = ({
  status,
  refundDue,
}: Pick<BidRequest, "status" | "refundDue">): boolean =>
  ENDED_BID_STATUSES.includes(status) && !refundDue;

/** The lowest new maximum that changes anything. */
export const lowestRaiseJpy = (
  request: Pick<BidRequest, "maxBidJpy" | "currentPriceJpy" | "bids">,
): number => Math.max(request.maxBidJpy + bidIncrement(request.maxBidJpy), nextMinimumBid(request));

/** So long before a lot's end Zemora needs the deposit. */
const DEPOSIT_LEAD_MS = 15 * MINUTE_MS;

/** Until when the deposit has to come; among customers the bidding closes earlier. */
export const depositDeadlineMs = (
  { endsAtMs, liveLotKey }: Pick<BidRequest, "endsAtMs" | "liveLotKey">,
  now: number,
): number => Math.min(endsAtMs - (liveLotKey ? BID_CUTOFF_MS : DEPOSIT_LEAD_MS), now + DAY_MS);
