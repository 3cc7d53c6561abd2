import type { AuctionListing } from "../../../auction/auction-listing";
import { isListingUnseenByStaff, markAuctionListingsSeen } from "../../../auction/change-lot";

/** Takes lots off the count of new ones. Should it fail, they only stay new. */
export function markLotsSeen(lots: readonly AuctionListing[]): void {
  const unseen = lots.filter(isListingUnseenByStaff).map(({ id }) => id);
  if (unseen.length > 0) markAuctionListingsSeen(unseen).catch(() => {});
}
