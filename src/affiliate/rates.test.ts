/*
 * Checks how rates are read, looked up, grouped and restored from stored settings.
 */
import { expect, test } from "vitest";
import { AFFILIATE_CONFIG, AFFILIATE_CONFIG_DEFAULTS } from "./affiliate-config";
import { buildRateRows, groupRowsByPct } from "./rate-rows";
import { defaultRatePct, effectiveRatePct, parseRatePct } from "./rates";

test.each([
  [" 7 ", 7],
  [12.5, 12.5],
  ["3.456", 3.46],
  [50, 50],
  ["5%", null],
  [" ", null],
  [50.5, null],
  [-1, null],
  [Number.NaN, null],
  [undefined, null],
])("%j is read as %s per cent", (typed, pct) => {
  expect(parseRatePct(typed)).toBe(pct);
});

// "constructor" exists on plain objects by inheritance and must not be found as a department.
// "else" belongs to no family and gets the fallback of 4.
test.each([
  ["shop:Fashion & Apparel", 3.5],
  ["shop:other", 4],
  ["shop:constructor", 4],
  ["jp:cosmetics", 5],
  ["jp:drone", 2],
  ["jp:golf", 4],
  ["jp:default", 4],
  ["jp:watch", 3],
  ["bid", 4],
  ["else", 4],
])("%s earns %s percent until staff say otherwise", (key, pct) => {
  expect(defaultRatePct(key)).toBe(pct);
  // A rate of 0 set by staff must win, so the lookup may only fall back when there is no entry.
  expect(effectiveRatePct(key, { categoryRates: { [key]: 0 } })).toBe(0);
});

test("shows everything from Japan that earns the same as one", () => {
  const groupsOf = (categoryRates: Record<string, number>) =>
    groupRowsByPct(buildRateRows({ categoryRates }).japan).map(
      ({ pct, labels }) => `${pct}: ${labels.length}`,
    );
  expect(groupsOf({}).sort()).toEqual(["2: 9", "3: 19", "4: 24", "5: 1"]);
  // With its own rate, the watch category leaves the group at 3 and forms a new one.
  expect(groupsOf({ "jp:watch": 4.5 })).toContain("4.5: 1");
});

test("settings that make no sense stand at their defaults", () => {
  // Text instead of a number gives the default, -3 is raised to 0, and 90 is dropped because it
  // exceeds 50. 1.005 must become 1.01, though multiplying it by 100 gives slightly less than
  // 100.5.
  const stored = {
    windowDays: "many",
    holdDays: -3,
    categoryRates: { bid: 90, "jp:watch": 1.005 },
  };
  expect(AFFILIATE_CONFIG({ ...stored, minPayoutBdt: 700 })).toEqual({
    ...AFFILIATE_CONFIG_DEFAULTS,
    holdDays: 0,
    minPayoutBdt: 700,
    categoryRates: { "jp:watch": 1.01 },
  });
});
