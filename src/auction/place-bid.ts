/*
 * Sends a member's bid, or a seller's acceptance of the top bid, to the backend. Both functions
 * first refuse what can be ruled out locally, which saves a call and gives an exact reason, and
 * then go through callOperation.
 */
import { type Result, refuse } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { AuctionListing } from "./auction-listing";
import type { PlacedBid } from "./operations";

/** Places a maximum bid for the signed-in member. */
export async function placeAuctionBid(
  listingId: string,
  maxBidBdt: number,
): Promise<Result<PlacedBid>> {
  // Turns away NaN, fractions such as 10.5, zero, negatives and integers too large to be held
  // exactly.
  if (!Number.isSafeInteger(maxBidBdt) || maxBidBdt <= 0) {
    return refuse({
      en: "Enter your bid as a whole number of Taka.",
      bn: "বিড টাকার পূর্ণ সংখ্যায় লিখুন।",
    });
  }
  // A repeated bid counts once, as the message below tells the member, which is why the call is
  // marked repeatable.
  return callOperation(
    "placeV4AuctionBid",
    { listingId, maxBidBdt },
    {
      tag: "[v4 auction] bid failed:",
      fallback: {
        en: "Could not place your bid right now. Please try again.",
        bn: "এখন বিড করা যাচ্ছে না। আবার চেষ্টা করুন।",
      },
      unknown: {
        en: "The connection broke before we could tell you whether your bid counts. As soon as we know, it is shown here. You can also bid the same again: it counts once.",
        bn: "আপনার বিড পৌঁছেছে কি না জানানোর আগেই সংযোগ কেটে গেছে। জানামাত্র এখানে দেখাব। একই বিড আবার দিলেও একবারই ধরা হবে।",
      },
      isRepeatable: true,
    },
  );
}

/** Sells the lot at the current price. For a sold lot without an order, it creates the order. */
export async function acceptAuctionTopBid({
  id,
  status,
  bidCount,
  currentBidderId,
}: AuctionListing): Promise<Result<{ orderId: string }>> {
  // A sold lot passes, so that a sale left without its order can be finished.
  if (status !== "open" && status !== "sold")
    return refuse({
      en: "This lot is not open.",
      bn: "এই লটে এখন বিড চলছে না।",
    });
  // Applies to open lots alone; a sold lot isn't held back by a bidCount of 0.
  if (status === "open" && (bidCount === 0 || !currentBidderId)) {
    return refuse({
      en: "No bids have been placed yet.",
      bn: "এখনো কেউ বিড করেননি।",
    });
  }
  return callOperation(
    "acceptV4AuctionTopBid",
    { listingId: id },
    {
      tag: "[v4 auction] accept failed:",
      fallback: {
        en: "Could not close this lot right now. Please try again.",
        bn: "এখন লটটি বন্ধ করা যাচ্ছে না। আবার চেষ্টা করুন।",
      },
      isRepeatable: true,
    },
  );
}
