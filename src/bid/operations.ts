import type { ZemBidLot } from "./zem-bid-lot";

/** A lot on Yahoo! Auctions or Mercari, as its page shows it now. */
export type AuctionLotPreview = {
  url: string;
  title: string;
  images: string[];
  source: ZemBidLot["source"];
  conditionText: string;
  sellerRating?: string;
  currentPriceJpy: number;
  bids: number;
  open: boolean;
  endsAtMs: number;
  /** The lowest maximum that Zemora can bid with now. */
  minMaxBidJpy: number;
  /** For the way within Japan. */
  winnerPaysShipping: boolean;
  /** The site's own categories, the widest first. */
  categoryPath: string[];
};

export type DealSource = "yahoo" | "mercari";

/** What somebody looks for on Japanese second-hand sites. */
export type DealSearch = { keyword: string; maxPriceJpy: number; sources: DealSource[] };

/** Something that is offered there now. */
export type DealAlertHit = {
  id: string;
  source: DealSource;
  title: string;
  imageUrl: string;
  priceJpy: number;
  isAuction: boolean;
  /** When an auction ends. */
  endsAtMs?: number;
  /** Where on this site it can be bid on or priced. */
  zemoraLink: string;
};

export type BidOperations = {
  /** Reads the first link in a text; `live` when customers bid on the lot among themselves. */
  readAuctionLot: (request: { text: string }) => {
    lot: AuctionLotPreview;
    /** Taka for a Yen. */
    rate: number;
    live: ZemBidLot | null;
  };
  previewDealAlert: (search: DealSearch) => { hits: DealAlertHit[] };
};
