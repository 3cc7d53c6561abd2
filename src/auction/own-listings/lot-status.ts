import type { AuctionListing, AuctionLotStatus } from "../auction-listing";

export type OwnLotFilter = AuctionLotStatus | "all";

/** In display order. */
export const LOT_STATUS_LABELS: Record<OwnLotFilter, string> = {
  all: "All listings",
  draft: "Draft",
  pending_review: "Pending review",
  open: "Open for bidding",
  sold: "Sold",
  expired_unsold: "Expired, unsold",
  cancelled: "Cancelled",
};

export const LOT_FILTERS = Object.keys(LOT_STATUS_LABELS) as OwnLotFilter[];

export const hasStatus = ({ status }: Pick<AuctionListing, "status">, filter: OwnLotFilter) =>
  filter === "all" || status === filter;

export const lotStatusLabel = ({
  status,
  endedReason,
}: Pick<AuctionListing, "status" | "endedReason">): string =>
  status === "expired_unsold" && endedReason === "reserve_not_met"
    ? "Ended below reserve"
    : LOT_STATUS_LABELS[status];
