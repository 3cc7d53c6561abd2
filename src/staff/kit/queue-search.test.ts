/*
 * Checks which typed texts find one fixed row by its code, Bengali name or phone number.
 */
import { expect, test } from "vitest";
import { queueSearch } from "./queue-search";

const search = queueSearch<{ name: string; phone: string }>(({ name, phone }) => ({
  texts: ["4F2A90BC", name],
  numbers: [phone],
}));

// “+880 1711-000” loses its 88 and matches as 01711000; “171” has fewer than the four digits
// needed.
test.each([
  ["", true],
  [" #4f2a ", true],
  ["４Ｆ２Ａ", true],
  // Some keyboards leave out the joiner, or write য় as two characters.
  ["র্যা", true],
  ["বিজ\u09AF\u09BC", true],
  ["+880 1711-000", true],
  ["০১৭১১", true],
  ["171", false],
  ["Rafi", false],
])("“%s” finds the row: %s", (typed, isFound) => {
  const row = { name: "র\u200D্যাচেল বিজ\u09DF", phone: "01711000001" };
  expect(search.matcher(typed)(row)).toBe(isFound);
});
