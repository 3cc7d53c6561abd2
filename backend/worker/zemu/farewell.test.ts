/*
 * Checks that isFarewell needs an ending or a friendly emoji, and that a leftover word or question
 * mark, as in "Ok?", defeats it.
 */
import { expect, test } from "vitest";
import { isFarewell } from "./farewell";

test.each([
  ["Ok, thank you so much vai 🙏", true],
  ["ধন্যবাদ ভাই", true],
  ["Thik ache", true],
  ["👍", true],
  ["Thanks, but where is my parcel", false],
  ["Ok?", false],
  ["আছে", false],
  ["ভাই", false],
  ["...", false],
  ["", false],
])("whether “%s” ends a conversation: %s", (text, isIt) => {
  expect(isFarewell(text)).toBe(isIt);
});
