import { flag, list, number, type ReadBy, record } from "../lib/record-table";

/** The state of an auction in Japan at the last check. */
export const AUCTION_SNAPSHOT = record({
  open: flag,
  priceJpy: number(0),
  /** The number of bids. */
  bids: number(0),
  endsAtMs: number(0),
  checkedAtMs: number(0),
  /** 0 when the auction has no such price. */
  buyNowJpy: number(0),
});

/** Earlier prices, the latest last. */
export const AUCTION_HISTORY = list(
  record({ priceJpy: number(0), bids: number(0), atMs: number(0) }),
);

export type LiveAuctionView = {
  live: ReadBy<typeof AUCTION_SNAPSHOT>;
  history: ReadBy<typeof AUCTION_HISTORY>;
  ended: boolean;
};

/**
 * Whether the auction is over. Late bids extend it, so only a check made after the planned end
 * can tell.
 */
export const isAuctionOver = ({ live, ended }: LiveAuctionView, now: number): boolean =>
  ended || !live.open || (live.endsAtMs <= now && live.endsAtMs <= live.checkedAtMs);

type StoredAuction = {
  auctionLive: LiveAuctionView["live"] | null;
  auctionHistory: LiveAuctionView["history"];
  auctionEnded: boolean;
};

/** The stored state of an item's auction; null before the first check. */
export const auctionViewOf = ({
  auctionLive,
  auctionHistory,
  auctionEnded,
}: StoredAuction): LiveAuctionView | null =>
  auctionLive && { live: auctionLive, history: auctionHistory, ended: auctionEnded };
