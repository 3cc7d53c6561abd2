import type { AuctionListing } from "../../../auction/auction-listing";
import { isListingUnseenByStaff, markAuctionListingsSeen } from "../../../auction/change-lot";

/** Removes lots from the count of new ones. If it fails, they simply stay new. */
export function markLotsSeen(lots: readonly AuctionListing[]): void {
  const unseen = lots.filter(isListingUnseenByStaff).map(({ id }) => id);
  if (unseen.length > 0) markAuctionListingsSeen(unseen).catch(() => {});
}
