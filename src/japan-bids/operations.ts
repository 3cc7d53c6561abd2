import type { BidChoice, BidCounts } from "./bid-desk";
import type { BidRequest } from "./bid-request";
import type { StaffBidAction } from "./bid-steps";
import type { ZemBidLot } from "./zem-bid-lot";

/** The current details of a lot on Yahoo! Auctions or Mercari. */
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
  /** The lowest maximum that Zemora accepts now. */
  minMaxBidJpy: number;
  /** The winner pays the shipping within Japan. */
  winnerPaysShipping: boolean;
  /** The site's own categories, from general to specific. */
  categoryPath: string[];
};

export type DealSource = "yahoo" | "mercari";

/** A search on Japanese second-hand sites. */
export type DealSearch = { keyword: string; maxPriceJpy: number; sources: DealSource[] };

/** A current offer on these sites. */
export type DealAlertHit = {
  id: string;
  source: DealSource;
  title: string;
  imageUrl: string;
  priceJpy: number;
  isAuction: boolean;
  /** The end of an auction. */
  endsAtMs?: number;
  /** The page on this site to bid on the item or price it. */
  zemoraLink: string;
};

/** A new bid request: the lot, the maximum price and the delivery address. */
export type NewBidRequest = {
  /** The URL of the lot, as it was read. */
  url: string;
  maxBidJpy: number;
  /** A pricing category. */
  category: string;
  name: string;
  phone: string;
  address: string;
  note: string;
};

/** An event that staff record for a request. */
export type BidEvent =
  | { action: Exclude<StaffBidAction, "won" | "refund_sent"> }
  /** The refunded sum. More of the deposit may have arrived since staff opened the request. */
  | { action: "refund_sent"; amountBdt?: number }
  | {
      action: "won";
      wonPriceJpy: number;
      /** The shipping within Japan. */
      jpShippingJpy: number;
      /** The delivery to Bangladesh; null to use the price list. */
      deliveryBdt: number | null;
    };

/** The event with its request. The note is shown to the customer. */
export type StaffBidStep = { id: string; note?: string } & BidEvent;

/** Staff actions on lots on which customers bid against each other. */
export type LiveLotStep =
  | {
      action: "list";
      url: string;
      /** Empty to guess the category from the title. */
      category: string;
    }
  | { action: "refresh" | "hide"; key: string };

type Done = { ok: true };

export type BidOperations = {
  /**
   * Reads the first link in a text. `live` is set when customers bid against each other on the
   * lot.
   */
  readAuctionLot: (request: { text: string }) => {
    lot: AuctionLotPreview;
    /** Taka per yen. */
    rate: number;
    live: ZemBidLot | null;
  };
  createBidRequest: (wish: NewBidRequest) => { id: string; depositBdt: number };
  /**
   * If the paid deposit doesn't cover a higher maximum, it applies after `addBdt` more is paid.
   */
  updateBidRequest: (
    step: { id: string } & ({ action: "raise"; maxBidJpy: number } | { action: "cancel" }),
  ) => Done & { addBdt?: number };
  /** Reads the lot's current state. */
  refreshBidRequest: (request: { id: string }) => Done;
  payBidDepositFromWallet: (request: { id: string }) => Done;
  /** Refunds the deposit to the customer's wallet instead of the account that paid it. */
  bidRefundToWallet: (request: { id: string }) => { creditedBdt: number };
  /** The first requests of all times that match, and counts of all. */
  listBidRequests: (choice: BidChoice & { held: string[] }) => {
    requests: BidRequest[];
    counts: BidCounts;
  };
  adminBidAction: (step: StaffBidStep) => Done;
  adminZemBidLot: (step: LiveLotStep) => { key: string };
  previewDealAlert: (search: DealSearch) => { hits: DealAlertHit[] };
  /** Stores the search as an alert, and returns the current offers. */
  saveDealAlert: (search: DealSearch) => { hits: DealAlertHit[] };
  updateDealAlert: (step: { id: string; action: "pause" | "resume" | "delete" }) => Done;
};
