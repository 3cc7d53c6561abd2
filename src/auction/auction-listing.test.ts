/*
 * Checks the countdown text at its limits: before the end it says at least 1 minute, and hours and
 * days are rounded down.
 */
import { expect, test } from "vitest";
import { DAY_MS, HOUR_MS, MINUTE_MS, SECOND_MS } from "../lib/time";
import { lotTimeLeftText } from "./auction-listing";

test.each([
  [0, "Ended"],
  [30 * SECOND_MS, "1 min"],
  [HOUR_MS - 1, "59 min"],
  [HOUR_MS, "1 hour"],
  [5 * HOUR_MS + 59 * MINUTE_MS, "5 hours"],
  [25 * HOUR_MS, "1 day"],
  [3 * DAY_MS, "3 days"],
])("with %i ms left a lot says %s", (left, text) => {
  expect(lotTimeLeftText(1_000 + left, 1_000)).toBe(text);
});
