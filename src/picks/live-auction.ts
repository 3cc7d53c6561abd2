import { flag, list, number, type ReadBy, record } from "../lib/record-table";

/** An auction in Japan as it stood when somebody looked last. */
export const AUCTION_SNAPSHOT = record({
  open: flag,
  priceJpy: number(0),
  /** How many bids there were. */
  bids: number(0),
  endsAtMs: number(0),
  checkedAtMs: number(0),
  /** 0 where the seller names none. */
  buyNowJpy: number(0),
});

/** The prices that were seen, the latest last. */
export const AUCTION_HISTORY = list(
  record({ priceJpy: number(0), bids: number(0), atMs: number(0) }),
);

export type LiveAuctionView = {
  live: ReadBy<typeof AUCTION_SNAPSHOT>;
  history: ReadBy<typeof AUCTION_HISTORY>;
  ended: boolean;
};

/**
 * Late bids move the end, so a look from before the planned end doesn't tell whether it is over:
 * only the next look does.
 */
export const isAuctionOver = ({ live, ended }: LiveAuctionView, now: number): boolean =>
  ended || !live.open || (live.endsAtMs <= now && live.endsAtMs <= live.checkedAtMs);

type StoredAuction = {
  auctionLive: LiveAuctionView["live"] | null;
  auctionHistory: LiveAuctionView["history"];
  auctionEnded: boolean;
};

/** What is stored with an item of its auction; null before anybody has looked. */
export const auctionViewOf = ({
  auctionLive,
  auctionHistory,
  auctionEnded,
}: StoredAuction): LiveAuctionView | null =>
  auctionLive && { live: auctionLive, history: auctionHistory, ended: auctionEnded };
