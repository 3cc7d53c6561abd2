/*
 * Checks that the department records, the category names and the slug function agree. Departments
 * are looked up in two ways: loosely by name, with "Other" as the fallback, and strictly by slug,
 * with undefined for a miss. Path parsing is stricter than the name look-up and gives null when it
 * finds no place.
 */
import { describe, expect, it } from "vitest";
import { categorySlug } from "./category-slug";
import {
  parseCategoryPath,
  SHOP_DEPARTMENT_NAMES,
  SUBCATEGORY_COUNT,
  subcategoriesOf,
  subcategoryBySlug,
} from "./category-tree";
import { departmentByName, departmentBySlug, SHOP_DEPARTMENTS } from "./departments";

it("has a record for each department and every subcategory once", () => {
  // The comparison includes the order, so a department added to one list must take the same
  // position in the other.
  expect(SHOP_DEPARTMENTS.map(({ name }) => name)).toEqual(SHOP_DEPARTMENT_NAMES);
  expect(SUBCATEGORY_COUNT).toBe(234);
  // The set counts a repeated name once, so a subcategory under two departments can't go
  // unnoticed.
  expect(new Set(SHOP_DEPARTMENT_NAMES.flatMap(subcategoriesOf)).size).toBe(234);
});

it.each([
  ["Home Décor", "home-d-cor"],
  ["Women's Clothing", "womens-clothing"],
  ["Kids’ Shoes", "kids-shoes"],
  ["Storage (SSD, HDD, USB)", "storage-ssd-hdd-usb"],
  ["TV, Audio & Electronics Accessories", "tv-audio-electronics-accessories"],
  [undefined, ""],
])("names %s %s in addresses", (name, slug) => {
  // Apostrophes vanish before other signs become hyphens, hence "womens" and not "women-s". The
  // "é" is outside a-z and leaves a hyphen, while the one from a closing bracket is cut off.
  expect(categorySlug(name)).toBe(slug);
});

describe("a department", () => {
  it.each([
    ["cameras & lenses", "Cameras & Photography"],
    ["  WATCHES ", "Watches & Jewelry"],
    ["", "Other"],
    ["Toys", "Other"],
  ])("is found by the name %j", (text, name) => {
    expect(departmentByName(text).name).toBe(name);
  });

  it("is found by its slug", () => {
    expect(departmentBySlug("health-beauty")?.name).toBe("Health & Beauty");
    expect(departmentBySlug("health-and-beauty")).toBeUndefined();
    expect(departmentBySlug("")).toBeUndefined();
  });

  it("knows its subcategories by its exact name only", () => {
    expect(subcategoriesOf("Health & Beauty")).toContain("Sunscreen");
    // "constructor" makes sure that a property inherited by plain objects isn't taken for a
    // department.
    expect(["health & beauty", "Other", "constructor"].flatMap(subcategoriesOf)).toEqual([]);
    expect(subcategoryBySlug("Fashion & Apparel", "womens-clothing")).toBe("Women's Clothing");
    expect(subcategoryBySlug("Fashion & Apparel", "")).toBeUndefined();
  });
});

it.each([
  ["health & beauty > sunscreen", "Health & Beauty", "Sunscreen"],
  ["Health & Beauty › Sunscreen", "Health & Beauty", "Sunscreen"],
  ["Health & Beauty/Sunscreen", "Health & Beauty", "Sunscreen"],
  ["Health & Beauty > Sunscreen > SPF 50", "Health & Beauty", "Sunscreen"],
  ["sunscreen", "Health & Beauty", "Sunscreen"],
  ["fashion & apparel > men’s shoes", "Fashion & Apparel", "Men's Shoes"],
  ["Sunglasses", "Watches & Jewelry", "Sunglasses"],
  ["Other", "Other", ""],
])("reads %s", (text, category, subcategory) => {
  // Levels below the second are dropped, and a subcategory alone is enough to find its department.
  expect(parseCategoryPath(text)).toEqual({ category, subcategory });
});

it.each(["", "  ", "Other > Anything", "Japanese Skincare & Beauty > Sunscreen", "> Sunscreen"])(
  "finds no place in %j",
  (text) => {
    // A department's earlier name isn't accepted here, although `departmentByName` knows it.
    expect(parseCategoryPath(text)).toBeNull();
  },
);
