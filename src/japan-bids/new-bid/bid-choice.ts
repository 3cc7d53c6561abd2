import { text } from "../../lib/record-table";
import { asRecord } from "../../lib/records";
import { detectCategory } from "../../pricing/detect-category";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import type { ReadAuction } from "./use-lot-reader";

/** The visitor's input for a lot, which is restored after signing in. */
export type BidChoice = {
  /** The URL of the lot. */
  url: string;
  /** In yen, as typed. */
  max: string;
  /** A pricing category. */
  category: string;
};

export function readBidChoice(kept: unknown): BidChoice {
  const { url, max, category } = asRecord(kept);
  const read = text();
  return { url: read(url), max: read(max), category: read(category) || "default" };
}

/** The initial values for a lot: the lowest maximum, and the category guessed from its title. */
export const firstChoice = (
  { lot, live }: ReadAuction,
  pricing: MasterPricingConfig,
): BidChoice => ({
  url: lot.url,
  max: String(lot.minMaxBidJpy),
  category: live?.category ?? detectCategory(pricing, lot.title, lot.categoryPath.join(" ")),
});
