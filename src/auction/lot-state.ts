import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS } from "../lib/time";
import type { AuctionListing } from "./auction-listing";

type Lot = Pick<AuctionListing, "status" | "closesAt" | "endedReason">;

/** Past its end a lot takes no bids, though the back end may not have closed it yet. */
export const isOpenForBidding = ({ status, closesAt }: Lot, now: number): boolean =>
  status === "open" && (closesAt === 0 || closesAt > now);

/** When the bidding ends, or has ended: a sale and a cancellation can come before the time. */
export const lotEndsAt = ({
  closesAt,
  soldAt,
  cancelledAt,
}: Pick<AuctionListing, "closesAt" | "soldAt" | "cancelledAt">): number =>
  Math.min(closesAt, soldAt || cancelledAt || closesAt);

/** The seller hasn't sent it in, or Zemora hasn't approved it. */
export const isNotYetLive = ({ status }: Lot): boolean =>
  status === "draft" || status === "pending_review";

export const hasBids = ({
  bidCount,
  currentBidderId,
}: Pick<AuctionListing, "bidCount" | "currentBidderId">): boolean =>
  bidCount > 0 && Boolean(currentBidderId);

/** "2d 3h", "3h 5m", "5m" and, in the last minute, "48s". */
export function lotTimeLeft(closesAt: number, now: number): string {
  const left = closesAt - now;
  const days = Math.floor(left / DAY_MS);
  const hours = Math.floor((left % DAY_MS) / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);
  if (days > 0) return `${days}d ${hours}h`;
  if (hours > 0) return `${hours}h ${minutes}m`;
  return minutes > 0 ? `${minutes}m` : `${Math.floor(left / SECOND_MS)}s`;
}

/** How a lot stands that takes no bids. */
export function lotStatusText({ status, endedReason }: Lot): string {
  switch (status) {
    case "open":
      return "Ended — closing now";
    case "sold":
      return "Ended — sold";
    case "cancelled":
      return "Cancelled";
    case "expired_unsold":
      return endedReason === "reserve_not_met" ? "Ended — reserve not met" : "Ended — no bids";
    case "draft":
      return "Draft";
    default:
      return "Waiting for approval";
  }
}
