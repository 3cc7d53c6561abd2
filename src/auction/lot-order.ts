/*
 * Keeps each sort order's label and comparison together in one table, from which the type of the
 * keys, the options to choose from and the sorting itself are derived. An entry added to `ORDERS`
 * therefore reaches all three.
 */
import type { Sentence } from "../lib/sentence";
import { newestFirst } from "../lib/time";
import type { AuctionListing } from "./auction-listing";

type Order = { label: Sentence; compare: (a: AuctionListing, b: AuctionListing) => number };

const soonestFirst = (a: AuctionListing, b: AuctionListing): number => a.closesAt - b.closesAt;

const ORDERS = {
  ending: { label: { en: "Ending soonest", bn: "আগে শেষ হবে" }, compare: soonestFirst },
  newest: {
    label: { en: "Newly listed", bn: "নতুন আগে" },
    compare: newestFirst,
  },
  price_asc: {
    label: { en: "Price: low to high", bn: "দাম: কম থেকে বেশি" },
    compare: (a, b) => a.currentBidBdt - b.currentBidBdt,
  },
  price_desc: {
    label: { en: "Price: high to low", bn: "দাম: বেশি থেকে কম" },
    compare: (a, b) => b.currentBidBdt - a.currentBidBdt,
  },
  bids: {
    label: { en: "Most bids", bn: "বেশি বিড আগে" },
    // A difference of 0 is falsy, so lots with equally many bids fall through to the closing time.
    compare: (a, b) => b.bidCount - a.bidCount || soonestFirst(a, b),
  },
} satisfies Record<string, Order>;

export type LotOrder = keyof typeof ORDERS;

export const AUCTION_SORT_OPTIONS = Object.entries(ORDERS).map(([key, { label }]) => ({
  key: key as LotOrder,
  label,
}));

/** An unknown key keeps the sequence. */
export function sortAuctionLots(lots: readonly AuctionListing[], key: string): AuctionListing[] {
  // Searching the options finds only the table's own keys; `ORDERS[key]` would also find inherited
  // names such as "toString".
  const order = AUCTION_SORT_OPTIONS.find((option) => option.key === key);
  return order ? [...lots].sort(ORDERS[order.key].compare) : [...lots];
}
