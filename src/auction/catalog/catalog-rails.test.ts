/*
 * Checks the category counts and the rails built from them, using the same eight lots for both.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../../lib/sentence";
import { toAuctionListing } from "../auction-listing";
import { catalogCategories } from "./catalog-categories";
import { catalogRails } from "./catalog-rails";

/**
 * The pen closes first; the bags follow, with 0 to 6 bids.
 */
const lots = [
  toAuctionListing("pen", { category: "Office & Business", closesAt: 1 }),
  ...Array.from({ length: 7 }, (_, at) =>
    toAuctionListing(`bag-${at}`, { category: "Fashion", closesAt: 2 + at, bidCount: at }),
  ),
];

test("categories that staff no longer offer stay while a lot needs them", () => {
  const categories = catalogCategories(["Pets", "Fashion"], lots);
  expect(categories).toEqual([
    { name: "Pets", count: 0 },
    { name: "Fashion", count: 7 },
    { name: "Office & Business", count: 1 },
  ]);
});

test("every rail has lots, at most six, and leads to all of them", () => {
  const rails = catalogRails(
    lots,
    catalogCategories(["Pets", "Fashion"], lots),
    (name) => `«${name}»`,
  );
  // Seven bags are cut to six. "Pets" has no lots and no lot has a buy-now price, so those rails
  // are missing.
  expect(rails.map(({ title, lots: shown }) => [inEnglish(title), shown.length])).toEqual([
    ["Ending soon", 6],
    ["New arrivals", 6],
    ["Most bids", 6],
    ["Fashion", 6],
    ["Office & Business", 1],
  ]);
  // bag-6 leads with 6 bids.
  expect(rails[2]?.lots[0]?.id).toBe("bag-6");
  expect(rails[3]?.query).toEqual({ category: "Fashion" });
});
