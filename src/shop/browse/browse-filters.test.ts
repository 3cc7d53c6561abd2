/*
 * Checks how filters travel between the URL and the BrowseFilters object, and how the labels and
 * counts derived from them read. Malformed input is expected to fall back to a default, not to
 * throw.
 */
import { expect, test } from "vitest";
import {
  buildBrowseQuery,
  countActiveFilters,
  EMPTY_BROWSE_FILTERS,
  openPages,
  parseBrowseFilters,
  priceFilterLabel,
  resultCountLabel,
} from "./browse-filters";

// Each row lists only what differs from the empty filters. Reversed limits are swapped, a negative
// one is dropped, and 99.5 rounds to 100. A plus sign decodes to a space, so “max=+” counts as
// blank. “constructor” must not pass as a sort order just because objects inherit that name.
test.each([
  ["", {}],
  ["min=5000&max=1000", { min: 1_000, max: 5_000 }],
  ["min=-5&max=99.5", { max: 100 }],
  ["min=abc&max=+", {}],
  ["sort=cheapest&stock=yes&deal=1", { onSale: true }],
  ["sort=constructor", {}],
  ["brand=Sony,,sony+,Canon", { brands: ["Sony", "sony", "Canon"] }],
  [`q=${"x".repeat(200)}`, { q: "x".repeat(120) }],
  ["page=3&in=shop", {}],
])("the address “%s” is read", (query, expected) => {
  expect(parseBrowseFilters(query)).toEqual({ ...EMPTY_BROWSE_FILTERS, ...expected });
});

test("an address is written that reads the same, and keeps what belongs to the page", () => {
  const filters = {
    q: " red bag ",
    cat: "home-living",
    sub: "Kitchen & Dining",
    brands: ["Sony", "Canon"],
    conditions: ["New"],
    min: 0,
    max: 5_000,
    inStock: true,
    onSale: true,
    sort: "price-asc" as const,
  };
  const query = buildBrowseQuery(filters, "?in=shop&sort=new&page=4&from=proxy");
  // Unrelated parameters keep their place at the front, and page is dropped. A minimum of 0
  // survives because it is written as the text "0", which is truthy.
  expect(query).toBe(
    "?in=shop&from=proxy&q=red+bag&cat=home-living&sub=Kitchen+%26+Dining" +
      "&brand=Sony%2CCanon&cond=New&min=0&max=5000&stock=1&deal=1&sort=price-asc",
  );
  expect(parseBrowseFilters(query)).toEqual({ ...filters, q: "red bag" });
  expect(buildBrowseQuery(EMPTY_BROWSE_FILTERS, "?q=tea&page=2")).toBe("");
});

test("as many pages are open as the address says, within reason", () => {
  expect(["", "?page=3", "?page=0", "?page=1.5", "?page=x", "?page=9999"].map(openPages)).toEqual([
    1, 3, 1, 1, 1, 50,
  ]);
});

test.each([
  [null, 1_000, "Under ৳1,000"],
  [25_000, null, "৳25,000 & above"],
  [1_500, 20_000, "৳1,500 – ৳20,000"],
  [1_500, null, "৳1,500 & above"],
  [null, 20_000, "Up to ৳20,000"],
])("the range from %s to %s is called %s", (min, max, label) => {
  // The first two rows match a predefined band exactly and take its label; the others are composed
  // from the limits.
  expect(priceFilterLabel(min, max)).toEqual(label);
});

test("results and active filters are counted", () => {
  expect([
    resultCountLabel(0, 0),
    resultCountLabel(1, 1),
    resultCountLabel(7, 7),
    resultCountLabel(1_200, 10_000),
  ]).toEqual(["No results", "1 result", "7 results", "1–1,200 of 10,000 results"]);

  const filters = parseBrowseFilters("cat=a&sub=b&brand=x,y&cond=New&min=1&max=2&stock=1&q=tea");
  // Department, subcategory, two brands, one condition, the price range as one, and stock make 7.
  // The search text isn't counted, and a locked page leaves out the first two.
  expect(countActiveFilters(filters, false)).toBe(7);
  expect(countActiveFilters(filters, true)).toBe(5);
});
