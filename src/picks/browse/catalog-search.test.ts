/*
 * Checks which items a query finds and in which order, including blank queries, surrounding
 * spaces, capitals and a misspelling, and that results carry readable labels.
 */
import { expect, test } from "vitest";
import { type SearchableItem, searchCatalog } from "./catalog-search";

const item = (name: string, more: Partial<SearchableItem> = {}): SearchableItem => ({
  name,
  marketplace: "Rakuten",
  description: "",
  category: "kitchenware",
  condition: "new",
  ...more,
});

/**
 * "Strap" mentions a watch only in its description, so it must rank below the watch itself.
 * "moon_dust" has no label, so the search must find it by its key.
 */
const ITEMS = [
  item("Bamboo tea whisk"),
  item("Solar diver's watch", { category: "watch", marketplace: "Amazon JP" }),
  item("Strap", { description: "Fits a watch with 20 mm lugs" }),
  item("Fountain pen", { category: "moon_dust", condition: "like_new" }),
];

test.each([
  ["", []],
  ["   ", []],
  [" WATCH ", ["Solar diver's watch", "Strap"]],
  ["fountian pen", ["Fountain pen"]],
  ["Amazon", ["Solar diver's watch"]],
  ["like new", ["Fountain pen"]],
  ["moon_dust", ["Fountain pen"]],
  ["q", []],
])("“%s” finds the closest first", (query, names) => {
  expect(searchCatalog(ITEMS, query).map(({ name }) => name)).toEqual(names);
});

test("found items say their category and condition as people read them", () => {
  expect(searchCatalog(ITEMS, "diver")[0]).toMatchObject({
    categoryLabel: "⌚ Watch",
    conditionLabel: "New",
  });
});
