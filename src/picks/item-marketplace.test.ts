import { expect, test } from "vitest";
import { marketplaceFromUrl } from "./item-marketplace";

test.each([
  ["https://jp.mercari.com/item/m1", "Mercari"],
  ["https://page.auctions.yahoo.co.jp/jp/auction/k1", "Yahoo Auctions"],
  ["https://store.shopping.yahoo.co.jp/a/b.html", "Other"],
  ["https://www.amazon.co.jp/dp/B0", "Amazon JP"],
  ["https://notrakuten.co.jp/", "Other"],
  ["a pen", "Other"],
])("%s is from %s", (link, marketplace) => {
  expect(marketplaceFromUrl(link)).toBe(marketplace);
});
