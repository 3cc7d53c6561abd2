import type { StaffBidAction } from "./bid-steps";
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

/** What a customer asks Zemora to bid for, up to which price, and where it is to be sent. */
export type BidWish = {
  /** Of the lot, as it was read. */
  url: string;
  maxBidJpy: number;
  /** A pricing category. */
  category: string;
  name: string;
  phone: string;
  address: string;
  note: string;
};

/** What staff record of a request; the customer reads the note. */
export type StaffBidStep = { id: string; note?: string } & (
  | { action: Exclude<StaffBidAction, "won" | "refund_sent"> }
  /** What they have sent; more may have come for the deposit since they looked. */
  | { action: "refund_sent"; amountBdt?: number }
  | {
      action: "won";
      wonPriceJpy: number;
      /** For the way within Japan. */
      jpShippingJpy: number;
      /** To Bangladesh; null leaves it to the price list. */
      deliveryBdt: number | null;
    }
);

/** What staff do with the lots on which customers bid against each other. */
export type LiveLotStep =
  | {
      action: "list";
      url: string;
      /** A pricing category; empty for the one that the title speaks of. */
      category: string;
    }
  | { action: "refresh" | "hide"; key: string };

type Done = { ok: true };

export type BidOperations = {
  /** Reads the first link in a text; `live` when customers bid on the lot among themselves. */
  readAuctionLot: (request: { text: string }) => {
    lot: AuctionLotPreview;
    /** Taka for a Yen. */
    rate: number;
    live: ZemBidLot | null;
  };
  createBidRequest: (wish: BidWish) => { id: string; depositBdt: number };
  /** A raise that the paid deposit doesn't cover holds once `addBdt` more has come. */
  updateBidRequest: (
    step: { id: string } & ({ action: "raise"; maxBidJpy: number } | { action: "cancel" }),
  ) => Done & { addBdt?: number };
  /** Reads the lot afresh. */
  refreshBidRequest: (request: { id: string }) => Done;
  payBidDepositFromWallet: (request: { id: string }) => Done;
  /** The deposit goes back into the customer's wallet instead of to where it came from. */
  bidRefundToWallet: (request: { id: string }) => { creditedBdt: number };
  adminBidAction: (step: StaffBidStep) => Done;
  adminZemBidLot: (step: LiveLotStep) => { key: string };
  previewDealAlert: (search: DealSearch) => { hits: DealAlertHit[] };
  /** Keeps looking, and answers what is there already. */
  saveDealAlert: (search: DealSearch) => { hits: DealAlertHit[] };
  updateDealAlert: (step: { id: string; action: "pause" | "resume" | "delete" }) => Done;
};
