/*
 * Checks how stored documents become items: when lists show them, how photos are paired with
 * storage paths, and that a cached copy reads back the same. Times are relative to a fixed `NOW`,
 * so the results don't depend on the day of the run.
 */
import { expect, test } from "vitest";
import { Time, toFields } from "../../backend/platform/values";
import { plainDocument } from "../app/shell/wire-document";
import { DAY_MS } from "../lib/time";
import { isDailyItemVisible, toDailyItem, toKeptDailyItem } from "./daily-item";

/**
 * Months count from zero here, so 4 is May.
 */
const NOW = Date.UTC(2026, 4, 20);
const daysAgo = (days: number) => new Time(NOW - days * DAY_MS);

// The limit is under 30 days: 29 is shown and exactly 30 is not. A known `soldAt` outweighs a
// later check. Without a usable time the item counts as gone since 0, long before the limit, and a
// plain number isn't accepted as a stored time.
test.each<[what: string, stored: object, shown: boolean]>([
  ["an item without a status", {}, true],
  ["a draft", { status: "draft", active: true, showOnWebsite: true }, false],
  ["sold lately", { status: "sold", soldAt: daysAgo(29) }, true],
  ["sold a month ago", { status: "sold", soldAt: daysAgo(30), lastCheckedAt: daysAgo(1) }, false],
  ["found to be gone", { status: "unavailable", lastCheckedAt: daysAgo(10) }, true],
  ["sold nobody knows when", { status: "sold" }, false],
  ["sold at a number", { status: "sold", soldAt: daysAgo(1).toMillis() }, false],
])("lists show %s: %s", (_what, stored, shown) => {
  expect(isDailyItemVisible(toDailyItem("pen", { ...stored }), NOW)).toBe(shown);
});

const names = (count: number, name: string) => Array.from({ length: count }, (_, at) => name + at);

// Stored paths count only if there are as many as photos kept. Ten photos are cut to eight, which
// no longer matches ten paths, so just the first photo gets a path, from `imagePath`.
test.each<[what: string, stored: object, images: string[], paths: string[]]>([
  ["an older item's one photo", { imageUrl: "a", imagePath: "p" }, ["a"], ["p"]],
  ["one without a place", { images: [], imageUrl: "a" }, ["a"], [""]],
  ["each with its place", { images: ["a", "b"], imagePaths: ["", "q"] }, ["a", "b"], ["", "q"]],
  [
    "no more than eight",
    { images: names(10, "a"), imagePaths: names(10, "p"), imagePath: "p0" },
    names(8, "a"),
    ["p0", "", "", "", "", "", "", ""],
  ],
  ["none", {}, [], []],
])("reads photos: %s", (_what, stored, images, imagePaths) => {
  expect(toDailyItem("pen", { ...stored })).toMatchObject({ images, imagePaths });
});

test("an item comes back unchanged from what the browser or the page shell has kept of it", () => {
  const stored = {
    name: "Pen",
    imageUrl: "/pen.webp",
    imagePath: "p",
    priceJPY: "900",
    status: "sold",
    discount: { type: "pct", value: 5 },
    options: [{ name: "Size", values: ["M"] }],
    addedAt: daysAgo(9),
    soldAt: daysAgo(2),
    lastCheckedAt: daysAgo(1),
    postedAt: daysAgo(8),
    lastCheck: { conditions: [{ key: "reserved", label: "専用", blocks: true }] },
    auctionLive: { open: true, priceJpy: 900, bids: 2, endsAtMs: NOW, checkedAtMs: NOW },
  };
  const item = toDailyItem("pen", stored);
  expect(item).toMatchObject({ soldAt: NOW - 2 * DAY_MS, conditions: [{ key: "reserved" }] });
  const early = plainDocument({ name: "dailyItems/pen", fields: toFields(stored) });
  // Covers both cached forms: a complete item, with conditions at the top level, and a plain
  // document, with them in `lastCheck`. In both the times are already numbers.
  for (const kept of [item, early]) {
    const text = JSON.stringify(toKeptDailyItem(JSON.parse(JSON.stringify(kept))));
    // Comparing texts also requires the same order of keys, which `toEqual` would ignore.
    expect(text).toBe(JSON.stringify(item));
  }
});
