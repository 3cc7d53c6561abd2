import type { Sentence } from "../lib/sentence";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS } from "../lib/time";
import type { AuctionListing } from "./auction-listing";

type Lot = Pick<AuctionListing, "status" | "closesAt" | "endedReason">;

/** Checks the time too, because the back end may close a lot slightly late. */
export const isOpenForBidding = ({ status, closesAt }: Lot, now: number): boolean =>
  status === "open" && (closesAt === 0 || closesAt > now);

/** When the bidding ends or ended. A purchase or cancellation can end it early. */
export const lotEndsAt = ({
  closesAt,
  soldAt,
  cancelledAt,
}: Pick<AuctionListing, "closesAt" | "soldAt" | "cancelledAt">): number =>
  Math.min(closesAt, soldAt || cancelledAt || closesAt);

/** True until the seller submits the lot and Zemora approves it. */
export const isNotYetLive = ({ status }: Lot): boolean =>
  status === "draft" || status === "pending_review";

export const hasBids = ({
  bidCount,
  currentBidderId,
}: Pick<AuctionListing, "bidCount" | "currentBidderId">): boolean =>
  bidCount > 0 && Boolean(currentBidderId);

/** Such as "2d 3h", "3h 5m", "5m" or, in the last minute, "48s"; in Bengali "2 দিন 3 ঘণ্টা". */
export function lotTimeLeft(closesAt: number, now: number, bn = false): string {
  const [d, h, m, s] = bn ? [" দিন", " ঘণ্টা", " মিনিট", " সেকেন্ড"] : ["d", "h", "m", "s"];
  const left = closesAt - now;
  const days = Math.floor(left / DAY_MS);
  const hours = Math.floor((left % DAY_MS) / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);
  if (days > 0) return `${days}${d} ${hours}${h}`;
  if (hours > 0) return `${hours}${h} ${minutes}${m}`;
  return minutes > 0 ? `${minutes}${m}` : `${Math.floor(left / SECOND_MS)}${s}`;
}

/** The status of a lot that isn't open for bids. */
export function lotStatusText({ status, endedReason }: Lot): Sentence {
  switch (status) {
    case "open":
      return { en: "Ended — closing now", bn: "সময় শেষ — ফলাফল আসছে" };
    case "sold":
      return { en: "Ended — sold", bn: "শেষ — বিক্রি হয়েছে" };
    case "cancelled":
      return { en: "Cancelled", bn: "বাতিল" };
    case "expired_unsold":
      return endedReason === "reserve_not_met"
        ? { en: "Ended — reserve not met", bn: "শেষ — রিজার্ভ দাম ওঠেনি" }
        : { en: "Ended — no bids", bn: "শেষ — কেউ বিড করেননি" };
    case "draft":
      return { en: "Draft", bn: "ড্রাফট" };
    default:
      return { en: "Waiting for approval", bn: "অনুমোদনের অপেক্ষায়" };
  }
}
