import { type BidRequest, bidRequestNeedsStaff } from "../../../japan-bids/bid-request";
import { markBidRequestsSeen } from "../../../japan-bids/change-bid-request";

/** Takes requests off the count of new ones. Another look at them brings another try. */
export function markBidsSeen(requests: readonly BidRequest[]): void {
  const ids = requests.filter(bidRequestNeedsStaff).map(({ id }) => id);
  if (ids.length > 0) markBidRequestsSeen(ids).catch(() => {});
}
