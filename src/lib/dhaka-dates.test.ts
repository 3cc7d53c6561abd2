/*
 * Holds the date and number formatters to the platform's own output and to fixed texts, in English
 * and Bengali.
 */
import { expect, test } from "vitest";
import {
  formatBstDateTime,
  formatDhakaDateTime,
  formatInDhaka,
  formatShortBengaliDate,
  formatShortDate,
} from "./dhaka-dates";
import { formatNumber } from "./numbers";
import { DAY_MS } from "./time";

test("short dates and numbers are written as browsers write them", () => {
  const options = { day: "numeric", month: "short" } as const;
  // 2028 is a leap year, so 366 days reach every date, 29 February included.
  for (let day = 0; day < 366; day++) {
    // 17:59 UTC is 23:59 in Dhaka, the last minute of the day, so an offset one minute too large
    // would already show the next date.
    const at = Date.UTC(2028, 0, 1, 17, 59) + day * DAY_MS;
    for (const [locale, written] of [
      ["en-GB", formatShortDate(at)],
      ["bn-BD", formatShortBengaliDate(at)],
    ] as const) {
      // The weekday is formatted apart and joined by hand, so the expected text doesn't depend on
      // how a locale joins it to the date.
      const weekday = formatInDhaka(at, { weekday: "short" }, locale);
      expect(written).toBe(`${weekday}, ${formatInDhaka(at, options, locale)}`);
    }
  }
  for (const number of [0, 7, -999, 1000, -1234567, 12345678901, 1234.5, 0.12345, Number.NaN]) {
    expect(formatNumber(number)).toBe(number.toLocaleString("en-US"));
  }
});

test("a time is told in the reader's own digits", () => {
  // 20:05 UTC on 2 June is 2:05 on 3 June in Dhaka, so the date and weekday must move on too.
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
  // The explicit offset makes the inputs Dhaka times; without it they would be read in the time
  // zone of the machine.
  expect(formatBstDateTime(Date.parse(`${at}+06:00`), bn)).toBe(text);
});
