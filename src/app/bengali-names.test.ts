/*
 * Checks that each name the site offers in its lists has an entry in the Bengali tables, so that a
 * new category, condition or district can't be added without one. Each row pairs a table with the
 * names that must be in it. Only the presence of an entry is checked, not its wording.
 */
import { expect, test } from "vitest";
import { AUCTION_CATEGORY_TREE } from "../auction/categories";
import { AUCTION_CONDITIONS } from "../auction/lot-condition";
import { JP_PREFECTURES } from "../auction/prefectures";
import { BENGALI_NAMES } from "../base/bengali-names";
import { CATEGORY_TREE } from "../base/category-tree";
import { SHOP_DEPARTMENTS } from "../base/departments";
import { BANGLADESH_DISTRICTS, BD_DISTRICTS } from "../lib/districts";
import { CONDITION_LABELS } from "../picks/daily-item";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../pricing/categories";
import { PRODUCT_CONDITIONS } from "../seller/product-form";
import { SELLER_AVAILABILITY_OPTIONS } from "../seller/seller-application";
import { HELP_OPTIONS } from "../site/consult/help-options";
import { FAQ_CATEGORIES } from "../site/help/faq";

/**
 * Lists the keys together with their values: `{ A: ["b", "c"] }` becomes `["A", "b", "c"]`. The
 * depth of 2 opens first the pairs, then the arrays in them.
 */
const allOf = (tree: Record<string, readonly string[]>) => Object.entries(tree).flat(2);

/** Shop names aren't translated. */
const SHOPS_IN_JAPAN = ["Amazon Japan", "Rakuten", "Mercari", "Yahoo Auctions"];

const { lists, places } = BENGALI_NAMES;

test.each([
  ["departments and their subcategories", lists, allOf(CATEGORY_TREE)],
  ["what departments say of themselves", lists, SHOP_DEPARTMENTS.map(({ tagline }) => tagline)],
  ["categories of the auction", lists, allOf(AUCTION_CATEGORY_TREE)],
  ["kinds of items from Japan", lists, PRICING_CATEGORIES.map(pricingCategoryLabel)],
  ["conditions in the shop", lists, PRODUCT_CONDITIONS],
  ["conditions of lots", lists, AUCTION_CONDITIONS],
  ["conditions in Japan", lists, Object.values(CONDITION_LABELS)],
  ["kinds of questions", lists, FAQ_CATEGORIES.filter((name) => !SHOPS_IN_JAPAN.includes(name))],
  ["ways to keep the stock up to date", lists, SELLER_AVAILABILITY_OPTIONS],
  ["what businesses can ask for", lists, HELP_OPTIONS.map(({ label }) => label)],
  ["districts, in both spellings", places, [...BD_DISTRICTS, ...BANGLADESH_DISTRICTS]],
  ["prefectures", places, JP_PREFECTURES],
])("Bengali readers have names for all %s", (_what, table, names) => {
  // Comparing the missing names with an empty list makes a failure print them. `hasOwn` ignores
  // inherited properties, which `in` would count as names.
  expect(names.filter((name) => !Object.hasOwn(table, name))).toEqual([]);
});
