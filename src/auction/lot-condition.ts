import { ownValue } from "../lib/records";

/** The conditions of an item, best first. */
export const AUCTION_CONDITIONS = [
  "Unused",
  "Almost unused",
  "No noticeable scratches or dirt",
  "Some scratches or dirt",
  "Scratches or dirt",
  "Poor overall condition",
] as const;

export type AuctionCondition = (typeof AUCTION_CONDITIONS)[number];

/** Maps the conditions of older lots to today's. */
const OLDER_CONDITIONS: Record<string, AuctionCondition> = {
  New: "Unused",
  Used: "Some scratches or dirt",
};

/** The label of a stored condition; "—" when there is none. */
export const auctionConditionLabel = (stored: string): string =>
  ownValue(OLDER_CONDITIONS, stored) ?? (stored || "—");
