import type { Sentence } from "../../../src/lib/sentence";
import type { SellerCondition } from "../../../src/picks/daily-item";

/** Whether an option is in stock. */
type Stock = "in" | "out" | "unknown";

/** A product page of a Japanese shop. */
export type Good = {
  title: string;
  description: string;
  /** The shop's category path: "カメラ > フィルムカメラ". */
  trail: string;
  /** Missing if the page shows no price. Two prices alternate every ten minutes. */
  priceJpy?: number | [number, number];
  /** Photo names, main photo first. */
  photos: string[];
  brand?: string;
  /** The seller's description of a used item's condition. New items have none. */
  used?: string;
  /** Choices such as sizes, with the stock of each option. */
  options?: Record<string, Record<string, Stock>>;
  /** "silent": the shop doesn't answer. "sought": sold out every other hour. */
  state?: "sold" | "silent" | "sought";
  /** The seller's conditions for buyers. */
  terms?: SellerCondition[];
  /** Why the item may not be imported into Bangladesh. */
  ban?: Sentence;

  /** The listing's text in English. */
  english: { title: string; points: string[] };
  /** Its category in Zem Shop: "Health & Beauty > Sunscreen". */
  place: string;
};

/** Goods by the link of their page. */
export type GoodsByLink = Record<string, Good>;
