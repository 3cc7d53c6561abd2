/** What was read from the page of a shop, a flea market or an auction in Japan. */
export type ProductFromLink = {
  url: string;
  /** As the shop writes it, mostly in Japanese. */
  title: string;
  /** An auction's present bid; 0 where the page shows no price. */
  priceJpy: number;
  buyNowJpy?: number;
  description: string;
  images: string[];
  brand: string;
  /** "New", "Used", "Other" or empty. */
  condition: string;
  /** The shop's own words for the condition. */
  conditionText: string;
  /** The shop's own categories, the widest first. */
  categoryPath: string[];
  /** The reader's key for the shop. */
  source: string;
  sourceLabel: string;
  itemId?: string;
  /** False when it is sold out; missing when nobody can tell. */
  available?: boolean;
  /** There are several of it, such as sizes, and a buyer has to name one. */
  hasChoices?: boolean;
};

/** Help with a listing for Zem Shop; what could not be found out is missing. */
export type ListingAssist = {
  titleEn?: string;
  /** A department of the shop. */
  category?: string;
  subcategory?: string;
  highlights?: string[];
  brand?: string;
  model?: string;
};
