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

/** The fixed phrases of shops and auction sites in Japan. */
const JAPANESE_CONDITIONS: Record<string, AuctionCondition> = {
  未使用: "Unused",
  "新品、未使用": "Unused",
  未使用に近い: "Almost unused",
  目立った傷や汚れなし: "No noticeable scratches or dirt",
  やや傷や汚れあり: "Some scratches or dirt",
  傷や汚れあり: "Scratches or dirt",
  全体的に状態が悪い: "Poor overall condition",
};

/** The English name of a Japanese condition, for `named`. Other texts stay as they are. */
export const conditionFromJapan = (text: string): string =>
  ownValue(JAPANESE_CONDITIONS, text.trim()) ?? text;

/** The label of a stored condition; "—" when there is none. */
export const auctionConditionLabel = (stored: string): string =>
  ownValue(OLDER_CONDITIONS, stored) ?? (stored || "—");
