import type { Sentence } from "../../src/lib/sentence";
import type { SellerCondition } from "../../src/picks/daily-item";
import type { ShopKey } from "./shops";

/** Whether an option is in stock. */
export type Stock = "in" | "out" | "unknown";

/** What a shop's page says about an item, whatever its price and stock. */
export type Description = {
  title: string;
  description: string;
  /** The shop's category path: "カメラ > フィルムカメラ". */
  trail: string;
  brand?: string;
  /** The seller's description of a used item's condition. New items have none. */
  used?: string;
  /** Choices such as sizes, with the stock of each option. */
  options?: Record<string, Record<string, Stock>>;
  /** The seller's conditions for buyers. */
  terms?: SellerCondition[];
  /** Why the item may not be imported into Bangladesh. */
  ban?: Sentence;
  /** The text in English; the shop's own if it has none. */
  english: { title: string; points: string[] };
  /** Its category in English: "Health & Beauty > Sunscreen". */
  place?: string;
};

/** An auction as its page shows it. */
export type Lot = {
  id: string;
  series: {
    source: "yahoo-auctions" | "mercari";
    buyNowJpy?: number;
    /** The winner pays for shipping within Japan. */
    winnerPaysShipping?: true;
    /** The seller restricts who may bid. */
    limitsBidders?: true;
    sellerRating?: string;
  };
  priceJpy: number;
  bidCount: number;
  /** The bids so far, oldest first; empty if the page doesn't list them. */
  bids: { priceJpy: number; atMs: number }[];
  endsAtMs: number;
  open: boolean;
};

/** An item in Japan as its page shows it at a given time. */
export type JapanItem = {
  shop: ShopKey;
  /** The shop's own item number. */
  id: string;
  url: string;
  /** Addresses of the photos, the main one first. */
  images: string[];
  good: Description;
  /** The current bid for auctions; 0 if the page shows no price. */
  priceJpy: number;
  isGone: boolean;
  /** Auctions only. */
  lot: Lot | null;
};
