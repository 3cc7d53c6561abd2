/*
 * Checks how a link is matched to a marketplace name and to the second-hand shops, the item's
 * condition being able to count as used whatever the link.
 */
import { expect, test } from "vitest";
import { isUsedPick, isYahooAuctionUrl, marketplaceFromUrl } from "./item-marketplace";

test.each([
  ["https://jp.mercari.com/item/m1", "Mercari", true],
  ["https://page.auctions.yahoo.co.jp/jp/auction/k1", "Yahoo Auctions", true],
  ["https://store.shopping.yahoo.co.jp/a/b.html", "Other", false],
  ["https://www.amazon.co.jp/dp/B0", "Amazon JP", false],
  ["https://notrakuten.co.jp/", "Other", false],
  ["https://item.fril.jp/5d0c", "Other", true],
  ["a pen", "Other", false],
])("%s is from %s", (link, marketplace, isSecondHand) => {
  // The name needs a whole domain at the end of the host: ".notrakuten.co.jp" doesn't end with
  // ".rakuten.co.jp", so it stays "Other".
  expect(marketplaceFromUrl(link)).toBe(marketplace);
  expect(isUsedPick({ link, condition: "new" })).toBe(isSecondHand);
  expect(isUsedPick({ link, condition: "like_new" })).toBe(true);
});

test("an auction is told by its site anywhere in the link", () => {
  expect(isYahooAuctionUrl("https://page.AUCTIONS.yahoo.co.jp/jp/auction/k1")).toBe(true);
  expect(isYahooAuctionUrl("https://store.shopping.yahoo.co.jp/a/b.html")).toBe(false);
});
