/*
 * Works out why an item can't be bought, testing for availability first, then for an ended
 * auction, and last reading the status.
 */
import { type DailyItem, isAvailable } from "../daily-item";
import { isYahooAuctionUrl } from "../item-marketplace";
import { auctionViewOf, isAuctionOver } from "../live-auction";

/** Why an item can no longer be bought. */
export type Unavailability = "auction ended" | "sold" | "unavailable";

export function isEndedAuction(item: DailyItem, now: number): boolean {
  const view = auctionViewOf(item);
  const isOver = item.auctionEnded || (view !== null && isAuctionOver(view, now));
  return isOver && isYahooAuctionUrl(item.link);
}

/** Null while it can be bought. */
export function unavailabilityOf(item: DailyItem, now: number): Unavailability | null {
  if (isAvailable(item)) return null;
  // Must precede the status test: an ended auction with the status "sold" reports "auction ended".
  if (isEndedAuction(item, now)) return "auction ended";
  return item.status === "sold" ? "sold" : "unavailable";
}
