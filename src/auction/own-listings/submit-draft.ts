/*
 * Checks a draft before handing it to submitAuctionListingForReview, and turns a refusal into a
 * sentence for the seller.
 */
import { doc, getDoc } from "firebase/firestore";
import { attempt, Refused, type Result } from "../../lib/result";
import { db } from "../../platform/handles";
import type { AuctionListing } from "../auction-listing";
import { submitAuctionListingForReview } from "../change-lot";
import { NOT_APPROVED_TO_SELL } from "../not-approved";

/** Submits a draft, if its seller is approved and it has a category and a price. */
export const submitDraft = ({
  id,
  sellerId,
  category,
  startingBidBdt,
}: AuctionListing): Promise<Result> =>
  attempt(
    async () => {
      // Read afresh on each attempt, so an approval given since the page was opened counts.
      const profile = await getDoc(doc(db, "v4Users", sellerId));
      // A missing profile or field gives undefined, which is refused just like false.
      if (profile.get("isSellerApproved") !== true) throw new Refused(NOT_APPROVED_TO_SELL);
      // Both are checked after the approval, so an unapproved seller isn't sent to fill in details
      // first.
      if (!category || startingBidBdt <= 0) {
        throw new Refused({
          en: "This draft has no category or no starting price yet. Cancel it, then relist it to fill them in.",
          bn: "এই ড্রাফটে ক্যাটাগরি বা শুরুর দাম নেই। এটি বাতিল করুন, তারপর আবার দিন বোতাম চেপে সেগুলো লিখুন।",
        });
      }
      await submitAuctionListingForReview(id);
    },
    {
      tag: "[v4 auction] submitting a draft failed:",
      fallback: {
        en: "Could not submit this listing. Check your connection and try again.",
        bn: "লটটি জমা দেওয়া যায়নি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
      },
    },
  );
