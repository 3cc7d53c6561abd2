/*
 * Checks that Bengali searches reach goods described in English, both directly through
 * `findByWords` and as a translated suggestion.
 */
import { expect, test } from "vitest";
import { findByWords } from "./find-by-words";
import { translateBengaliSearch } from "./goods-in-bengali";

const goods = ["Rice cream for dry skin", "Instant camera", "হাতঘড়ি"];
const finds = (text: string) => findByWords(goods, (title) => title, text).length > 0;

// The film comes last for "ক্যামেরা" because its match is in the text, not the name. "camera"
// misses the Bengali bag: words are translated from Bengali to English, not back.
test("Bengali words find what is only described in English, those with the word in the name first", () => {
  const goods = [
    { name: "Film, 36 exposures", text: "for every camera" },
    { name: "Instant camera", text: "" },
    { name: "ক্যামেরার ব্যাগ", text: "" },
    { name: "Kettle", text: "" },
  ];
  const find = (query: string) =>
    findByWords(
      goods,
      ({ name, text }) => `${name} ${text}`,
      query,
      ({ name }) => name,
    ).map(({ name }) => name);
  expect(find("camera")).toEqual(["Instant camera", "Film, 36 exposures"]);
  expect(find("ক্যামেরা")).toEqual(["Instant camera", "ক্যামেরার ব্যাগ", "Film, 36 exposures"]);
});

// These are genitives, which the dictionary derives: "চা" becomes "চায়ের", "ফোন" becomes "ফোনের".
test.each(["ফোনের চার্জার", "ক্যামেরার ব্যাগ", "চায়ের মগ", "বইয়ের লাইট"])(
  "“%s” is found by its English name",
  (query) => {
    const goods = ["Phone charger", "Camera bag", "Tea mug", "Book light"];
    expect(findByWords(goods, (title) => title, query)).toHaveLength(1);
  },
);

// "face cream" finds nothing here, so the last known word, "cream", is offered. "guitar" has no
// match either, which leaves null.
test.each([
  ["ক্রিম", "cream"],
  ["ফেস ক্রিম", "cream"],
  ["ত্বকের ক্রিম", "skin cream"],
  ["canon ক্যামেরা", "camera"],
  ["গিটার", null],
  ["অজানা", null],
])("who looks for “%s” is offered %s", (query, meant) => {
  expect(translateBengaliSearch(query, finds)).toBe(meant);
});
