/*
 * Tries the version limits just below and at 20.19 and 22.12, and expects 21 to be refused.
 */
import { expect, test } from "vitest";
import { isNodeFit } from "./prepare.mjs";

test.each([
  ["14.21.3", false],
  ["20.18.3", false],
  ["20.19.0", true],
  ["21.7.3", false],
  ["22.11.0", false],
  ["22.12.0", true],
  ["23.0.0", true],
  ["24.1.0", true],
])("Node.js %s: %s", (version, isFit) => {
  expect(isNodeFit(version)).toBe(isFit);
});
