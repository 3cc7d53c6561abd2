import type { SellerCondition } from "../../../src/picks/daily-item";

export const COMMENT_FIRST: SellerCondition = {
  key: "comment_first",
  label: "The seller wants a comment before anybody buys.",
  blocks: false,
};

export const NO_RETURNS: SellerCondition = {
  key: "no_returns",
  label: "The seller takes nothing back.",
  blocks: false,
};

/** Sellers put a buyer's name into the title, and nobody else may buy. */
export const reservedFor = (name: string): SellerCondition => ({
  key: "reserved",
  label: `Reserved for ${name}`,
  blocks: true,
});
