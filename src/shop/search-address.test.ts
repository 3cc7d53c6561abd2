/*
 * Checks which texts pass as a link or as a shop's link, and how an address is built from a
 * search.
 */
import { expect, test } from "vitest";
import { isWebLink, looksLikeShopLink, searchAddress } from "./search-address";

// Columns: the text, then the results of `isWebLink` and `looksLikeShopLink`. "yahoo" fails both
// because a shop's name counts only with a slash somewhere after it.
test.each([
  [" https://jp.mercari.com/item/m1 ", true, true],
  ["HTTP://a.jp", true, true],
  ["jp.mercari.com/item/m1", false, true],
  ["amazon.co.jp/dp/B0", false, true],
  ["look: https://a.jp", false, false],
  ["https://", false, false],
  ["yahoo", false, false],
  ["Seiko watch", false, false],
])("whether “%s” is a link", (text, isLink, isShop) => {
  expect([isWebLink(text), looksLikeShopLink(text)]).toEqual([isLink, isShop]);
});

test("the search's address holds only what there is", () => {
  // An unescaped `&` would end `q` after "a" and start another parameter.
  expect(searchAddress({ q: "a&b", in: "shop", from: null })).toBe("/zem-search?q=a%26b&in=shop");
  expect(searchAddress({ q: "" })).toBe("/zem-search");
});
