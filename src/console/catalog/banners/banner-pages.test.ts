/*
 * Checks the department search and the page list against the shop's own department data, so the
 * expected names and the count depend on that data.
 */
import { expect, test } from "vitest";
import { BANNER_PAGES, findDepartments, fullLabel } from "./banner-pages";

/**
 * Turns each result into one string: "Department: Sub, Sub", or just the name if the department is
 * closed. `opened` plays the department that staff have opened by hand.
 */
const found = (search: string, opened = "") =>
  findDepartments(search, ({ page }) => page.label === opened).map(({ page, subpages }) =>
    [page.label, ...subpages.map(({ label }) => label)].join(": "),
  );

test("a search opens only the departments below which it has found something", () => {
  // A match in the department's own name keeps it closed; "electronics" opens the automotive one
  // through a subcategory.
  expect(found(" APPAREL ")).toEqual(["Fashion & Apparel"]);
  expect(found("electronics")).toEqual([
    "TV, Audio & Electronics Accessories",
    "Automotive & Motorbike: Car Electronics",
  ]);
  expect(found("")).toHaveLength(17);
  expect(found("", "Health & Beauty").join()).toContain("Health & Beauty: ");
});

test("every page with banners has a key of its own and its address", () => {
  const keys = BANNER_PAGES.map(({ key }) => key);
  expect(new Set(keys).size).toBe(keys.length);
  const page = BANNER_PAGES.find(({ key }) => key === "sub:home-living/bedding");
  expect(page?.path).toBe("/devivor/category/home-living/bedding");
  expect(page && fullLabel(page)).toBe("Home & Living › Bedding");
});
