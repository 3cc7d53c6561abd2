/*
 * Checks the labels of stored conditions, including "constructor", a name that every plain object
 * inherits and a bare lookup would find.
 */
import { expect, test } from "vitest";
import { auctionConditionLabel } from "./lot-condition";

test.each([
  ["", "—"],
  ["New", "Unused"],
  ["Used", "Some scratches or dirt"],
  ["Almost unused", "Almost unused"],
  ["constructor", "constructor"],
])("the stored condition %j reads %j", (stored, label) => {
  expect(auctionConditionLabel(stored)).toBe(label);
});
