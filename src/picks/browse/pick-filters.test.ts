/*
 * Runs `filterPicks` and `hasFilters` on five picks, with filters made by the same two readers
 * that the page's hook uses. This also covers how an unknown category and missing values are read.
 */
import { expect, test } from "vitest";
import { Time } from "../../../backend/platform/values";
import { toDailyItem } from "../daily-item";
import {
  filterPicks,
  hasFilters,
  type PickFilters,
  readKept,
  readPickFilters,
} from "./pick-filters";

const pick = (id: string, day: number, totalBDT: number, fields: object = {}) =>
  toDailyItem(id, {
    name: id,
    category: "stationery",
    marketplace: "Rakuten",
    totalBDT,
    addedAt: new Time(day * 1_000),
    ...fields,
  });

/**
 * The sold pen is the newest and has the lowest price above zero, yet every list must put it last.
 * The desk has no price: it ends the available items in both price orders and is in no price
 * range.
 */
const PICKS = [
  pick("fountain pen", 4, 2_000),
  pick("ink", 3, 900, { condition: "like_new", marketplace: "Mercari" }),
  pick("camera", 2, 12_000, { category: "camera_body", condition: "fair" }),
  pick("desk", 1, 0),
  pick("sold pen", 5, 500, { status: "sold" }),
];

const filters = (address: string, kept: object = {}): PickFilters => ({
  ...readPickFilters(new URLSearchParams(address)),
  ...readKept(kept),
});

// The fountain pen costs exactly 2,000 and must be found both with that maximum and with that
// minimum, so both ends belong to the range. In an address "+" stands for a space, so "q=+pen"
// also checks that the text is trimmed.
test.each<[what: string, address: string, kept: object, found: string[]]>([
  ["all", "", {}, ["fountain pen", "ink", "camera", "desk", "sold pen"]],
  ["an unknown category", "category=x", {}, ["fountain pen", "ink", "camera", "desk", "sold pen"]],
  ["a category", "category=camera_body", {}, ["camera"]],
  ["new ones", "condition=new", {}, ["fountain pen", "ink", "desk", "sold pen"]],
  ["used ones", "condition=used", {}, ["camera"]],
  ["a marketplace", "", { marketplaces: ["Mercari"] }, ["ink"]],
  ["up to a price", "", { max: 2_000 }, ["fountain pen", "ink", "sold pen"]],
  ["from the same price", "", { min: 2_000, max: 5_000 }, ["fountain pen"]],
  [
    "the oldest first",
    "",
    { sort: "oldest" },
    ["desk", "camera", "ink", "fountain pen", "sold pen"],
  ],
  ["cheap first", "", { sort: "price_asc" }, ["ink", "fountain pen", "camera", "desk", "sold pen"]],
  ["dear first", "", { sort: "price_desc" }, ["camera", "fountain pen", "ink", "desk", "sold pen"]],
  ["what has the words", "q=+pen", {}, ["fountain pen", "sold pen"]],
  ["what is misspelt", "q=fuontain", {}, ["fountain pen"]],
])("lists %s", (_what, address, kept, found) => {
  expect(filterPicks(PICKS, filters(address, kept)).map(({ id }) => id)).toEqual(found);
});

// A minimum of 0 counts as a filter because only null means that none is set.
test("an order is no filter, and neither is a blank", () => {
  expect(hasFilters(filters("q=+", { sort: "oldest" }))).toBe(false);
  expect(hasFilters(filters("", { min: 0 }))).toBe(true);
  expect(hasFilters(filters("condition=used"))).toBe(true);
});
