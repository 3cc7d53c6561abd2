/*
 * Checks which English words are offered for a Bengali search, given a callback that tells whether
 * a text finds any of three sample titles.
 */
import { expect, test } from "vitest";
import { findByWords } from "../../lib/find-by-words";
import { translateBengaliSearch } from "./goods-in-bengali";

const goods = ["Rice cream for dry skin", "Instant camera", "হাতঘড়ি"];
const finds = (text: string) => findByWords(goods, (title) => title, text).length > 0;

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
