import type { AuctionListing } from "./auction-listing";

type Order = { label: string; compare: (a: AuctionListing, b: AuctionListing) => number };

const soonestFirst = (a: AuctionListing, b: AuctionListing): number => a.closesAt - b.closesAt;

const ORDERS = {
  ending: { label: "Ending soonest", compare: soonestFirst },
  newest: { label: "Newly listed", compare: (a, b) => b.createdAt - a.createdAt },
  price_asc: {
    label: "Price: low to high",
    compare: (a, b) => a.currentBidBdt - b.currentBidBdt,
  },
  price_desc: {
    label: "Price: high to low",
    compare: (a, b) => b.currentBidBdt - a.currentBidBdt,
  },
  bids: {
    label: "Most bids",
    compare: (a, b) => b.bidCount - a.bidCount || soonestFirst(a, b),
  },
} satisfies Record<string, Order>;

export type LotOrder = keyof typeof ORDERS;

export const AUCTION_SORT_OPTIONS = Object.entries(ORDERS).map(([key, { label }]) => ({
  key: key as LotOrder,
  label,
}));

/** Another key leaves the lots as they come. */
export function sortAuctionLots(lots: readonly AuctionListing[], key: string): AuctionListing[] {
  const order = AUCTION_SORT_OPTIONS.find((option) => option.key === key);
  return order ? [...lots].sort(ORDERS[order.key].compare) : [...lots];
}
