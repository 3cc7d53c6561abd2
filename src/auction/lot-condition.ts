import { ownValue } from "../lib/records";

/** How well an item is kept, best first. */
export const AUCTION_CONDITIONS = [
  "Unused",
  "Almost unused",
  "No noticeable scratches or dirt",
  "Some scratches or dirt",
  "Scratches or dirt",
  "Poor overall condition",
] as const;

export type AuctionCondition = (typeof AUCTION_CONDITIONS)[number];

/** What older lots say. */
const OLDER_CONDITIONS: Record<string, AuctionCondition> = {
  New: "Unused",
  Used: "Some scratches or dirt",
};

/** A stored condition as people read it; "—" where there is none. */
export const auctionConditionLabel = (stored: string): string =>
  ownValue(OLDER_CONDITIONS, stored) ?? (stored || "—");
