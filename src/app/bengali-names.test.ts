import { expect, test } from "vitest";
import { EARNING_STATUS_LABELS } from "../affiliate/earnings";
import { LINK_TARGET_KIND_LABELS, LINKABLE_SITE_PAGES } from "../affiliate/links";
import { AUCTION_CATEGORY_TREE } from "../auction/categories";
import { SUPPORTED_STORES } from "../banners/marketing-samples";
import { BENGALI_NAMES } from "../base/bengali-names";
import { CATEGORY_TREE } from "../base/category-tree";
import { SHOP_DEPARTMENTS } from "../base/departments";
import { BANGLADESH_DISTRICTS, BD_DISTRICTS } from "../lib/districts";
import { PRICING_CATEGORIES, pricingCategoryLabel } from "../pricing/categories";

const allOf = (tree: Record<string, readonly string[]>) => Object.entries(tree).flat(2);

/** The services keep their names. */
const sharedPages = LINKABLE_SITE_PAGES.map(({ label }) => label).filter(
  (label) => label !== "Zem Auction",
);

test.each([
  ["departments and their subcategories", allOf(CATEGORY_TREE)],
  ["what departments say of themselves", SHOP_DEPARTMENTS.map(({ tagline }) => tagline)],
  ["categories of the auction", allOf(AUCTION_CATEGORY_TREE)],
  ["kinds of items from Japan", PRICING_CATEGORIES.map(pricingCategoryLabel)],
  ["districts, in both spellings", [...BD_DISTRICTS, ...BANGLADESH_DISTRICTS]],
  ["states of an affiliate's earnings", Object.values(EARNING_STATUS_LABELS)],
  ["kinds of links", Object.values(LINK_TARGET_KIND_LABELS)],
  ["pages that affiliates share", sharedPages],
  ["shops in Japan", SUPPORTED_STORES.map(({ kind }) => kind)],
])("Bengali readers have names for all %s", (_what, names) => {
  expect(names.filter((name) => !Object.hasOwn(BENGALI_NAMES, name))).toEqual([]);
});
