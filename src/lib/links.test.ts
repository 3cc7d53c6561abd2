/*
 * Checks which texts `isOwnPath` accepts, including a backslash after the first slash, which
 * browsers read as another slash.
 */
import { expect, test } from "vitest";
import { isOwnPath } from "./links";

test.each([
  ["/", true],
  ["/account?tab=1#top", true],
  ["account", false],
  ["//evil.example", false],
  ["/\\evil.example", false],
  ["/\t/evil.example", false],
  ["https://evil.example", false],
  [null, false],
])("%j leads to a page of this site: %s", (path, expected) => {
  expect(isOwnPath(path)).toBe(expected);
});
