import { asList, asNumber, asText, asTexts } from "../lib/records";
import { toMillis } from "../lib/time";

const MAX_KEYWORDS = 15;

/** A lot that members bid on, `v4AuctionListings/{id}`. */
export type AuctionListing = {
  id: string;
  title: string;
  description: string;
  brand: string;
  model: string;
  category: string;
  keywords: string[];
  /** Addresses of the photos, the main one first. */
  images: string[];
  /** The starting bid until somebody has bid. */
  currentBidBdt: number;
  bidCount: number;
  /** Null for a lot that can't be bought at once. */
  buyNowPriceBdt: number | null;
  /** Milliseconds; 0 for a missing time. */
  closesAt: number;
  createdAt: number;
};

/** Reads a stored lot; what is missing or of the wrong kind gets a harmless value. */
export const toAuctionListing = (id: string, data: Record<string, unknown>): AuctionListing => ({
  id,
  title: asText(data.title),
  description: asText(data.description),
  brand: asText(data.brand),
  model: asText(data.model),
  category: asText(data.category),
  keywords: asList(data.keywords).slice(0, MAX_KEYWORDS).map(String),
  images: asTexts(data.images),
  currentBidBdt: asNumber(data.currentBidBdt),
  bidCount: asNumber(data.bidCount),
  buyNowPriceBdt: asNumber(data.buyNowPriceBdt) > 0 ? asNumber(data.buyNowPriceBdt) : null,
  closesAt: toMillis(data.closesAt),
  createdAt: toMillis(data.createdAt) || toMillis(data.updatedAt),
});

/** "59 min", "1 hour" or "3 days"; "Ended" once no time is left. */
export function lotTimeLeftText(closesAt: number, now: number): string {
  const minutes = Math.floor((closesAt - now) / 60_000);
  if (closesAt <= now) return "Ended";
  if (minutes < 60) return `${Math.max(1, minutes)} min`;
  const hours = Math.floor(minutes / 60);
  const [count, unit] = hours < 24 ? [hours, "hour"] : [Math.floor(hours / 24), "day"];
  return `${count} ${unit}${count === 1 ? "" : "s"}`;
}
