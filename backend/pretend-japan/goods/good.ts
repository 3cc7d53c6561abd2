import type { Description } from "../../japan/item";

/** A product page of a Japanese shop. */
export type Good = Description & {
  /** Missing if the page shows no price. Two prices alternate every ten minutes. */
  priceJpy?: number | [number, number];
  /** Photo names, main photo first. */
  photos: string[];
  /** "silent": the shop doesn't answer. "sought": sold out every other hour. */
  state?: "sold" | "silent" | "sought";
  /** Its category in Zem Shop: "Health & Beauty > Sunscreen". */
  place: string;
};

/** Goods by the link of their page. */
export type GoodsByLink = Record<string, Good>;
