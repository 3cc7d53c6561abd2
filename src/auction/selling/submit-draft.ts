/*
 * Checks a draft in two steps before submitting it. The seller's approval comes first, then the
 * category and the starting price; a draft that fails either step is refused and
 * submitAuctionListingForReview isn't called.
 */
import { attempt, type Result, refuse } from "../../lib/result";
import type { AuctionListing } from "../auction-listing";
import { submitAuctionListingForReview } from "../change-lot";
import { NOT_APPROVED_TO_SELL } from "../not-approved";

/** Sends a draft to Zemora, which takes no lot that nobody could bid on. */
export async function submitDraft(
  { id, category, startingBidBdt }: AuctionListing,
  isApproved: boolean,
): Promise<Result> {
  if (!isApproved) return refuse(NOT_APPROVED_TO_SELL);
  // A starting price of 0 counts as missing, like an empty category.
  if (!category || startingBidBdt <= 0) {
    return refuse(
      "This draft has no category or no starting price yet. Cancel it, then relist it to fill them in.",
    );
  }
  return attempt(() => submitAuctionListingForReview(id), {
    tag: "[v4 auction] submitting a draft failed:",
    fallback: "Could not submit this listing. Check your connection and try again.",
  });
}
