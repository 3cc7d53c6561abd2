import type { BidRequest } from "./bid-request";

/** How customers call the site that a lot is on. */
export const auctionSourceLabel = (source: BidRequest["source"] | "yahoo"): string =>
  source === "mercari" ? "Mercari" : "Yahoo! Auctions";
