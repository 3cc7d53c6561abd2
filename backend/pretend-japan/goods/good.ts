import type { Sentence } from "../../../src/lib/sentence";
import type { SellerCondition } from "../../../src/picks/daily-item";

/** Whether a shop still has one of an item's options. */
type Stock = "in" | "out" | "unknown";

/** What a page in a Japanese shop says of the one thing that it sells. */
export type Good = {
  title: string;
  description: string;
  /** The shop's own categories, from the widest: "カメラ > フィルムカメラ". */
  trail: string;
  /** Missing where the page shows none; of two, each holds for ten minutes at a time. */
  priceJpy?: number | [number, number];
  /** Names of the photos, the main one first. */
  photos: string[];
  brand?: string;
  /** The seller's words for the condition of something used; without them it is new. */
  used?: string;
  /** Such as sizes, each with its stock. */
  options?: Record<string, Record<string, Stock>>;
  /** "silent": the shop doesn't answer. "sought": sold out every other hour. */
  state?: "sold" | "silent" | "sought";
  /** What the seller asks of the buyer. */
  terms?: SellerCondition[];
  /** Why it may not be brought into Bangladesh. */
  ban?: Sentence;

  /** What a person who reads Japanese would write of it. */
  english: { title: string; points: string[] };
  /** Where it would stand in Zem Shop: "Health & Beauty > Sunscreen". */
  place: string;
};

/** Goods by the link of their page. */
export type GoodsByLink = Record<string, Good>;
