import { expect, test } from "vitest";
import { Time } from "../../backend/platform/values";
import { DAY_MS } from "../lib/time";
import { isDailyItemVisible, toDailyItem } from "./daily-item";

const NOW = Date.UTC(2026, 4, 20);
const daysAgo = (days: number) => new Time(NOW - days * DAY_MS);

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
