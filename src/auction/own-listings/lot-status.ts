/*
 * Holds the wording and order of lot statuses, and the test that filters lots by them. The filter
 * list is derived from the label table, so the two can't disagree.
 */
import type { Bilingual } from "../../lib/sentence";
import type { AuctionListing, AuctionLotStatus } from "../auction-listing";

export type OwnLotFilter = AuctionLotStatus | "all";

/** In display order. */
export const LOT_STATUS_LABELS: Record<OwnLotFilter, Bilingual> = {
  all: { en: "All listings", bn: "সব লট" },
  draft: { en: "Draft", bn: "ড্রাফট" },
  pending_review: { en: "Pending review", bn: "অনুমোদনের অপেক্ষায়" },
  open: { en: "Open for bidding", bn: "বিড চলছে" },
  sold: { en: "Sold", bn: "বিক্রি হয়েছে" },
  expired_unsold: { en: "Expired, unsold", bn: "শেষ, বিক্রি হয়নি" },
  cancelled: { en: "Cancelled", bn: "বাতিল" },
};

/**
 * Object.keys returns these names in the order written above, which makes that order the display
 * order. The cast is needed because it is typed as string[].
 */
export const LOT_FILTERS = Object.keys(LOT_STATUS_LABELS) as OwnLotFilter[];

export const hasStatus = ({ status }: Pick<AuctionListing, "status">, filter: OwnLotFilter) =>
  filter === "all" || status === filter;

/**
 * A lot that missed its reserve is still filtered and counted as expired_unsold; just its label
 * differs.
 */
export const lotStatusLabel = ({
  status,
  endedReason,
}: Pick<AuctionListing, "status" | "endedReason">): Bilingual =>
  status === "expired_unsold" && endedReason === "reserve_not_met"
    ? { en: "Ended below reserve", bn: "রিজার্ভ দাম ওঠেনি" }
    : LOT_STATUS_LABELS[status];
