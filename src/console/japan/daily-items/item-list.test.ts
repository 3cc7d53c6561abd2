/*
 * Checks which items are flagged as doubtful and how the list is filtered and sorted. Four made-up
 * items, differing in age, price, category and condition, go through `find`, which chains flags,
 * sorting and filters; results are compared by id and in order.
 */
import { expect, test } from "vitest";
import { Time } from "../../../../backend/platform/values";
import { toDailyItem } from "../../../picks/daily-item";
import { dailyItemQualityFlags, flagsById } from "./item-flags";
import { DEFAULT_ITEM_VIEW, findItems, type ItemView, sitesOf, sortItems } from "./item-list";

const PHOTO = ["https://shop.example/a.jpg"];

// "Contest" and "Testing" contain the letters but not the separate word, so they pass. "fxrate"
// shows that the space is optional.
test.each<[name: string, isFlagged: boolean]>([
  ["FX rate check", true],
  ["fxrate", true],
  ["Test item", true],
  ["Contest prize", false],
  ["Testing kit", false],
])("%s looks like a test: %s", (name, isFlagged) => {
  const flags = dailyItemQualityFlags({ name, source: "admin", images: PHOTO, postDate: "" }, "");
  expect(flags).toEqual(isFlagged ? ["Name looks like a test item"] : []);
});

test("items tell everything that is suspect about them", () => {
  const item = { name: "Pen", source: "automation", images: [], postDate: "2025-01-09" };
  expect(dailyItemQualityFlags(item, "2025-01-10")).toEqual([
    "Extension/automation-sourced",
    "No photo, or a placeholder image URL",
    "Added before 2025-01-10",
  ]);
  const sound = { ...item, source: "admin", images: PHOTO };
  // An item added on the cutoff day itself isn't flagged, nor is one without a day.
  expect(dailyItemQualityFlags(sound, "2025-01-09")).toEqual([]);
  expect(dailyItemQualityFlags({ ...sound, postDate: "" }, "2025-01-10")).toEqual([]);
});

const item = (id: string, addedAt: number, stored: object) =>
  toDailyItem(id, { name: id, images: PHOTO, addedAt: new Time(addedAt), ...stored });

/**
 * Ids double as names, and `addedAt` gives the order "", Pen, Ink, Pencil from newest to oldest.
 * Ink has no total, so it comes last whichever way prices are sorted.
 */
const ITEMS = [
  item("Pen", 3, {
    condition: "like_new",
    category: "stationery",
    marketplace: "Rakuten",
    totalBDT: 900,
  }),
  item("Pencil", 1, {
    condition: "broken",
    category: "books",
    marketplace: "Mercari",
    totalBDT: 200,
  }),
  item("Ink", 2, { status: "draft", condition: "new", category: "audio", marketplace: "Rakuten" }),
  item("", 4, { source: "extension", condition: "good", category: "watch", totalBDT: 500 }),
];

const find = (view: Partial<ItemView>) => {
  // `sort` is taken out because `findItems` keeps the order it is given.
  const { sort, ...chosen } = { ...DEFAULT_ITEM_VIEW, ...view };
  const flags = flagsById(ITEMS, chosen.cutoff);
  return findItems(sortItems(ITEMS, sort), chosen, (id) => flags.has(id)).map(({ id }) => id);
};

test.each<[view: Partial<ItemView>, found: string[]]>([
  [{}, ["", "Pen", "Ink", "Pencil"]],
  [{ sort: "oldest" }, ["Pencil", "Ink", "Pen", ""]],
  [{ sort: "price_asc" }, ["Pencil", "", "Pen", "Ink"]],
  [{ sort: "price_desc" }, ["Pen", "", "Pencil", "Ink"]],
  [{ search: " PEN " }, ["Pen", "Pencil"]],
  [{ condition: "new" }, ["Pen", "Ink"]],
  [{ condition: "used" }, ["", "Pencil"]],
  [{ status: "draft" }, ["Ink"]],
  [{ category: "books" }, ["Pencil"]],
  [{ site: "Rakuten", search: "i" }, ["Ink"]],
  [{ only: "review" }, [""]],
])("shows for %j: %j", (view, found) => {
  expect(find(view)).toEqual(found);
});

// The item without a shop adds no empty entry, and Rakuten appears once for two items.
test("the shops are those that the items are from", () => {
  expect(sitesOf(ITEMS)).toEqual(["Mercari", "Rakuten"]);
});
