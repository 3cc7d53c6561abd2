/*
 * Checks the English wording of both clock formats at the points where their units change.
 */
import { expect, test } from "vitest";
import { SECOND_MS } from "../lib/time";
import { formatAuctionCountdown, formatSecondsAgo } from "./auction-clock";

test.each([
  [-1, "Ended"],
  [0, "Ended"],
  [59, "0m 59s"],
  [3_661, "1h 01m 01s"],
  [90_061, "1d 1h 1m"],
])("%i seconds are left: %s", (seconds, text) => {
  expect(formatAuctionCountdown(seconds * SECOND_MS)).toBe(text);
});

// Rounding shows here: 3,570 seconds are 59.5 minutes, hence 60, and 5,400 are 1.5 hours, hence 2.
test.each([
  [-3, "0s ago"],
  [59, "59s ago"],
  [3_570, "60 min ago"],
  [5_400, "2h ago"],
])("%i seconds ago: %s", (seconds, text) => {
  expect(formatSecondsAgo(seconds * SECOND_MS)).toBe(text);
});
