import { expect, test } from "vitest";
import { formatBstDateTime, formatDhakaDateTime } from "./dhaka-dates";

test("a time is told in the reader's own digits", () => {
  const at = Date.UTC(2026, 5, 2, 20, 5);
  expect(formatDhakaDateTime(at)).toBe("Wed, 3 Jun, 2:05 am");
  expect(formatDhakaDateTime(at, true)).toBe("বুধ, ৩ জুন, ২:০৫\u00a0AM");
});

test.each([
  ["2026-01-06T22:00", false, "Tue, 6 Jan 2026, 10:00 PM (Bangladesh time)"],
  ["2026-09-01T00:05", false, "Tue, 1 Sep 2026, 12:05 AM (Bangladesh time)"],
  // The date and the time each stay on one line.
  ["2026-01-06T22:00", true, "মঙ্গল, ৬\u00a0জানু, ২০২৬, ১০:০০\u00a0PM (বাংলাদেশ সময়)"],
])("%s is told in full, in Bengali: %s", (at, bn, text) => {
  expect(formatBstDateTime(Date.parse(`${at}+06:00`), bn)).toBe(text);
});
