import { list, number, oneOf, type ReadBy, record, text, texts, time } from "../lib/record-table";
import { HOUR_MS, MINUTE_MS } from "../lib/time";

/** A lot that members bid on, `v4AuctionListings/{id}`. */
const AUCTION_LISTING = record({
  status: oneOf("draft", "pending_review", "open", "sold", "expired_unsold", "cancelled"),
  /** Who leads, or has won; empty while nobody has bid. */
  currentBidderId: text(),
  title: text(),
  description: text(),
  brand: text(),
  model: text(),
  category: text(),
  keywords: list(String, 15),
  /** Addresses of the photos, the main one first. */
  images: texts,
  /** "Bangladesh", or a place in Japan. */
  location: text(),
  /** The starting bid until somebody has bid. */
  currentBidBdt: number(),
  bidCount: number(),
  /** Null for a lot that can't be bought at once. */
  buyNowPriceBdt: (stored) => number(0)(stored) || null,
  closesAt: time,
  createdAt: time,
  updatedAt: time,
});

export type AuctionListing = ReadBy<typeof AUCTION_LISTING> & { id: string };

export function toAuctionListing(id: string, stored: unknown): AuctionListing {
  const lot = AUCTION_LISTING(stored);
  return { ...lot, id, createdAt: lot.createdAt || lot.updatedAt };
}

/** "59 min", "1 hour" or "3 days"; "Ended" once no time is left. */
export function lotTimeLeftText(closesAt: number, now: number): string {
  const minutes = Math.floor((closesAt - now) / MINUTE_MS);
  if (closesAt <= now) return "Ended";
  if (minutes < 60) return `${Math.max(1, minutes)} min`;
  const hours = Math.floor((closesAt - now) / HOUR_MS);
  const [count, unit] = hours < 24 ? [hours, "hour"] : [Math.floor(hours / 24), "day"];
  return `${count} ${unit}${count === 1 ? "" : "s"}`;
}
