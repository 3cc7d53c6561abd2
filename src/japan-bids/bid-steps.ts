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
import { type BidRequest, isInCustomerBidding } from "./bid-request";

type Standing = Pick<BidRequest, "status">;

export const isOpenBid = ({ status }: Standing): boolean => OPEN_BID_STATUSES.includes(status);

const DEPOSIT_COMES_BACK: Sentence = {
  en: "Not won — deposit comes back",
  bn: "জেতা হয়নি — ডিপোজিট ফেরত আসবে",
};

/** The label of a status; undefined for an unknown one. */
export const bidStatusLabel = (
  status: string,
  { refundDue }: Pick<BidRequest, "refundDue">,
): Sentence | undefined =>
  status === "lost" && refundDue ? DEPOSIT_COMES_BACK : ownValue(BID_STATUS_LABELS, status);

/** The statuses in which staff are still bidding. */
export const BIDDING_STATUSES: readonly BidStatus[] = ["active", "bid_placed", "outbid"];

/** The final statuses. Only a refund of the deposit can follow. */
export const ENDED_BID_STATUSES: readonly BidStatus[] = ["lost", "cancelled", "expired"];

/** The statuses in which staff can record each event. */
const STAFF_STEPS = {
  bid_placed: ["active", "outbid"],
  outbid: ["active", "bid_placed"],
  won: BIDDING_STATUSES,
  undo_won: ["won"],
  lost: BIDDING_STATUSES,
  cancel: ["awaiting_deposit", ...BIDDING_STATUSES],
} satisfies Record<string, readonly BidStatus[]>;

export type StaffBidAction = keyof typeof STAFF_STEPS | "refund_sent" | "refund_not_sent";

/** The events of a bid in Japan. */
const IN_JAPAN: readonly StaffBidAction[] = ["bid_placed", "outbid", "won", "lost"];

/** True for events in Japan while customers still bid against each other here. */
export const isTooEarly = (action: StaffBidAction, request: BidRequest): boolean =>
  IN_JAPAN.includes(action) && isOpenBid(request) && isInCustomerBidding(request);

/** True while the customer can't spend the refund in the wallet, as staff may just have sent it. */
export const isRefundHeld = ({ heldUntilMs }: Pick<BidRequest, "heldUntilMs">): boolean =>
  heldUntilMs > Date.now();

export const mayStaffRecord = (action: StaffBidAction, request: BidRequest): boolean => {
  if (action === "refund_sent") return request.refundDue || isRefundHeld(request);
  if (action === "refund_not_sent") return isRefundHeld(request);
  const statuses: readonly BidStatus[] = STAFF_STEPS[action];
  return statuses.includes(request.status) && !isTooEarly(action, request);
};

/** Whether Zemora's bid is still valid in Japan. A later raise doesn't withdraw it. */
const hasStandingBid = ({ history }: Pick<BidRequest, "history">): boolean =>
  history.findLast(({ status }) => status === "bid_placed" || status === "outbid")?.status ===
  "bid_placed";

/** Customers can't cancel once Zemora has bid in Japan. */
export const mayCustomerCancel = (
  bid: Pick<BidRequest, "status" | "liveWinner" | "history">,
): boolean => isOpenBid(bid) && !hasStandingBid(bid) && !bid.liveWinner;

export const canDeleteBidRequest = ({
  status,
  refundDue,
  heldUntilMs,
}: Pick<BidRequest, "status" | "refundDue" | "heldUntilMs">): boolean =>
  ENDED_BID_STATUSES.includes(status) && !refundDue && !isRefundHeld({ heldUntilMs });

/** The lowest new maximum that has an effect. */
export const lowestRaiseJpy = (
  request: Pick<BidRequest, "maxBidJpy" | "currentPriceJpy" | "bids">,
): number => Math.max(request.maxBidJpy + bidIncrement(request.maxBidJpy), nextMinimumBid(request));

/** Zemora needs the deposit at least this long before the end. */
const DEPOSIT_LEAD_MS = 15 * MINUTE_MS;

/** The deadline for the deposit. It is earlier when customers bid against each other first. */
export const depositDeadlineMs = (
  { endsAtMs, liveLotKey }: Pick<BidRequest, "endsAtMs" | "liveLotKey">,
  now: number,
): number => Math.min(endsAtMs - (liveLotKey ? BID_CUTOFF_MS : DEPOSIT_LEAD_MS), now + DAY_MS);
