/*
 * Checks that versions are compared part by part as numbers, and that an empty version on either
 * side never counts as older.
 */
import { expect, test } from "vitest";
import { isOlderVersion } from "./versions";

test.each([
  ["1.2", "1.10", true],
  ["1.0", "1", false],
  ["1", "1.0.1", true],
  ["2.0", "1.9", false],
  ["1.0.0-beta", "1.0.0", false],
  ["", "1.0", false],
  ["1.0", "", false],
])("%s before %s: %s", (installed, latest, isOlder) => {
  expect(isOlderVersion(installed, latest)).toBe(isOlder);
});
