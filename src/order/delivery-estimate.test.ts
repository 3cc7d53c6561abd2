/*
 * Checks the day arithmetic and range text of the delivery estimate against fixed instants. The
 * table expects Friday to be skipped and the day to change at midnight in Dhaka, not in UTC.
 */
import { expect, it } from "vitest";
import { formatShortDate } from "../lib/dhaka-dates";
import { estimateDelivery, formatDeliveryRange } from "./delivery-estimate";

// Dhaka is six hours ahead of UTC: 17:59Z is still Thursday 23:59 there, while 18:30Z is already
// Friday 00:30.
it.each([
  ["a Tuesday", "2026-12-15T06:00Z", "Tue 15", "Wed 16", "Thu 17", "Sat 19"],
  ["a Wednesday", "2026-12-16T06:00Z", "Wed 16", "Thu 17", "Sat 19", "Sun 20"],
  ["a Thursday", "2026-12-17T17:59Z", "Thu 17", "Sat 19", "Sun 20", "Mon 21"],
  [
    "a Friday that has just begun in Dhaka",
    "2026-12-17T18:30Z",
    "Fri 18",
    "Sat 19",
    "Sun 20",
    "Mon 21",
  ],
  ["a Saturday", "2026-12-19T06:00Z", "Sat 19", "Sun 20", "Mon 21", "Tue 22"],
])("orders of %s", (_day, now, ordered, shipBy, earliest, latest) => {
  // Object.values follows the order of the returned keys, so reordering them in estimateDelivery
  // breaks the comparison.
  const days = Object.values(estimateDelivery(Date.parse(now)));
  expect(days.map(formatShortDate)).toEqual(
    [ordered, shipBy, earliest, latest].map((day) => `${day.replace(" ", ", ")} Dec`),
  );
});

it("names one day once", () => {
  // 31 December 2026 is a Thursday, so one working day skips Friday and lands on Saturday 2
  // January.
  const { earliest, latest } = estimateDelivery(Date.parse("2026-12-31T06:00Z"), 1, 1);
  expect(formatDeliveryRange(earliest, latest)).toBe("Sat, 2 Jan");
  expect(formatDeliveryRange(earliest, latest + 86_400_000)).toBe("Sat, 2 Jan – Sun, 3 Jan");
  expect(formatDeliveryRange(earliest, latest + 86_400_000, true)).toBe("শনি, ২ জানু – রবি, ৩ জানু");
});
