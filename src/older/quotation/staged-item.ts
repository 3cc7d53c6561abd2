/** OLDER. Products that staff send from a shop's page to their next quotation. */
import { documentOf, number, record, text, time } from "../../lib/record-table";
import { ownValue } from "../../lib/records";
import type { QuoteCategory } from "./line-pricing";

export const QUOTE_STAGING = "quoteStaging";

/** `quoteStaging/{id}`, written by the team's browser extension. */
export const STAGED_QUOTE_ITEM = record({
  productName: text(),
  /** The address of the product's page. */
  url: text(),
  priceJPY: number(),
  /** A key of the price table, such as "camera_lens". */
  category: text(),
  imageUrl: text(),
  createdAt: time,
  /** "used" when it is on a quotation. */
  status: text(),
  usedAt: time,
});

export const toStagedQuoteItem = documentOf(STAGED_QUOTE_ITEM);

export type StagedQuoteItem = ReturnType<typeof toStagedQuoteItem>;

const STAGED_CATEGORY_MAP: Record<string, QuoteCategory> = {
  mobile: "phone",
  laptop: "laptop",
  tablet: "ipad",
  gaming_console: "gaming",
  camera_body: "camera",
  camera_lens: "camera",
  watch: "watch",
  cosmetics: "cosmetics",
  shoes: "shoes",
};

export const stagedCategory = ({ category }: StagedQuoteItem): QuoteCategory =>
  ownValue(STAGED_CATEGORY_MAP, category) ?? "other";
