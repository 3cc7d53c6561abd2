/*
 * Checks how a chosen range becomes calendar days, how those days become moments in time, and
 * which days of conversations are then counted. All of it runs against a fixed `NOW` at which
 * London and Bangladesh have different dates, so code that used the UTC date would fail.
 */
import { expect, test } from "vitest";
import { countedDays, type Days, periodOf, resolveOverviewRange } from "./overview-range";

/** Already 10 March in Bangladesh. */
const NOW = Date.UTC(2027, 2, 9, 23, 30);
const TODAY = { from: "2027-03-10", to: "2027-03-10" };
/**
 * What a preset gets as its custom range: two empty texts, which must not matter.
 */
const NONE = { from: "", to: "" };

// Each row holds a name, the chosen range, the custom days and the expected result. "Last 7 days"
// includes today, so it starts 6 days back, on 4 March. Unusable custom days fall back to today.
test.each<[string, Parameters<typeof resolveOverviewRange>[0], Days, Days]>([
  ["today", "today", NONE, TODAY],
  ["yesterday", "yesterday", NONE, { from: "2027-03-09", to: "2027-03-09" }],
  ["a week", "7d", NONE, { from: "2027-03-04", to: "2027-03-10" }],
  ["a month", "30d", NONE, { from: "2027-02-09", to: "2027-03-10" }],
  [
    "days of one's own",
    "custom",
    { from: "2026-12-01", to: "2026-12-05" },
    { from: "2026-12-01", to: "2026-12-05" },
  ],
  ["days in the wrong order", "custom", { from: "2026-12-05", to: "2026-12-01" }, TODAY],
  ["half a range", "custom", { from: "2026-12-05", to: "" }, TODAY],
  ["a year with a digit too many", "custom", { from: "2026-12-05", to: "20266-12-05" }, TODAY],
  ["a month that isn't there", "custom", { from: "2026-12-05", to: "2026-13-01" }, TODAY],
])("%s", (_name, range, custom, days) => {
  expect(resolveOverviewRange(range, custom, NOW)).toEqual(days);
});

test("a day in Bangladesh begins at six in the evening of the one before, in London", () => {
  const { start, end } = periodOf(TODAY);
  expect([start, end]).toEqual([Date.UTC(2027, 2, 9, 18), Date.UTC(2027, 2, 10, 18)]);
});

test("conversations are looked at from a week before the range, and for its last days if it is long", () => {
  // The list runs from the latest day to the earliest, so the last item is given first here:
  // earliest, latest, length.
  const ends = (from: string, to: string) => {
    const days = countedDays({ from, to }, NOW);
    return [days.at(-1), days[0], days.length];
  };
  // 7 days in the range and 7 before it make 14.
  expect(ends("2027-03-04", "2027-03-10")).toEqual(["2027-02-25", "2027-03-10", 14]);
  expect(ends("2026-01-01", "2027-03-10")).toEqual(["2027-01-25", "2027-03-10", 45]);
  // The range ends in the future, so counting stops at `NOW`: one day of the range and 7 before
  // it.
  expect(ends("2027-03-10", "2028-01-01")).toEqual(["2027-03-03", "2027-03-10", 8]);
  expect(countedDays({ from: "2028-01-01", to: "2028-01-02" }, NOW)).toEqual([]);
});
