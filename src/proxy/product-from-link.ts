/** The details read from an item's page in a Japanese shop, flea market or auction. */
export type ProductFromLink = {
  url: string;
  /** As written by the shop, usually in Japanese. */
  title: string;
  /** For an auction, the current bid; 0 when the page has no price. */
  priceJpy: number;
  buyNowJpy?: number;
  description: string;
  images: string[];
  brand: string;
  /** "New", "Used", "Other" or empty. */
  condition: string;
  /** The shop's own text for the condition. */
  conditionText: string;
  /** The shop's own categories, from general to specific. */
  categoryPath: string[];
  /** The shop's key in the page reader. */
  source: string;
  sourceLabel: string;
  itemId?: string;
  /** False when sold out; missing when unknown. */
  available?: boolean;
  /** The item has variants, such as sizes, and the buyer has to choose one. */
  hasChoices?: boolean;
};

/** Suggestions for a Zem Shop listing; unknown fields are missing. */
export type ListingAssist = {
  titleEn?: string;
  /** A department of the shop. */
  category?: string;
  subcategory?: string;
  highlights?: string[];
  brand?: string;
  model?: string;
};
