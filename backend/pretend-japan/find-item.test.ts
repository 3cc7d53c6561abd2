/*
 * Checks that sample goods can be found by their links and that pasted texts turn into the right
 * product or the right error. Goods are looked up directly with findItem, while pasted texts take
 * the longer way through readItem and toProduct. Times are passed in, so alternating prices stay
 * predictable.
 */
import { existsSync } from "node:fs";
import { describe, expect, it, test } from "vitest";
import { parseCategoryPath } from "../../src/base/category-tree";
import { MINUTE_MS } from "../../src/lib/time";
import { readItem } from "../japan/pages";
import { itemIdOf } from "../japan/shops";
import { toProduct } from "../japan/to-product";
import { findItem, GOODS } from "./find-item";

/**
 * 6:00 UTC begins an even ten-minute window and an even hour, so goods with two prices show their
 * first one and "sought" goods are in stock.
 */
const NOW = Date.UTC(2027, 0, 1, 6);

describe("the sample goods", () => {
  const goods = Object.entries(GOODS);

  it("are found by their own links", () => {
    expect(goods.length).toBeGreaterThanOrEqual(60);
    for (const [link, good] of goods) {
      expect(itemIdOf(link), link).toBeTruthy();
      const found = findItem(link, NOW)?.good;
      // This compares identity. If two links shared a shop and an id, the later would replace the
      // earlier in the lookup and the earlier would fail here.
      expect(found, link).toBe(good.state === "silent" ? undefined : good);
    }
  });

  it("have photos and a category in the shop", () => {
    for (const [link, { photos, place }] of goods) {
      expect(parseCategoryPath(place)?.subcategory, link).toBeTruthy();
      for (const photo of photos) {
        // The path is relative, so the tests must run from the folder that holds "public".
        expect(existsSync(`public/images/products/${photo}.webp`), photo).toBe(true);
      }
    }
  });
});

test.each([
  ["as apps add to it", "https://www.amazon.co.jp/fountain/dp/B0C7KX2M4T/ref=sr_1_3?th=1#reviews"],
  [
    "in a Japanese sentence",
    "この万年筆（https://www.amazon.co.jp/dp/B0C7KX2M4T）を買いたいです。",
  ],
  ["as an app shares it", "見て！ https://amzn.asia/d/0fKx7Qm"],
  ["for phones", "https://www.amazon.co.jp/gp/aw/d/B0C7KX2M4T"],
])("reads a link %s", (_how, text) => {
  expect(toProduct(readItem(text, NOW))).toMatchObject({
    url: "https://www.amazon.co.jp/dp/B0C7KX2M4T",
    priceJpy: 12_400,
    source: "amazon",
    sourceLabel: "Amazon Japan",
    itemId: "B0C7KX2M4T",
    condition: "New",
    available: true,
  });
});

test.each([
  ["no link", "a fountain pen", "Paste a full product link"],
  ["another site", "https://example.com/dp/B0C7KX2M4T", "can’t read pages of this site"],
  ["a host that only looks like a shop's", "https://notmercari.com/item/m38412075561", "this site"],
  ["an unknown page", "https://jp.mercari.com/item/m10000000000", "this page on Mercari"],
  ["a shop's first page", "https://jp.mercari.com/", "this page on Mercari"],
  ["a silent shop", "https://jp.mercari.com/item/m83150964227", "this page on Mercari"],
  ["fireworks", "https://item.rakuten.co.jp/matsuri-toys/hanabi-40/", "can’t be brought"],
])("explains what is wrong with %s", (_what, text, sentence) => {
  // A string given to toThrow may stand anywhere in the message, so a telling part of the sentence
  // is enough.
  expect(() => readItem(text, NOW)).toThrow(sentence);
});

it("changes some prices from time to time", () => {
  const link = "https://jp.mercari.com/item/m64027719358";
  // The windows at 6:00 and 6:20 are even and the one at 6:10 is odd: first price, second price,
  // first price.
  const prices = [0, 10, 20].map((minutes) => findItem(link, NOW + minutes * MINUTE_MS)?.priceJpy);
  expect(new Set(prices).size).toBe(2);
  expect(prices[0]).toBe(prices[2]);
});
