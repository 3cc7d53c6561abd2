/*
 * Checks when lots close and how a schedule is worded, with times written in Bangladesh time.
 */
import { expect, test } from "vitest";
import { DAY_MS } from "../lib/time";
import {
  auctionClosesAt,
  auctionScheduleText,
  closesAtOnApproval,
  formatHourBst,
} from "./auction-schedule";

/** Reads a time in Bangladesh. */
const dhaka = (text: string): number => Date.parse(`${text}+06:00`);

// An opening at exactly 22:00 closes at that hour, while one millisecond more moves the end to the
// next day. In the last two rows 8, "5", 24 and 2.5 are invalid, so the defaults of 5 days and 22
// h apply.
test.each([
  ["2026-01-01T15:30", 5, 22, "2026-01-06T22:00"],
  ["2026-01-01T22:00", 5, 22, "2026-01-06T22:00"],
  ["2026-01-01T22:00:00.001", 5, 22, "2026-01-07T22:00"],
  ["2026-01-01T23:30", 1, 0, "2026-01-03T00:00"],
  ["2026-01-01T15:30", 8, 24, "2026-01-06T22:00"],
  ["2026-01-01T15:30", "5", 2.5, "2026-01-06T22:00"],
])("a lot that opens at %s for %s days until %s h closes at %s", (start, days, hour, end) => {
  expect(auctionClosesAt(dhaka(start), days, hour)).toBe(dhaka(end));
});

// The valid end hour is ignored when the duration is missing, so the lot closes at 15:30 and not
// at 22:00.
test("an older lot without a schedule runs exactly five days", () => {
  const now = dhaka("2026-01-01T15:30");
  expect(closesAtOnApproval({ durationDays: null, endHourBst: 22 }, now)).toBe(now + 5 * DAY_MS);
});

// Hours outside 0 to 23 wrap around the day.
test.each([
  [0, "12:00 AM"],
  [12, "12:00 PM"],
  [22, "10:00 PM"],
  [-1, "11:00 PM"],
  [24, "12:00 AM"],
])("hour %i reads %s", (hour, text) => {
  expect(formatHourBst(hour)).toBe(text);
});

test("a schedule is told in Bangladesh time", () => {
  expect(auctionScheduleText(1, 0)).toBe(
    "1 day, ending at 12:00 AM Bangladesh time — counted from the moment Zemora approves the listing",
  );
});
