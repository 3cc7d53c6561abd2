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

/** Some sellers reserve an item by putting a buyer's name in its title. */
export const reservedFor = (name: string): SellerCondition => ({
  key: "reserved",
  label: `Reserved for ${name}`,
  blocks: true,
});
