import type { BidRequest } from "./bid-request";

/** The displayed name of the lot's site. */
export const auctionSourceLabel = (source: BidRequest["source"] | "yahoo"): string =>
  source === "mercari" ? "Mercari" : "Yahoo! Auctions";
