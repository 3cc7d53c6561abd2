import type { Sentence } from "../lib/sentence";
import type { RatingLevel } from "../order/rating-levels";
import type { RatingCounts } from "./rating-counts";

export type PlacedBid = {
  /** "outbid" means that another member's maximum is higher. */
  outcome: "leading" | "raised_max" | "buy_now" | "outbid";
  /** The lot's new price. */
  priceBdt: number;
  leading: boolean;
  myMaxBdt: number;
  reserveMet: boolean;
};

/** A member's ratings from auction deals. */
export type MemberRatings = {
  name: string;
  summary: {
    /** The number of good ratings minus bad ones. */
    score: number;
    goodPct: number | null;
    total: RatingCounts;
    asSeller: RatingCounts;
    asBuyer: RatingCounts;
    /** The ratings of recent periods. */
    windows: { label: Sentence; counts: RatingCounts }[];
  };
  /** Newest first. */
  recent: MemberRating[];
};

export type MemberRating = {
  /** The id of the deal's order. */
  id: string;
  level: RatingLevel;
  atMs: number;
  comment: string;
  itemTitle: string;
  /** The rated member's public reply; may be empty. */
  reply: string;
};

export type SellerTool =
  | { op: "add_note"; listingId: string; text: string }
  | { op: "cancel_bidder"; listingId: string; bidderId: string; block: boolean }
  | { op: "block"; bidderId: string }
  | { op: "reply_rating"; orderId: string; text: string };

export type AuctionOperations = {
  /** The back end's time, at which lots close. */
  auctionClock: (request: Record<string, never>) => { nowMs: number };
  placeV4AuctionBid: (request: { listingId: string; maxBidBdt: number }) => PlacedBid;
  /**
   * Sells the lot to the highest bidder. For a sold lot without an order, it creates the order.
   */
  acceptV4AuctionTopBid: (request: { listingId: string }) => { orderId: string };
  auctionRatings: (request: { uid: string }) => MemberRatings;
  /** Returns the watched lots, or how many members watch the given lot. */
  auctionWatch: (request: { op: "mine" } | { listingId: string; on: boolean }) => {
    ids?: string[];
    watchCount?: number;
  };
  auctionSellerTool: (request: SellerTool) => { done: true };
};
