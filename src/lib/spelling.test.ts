/*
 * Checks the spelling correction and the word search on a few English and Bengali texts. `TEXTS`
 * serves twice in the first test: it decides which words are known and, joined, gives the
 * vocabulary that suggestions come from. So a new title can change which word wins in an unrelated
 * row.
 */
import { expect, test } from "vitest";
import { findByWords } from "./find-by-words";
import { correctSpelling, vocabularyOf } from "./spelling";
import { comparable } from "./words";

const TEXTS = [
  "Wireless Noise-Cancelling Headphones, 40 h",
  "Film Camera with Case",
  "Field Watch",
  "Watches for Men",
  "Rice Cooker 5 Cups",
  "Everyday Backpack",
  "Green Tea",
  "Alcohol-Free Soy Sauce",
  "Home Appliances",
  "Table Lamp",
  "ইউজু ও চালের তুষের মুখ ধোয়ার সাবান",
  "ওয়্যারলেস হেডফোন",
  "নীল হাতঘড়ি",
].map(comparable);

// How ties end: `watchs` is one letter from both `watch` and `watches`; `watch` wins because two
// words begin with it, against one. `tae` is as near to `tab`, the start of `table`, as to `tea`,
// but whole words go first.
test.each([
  ["hedphones", "headphones"],
  ["wirless headfones", "wireless headphones"],
  ["kemera", "camera"],
  ["bakcpack", "backpack"],
  ["watchs", "watch"],
  ["tae", "tea"],
  ["rise coker", "rice cooker"],
  ["noise-canceling", "noise-cancelling"],
  // An unfinished word.
  ["hedph", "headph"],
  ["হেডফন", "হেডফোন"],
  ["মুক ধোয়ার শাবান", "মুখ ধোয়ার সাবান"],
  ["হাতঘড়ী", "হাতঘড়ি"],
  ["সুখ", "সুখ"],
  // Bengali typed on an English keyboard.
  ["shaban", "সাবান"],
  ["saban", "সাবান"],
  ["hatghori", "হাতঘড়ি"],
  ["mukh dhoyar saban", "মুখ ধোয়ার সাবান"],
  // Correct, very short and unknown words stay.
  ["camera", "camera"],
  ["cam", "cam"],
  ["xy", "xy"],
  ["refrigerator", "refrigerator"],
  ["sony headfones", "sony headphones"],
  ["apple", "apple"],
])("“%s” is read as “%s”", (typed, meant) => {
  // Part of a text is enough, so `cam` is known through `camera` and stays.
  const isKnown = (word: string) => TEXTS.some((text) => text.includes(word));
  const vocabulary = () => vocabularyOf(TEXTS.join(" "));
  expect(correctSpelling(comparable(typed), isKnown, vocabulary)).toBe(comparable(meant));
});

test("records are found by all words of a search, wherever they stand", () => {
  const titles = ["Seiko diver's watch", "Watch strap, SEIKO", "Seiko clock", "হেডফোন"];
  const find = (query: string) => findByWords(titles, (title) => title, query);
  expect(find(" seiko   watch ")).toEqual(titles.slice(0, 2));
  expect(find("sieko clock")).toEqual([]);
  expect(find("hedphon")).toEqual(["হেডফোন"]);
  expect(find("   ")).toEqual([]);
  expect(find("bicycle")).toEqual([]);
});
