import { text } from "../../lib/record-table";
import { asRecord } from "../../lib/records";
import { detectCategory } from "../../pricing/detect-category";
import type { MasterPricingConfig } from "../../pricing/master-pricing";
import type { ReadAuction } from "./use-lot-reader";

/** What a visitor has chosen for a lot. It is there again after signing in. */
export type BidChoice = {
  /** Of the lot that it is for. */
  url: string;
  /** As typed, in Yen. */
  max: string;
  /** A pricing category. */
  category: string;
};

export function readBidChoice(kept: unknown): BidChoice {
  const { url, max, category } = asRecord(kept);
  const read = text();
  return { url: read(url), max: read(max), category: read(category) || "default" };
}

/** What a lot begins with: the lowest maximum, and the kind of item that its title speaks of. */
export const firstChoice = (
  { lot, live }: ReadAuction,
  pricing: MasterPricingConfig,
): BidChoice => ({
  url: lot.url,
  max: String(lot.minMaxBidJpy),
  category: live?.category ?? detectCategory(pricing, lot.title, lot.categoryPath.join(" ")),
});
