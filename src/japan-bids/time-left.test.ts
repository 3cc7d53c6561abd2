/*
 * Checks the countdown around its unit limits: 90,061 seconds are 1d 1h 1m 1s, of which only days
 * and hours are shown.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../lib/sentence";
import { bidTimeLeft } from "./time-left";

test.each([
  [90_061, "1d 1h left"],
  [3_600, "1h 0m left"],
  [3_599, "59m left"],
  [59, "0m left"],
  [0, "Ended"],
  [-5, "Ended"],
])("%i seconds before its end a lot says %j", (seconds, text) => {
  expect(inEnglish(bidTimeLeft(seconds * 1_000, 0))).toBe(text);
});
