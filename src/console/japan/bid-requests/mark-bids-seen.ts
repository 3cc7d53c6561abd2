import { type BidRequest, bidRequestNeedsStaff } from "../../../japan-bids/bid-request";
import { markBidRequestsSeen } from "../../../japan-bids/change-bid-request";

/** Removes requests from the count of new ones. If it fails, the next visit tries again. */
export function markBidsSeen(requests: readonly BidRequest[]): void {
  const ids = requests.filter(bidRequestNeedsStaff).map(({ id }) => id);
  if (ids.length > 0) markBidRequestsSeen(ids).catch(() => {});
}
