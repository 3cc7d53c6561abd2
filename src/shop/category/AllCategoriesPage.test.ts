/*
 * Checks `findCategories` with whole-department matches, subcategory matches, spaces and capitals,
 * and a word that matches nothing.
 */
import { expect, test } from "vitest";
import { subcategoriesOf } from "../../base/category-tree";
import { findCategories } from "./AllCategoriesPage";

/**
 * Stands for a department's full list, so the cases needn't repeat it.
 */
const ALL = "all of them";

test.each([
  ["sunscreen", { "Health & Beauty": ["Sunscreen"] }],
  [
    "bag",
    {
      "Computers & Laptops": ["Laptop Bags & Sleeves"],
      "Cameras & Photography": ["Camera Bags"],
      "Bags, Wallets & Travel": ALL,
    },
  ],
  ["  SPORTS ", { "Sports & Outdoor": ALL }],
  ["other", { Other: ALL }],
  ["zzz", {}],
])("“%s” leaves the categories that go with it", (typed, expected) => {
  // A list as long as the full one becomes `ALL`; shorter lists are compared name by name.
  const found = findCategories(typed).map(({ department: { name }, subcategories }) => [
    name,
    subcategories.length === subcategoriesOf(name).length ? ALL : subcategories,
  ]);
  expect(Object.fromEntries(found)).toEqual(expected);
});
