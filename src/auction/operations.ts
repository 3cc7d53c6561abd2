import type { Sentence } from "../lib/sentence";
import type { RatingLevel } from "../order/rating-levels";
import type { RatingCounts } from "./rating-counts";

export type PlacedBid = {
  /** "outbid": another member's maximum is higher. */
  outcome: "leading" | "raised_max" | "buy_now" | "outbid";
  /** The lot's price now. */
  priceBdt: number;
  leading: boolean;
  myMaxBdt: number;
  reserveMet: boolean;
};

/** How a member's deals at auctions went, as others rate them. */
export type MemberRatings = {
  name: string;
  summary: {
    /** Good ratings less bad ones. */
    score: number;
    goodPct: number | null;
    total: RatingCounts;
    asSeller: RatingCounts;
    asBuyer: RatingCounts;
    /** Recent periods. */
    windows: { label: Sentence; counts: RatingCounts }[];
  };
  /** The newest first. */
  recent: MemberRating[];
};

export type MemberRating = {
  /** The deal's order. */
  id: string;
  level: RatingLevel;
  atMs: number;
  comment: string;
  itemTitle: string;
  /** Public, by whoever was rated; empty without one. */
  reply: string;
};

export type SellerTool =
  | { op: "add_note"; listingId: string; text: string }
  | { op: "cancel_bidder"; listingId: string; bidderId: string; block: boolean }
  | { op: "block"; bidderId: string }
  | { op: "reply_rating"; orderId: string; text: string };

export type AuctionOperations = {
  /** The time by which lots close. */
  auctionClock: (request: Record<string, never>) => { nowMs: number };
  placeV4AuctionBid: (request: { listingId: string; maxBidBdt: number }) => PlacedBid;
  /** The seller sells to whoever leads; for a lot that is sold, makes the order if it is missing. */
  acceptV4AuctionTopBid: (request: { listingId: string }) => { orderId: string };
  auctionRatings: (request: { uid: string }) => MemberRatings;
  /** Answers the watched lots, or how many watch the lot now. */
  auctionWatch: (request: { op: "mine" } | { listingId: string; on: boolean }) => {
    ids?: string[];
    watchCount?: number;
  };
  auctionSellerTool: (request: SellerTool) => { done: true };
};
