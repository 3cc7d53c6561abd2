/*
 * Checks how links and shop names are sorted by kind of seller, and which item texts count as
 * bulky.
 */
import { expect, it } from "vitest";
import { isOversizedItem } from "./bulky-items";
import { isAuctionOrFleaSource, linkSourceKind, type SourceKind } from "./item-source";

// A link is recognised as a marketplace by its host, so neither "from=mercari" in a query nor
// "notmercari.com" counts.
it.each<[source: string | null, kind: SourceKind]>([
  ["https://page.auctions.yahoo.co.jp/jp/auction/x1", "auction"],
  ["HTTPS://Auctions.Yahoo.co.jp/jp/auction/x1", "auction"],
  ["https://jp.mercari.com/item/m1", "flea"],
  ["https://item.fril.jp/abc", "flea"],
  ["Mercari item", "flea"],
  ["Yahoo! Auction", "auction"],
  ["ヤフオク", "auction"],
  ["https://www.amazon.co.jp/dp/B0?from=mercari", "shop"],
  ["https://notmercari.com/item", "shop"],
  ["https://", "shop"],
  ["ab", "shop"],
  ["x", "unknown"],
  ["  ", "unknown"],
  [null, "unknown"],
])("%s is from: %s", (source, kind) => {
  expect(linkSourceKind(source)).toBe(kind);
  expect(isAuctionOrFleaSource(source)).toBe(kind === "auction" || kind === "flea");
});

// ドライバー is also a screwdriver, so it needs golf close by. "TVxQ" and "entire" contain "tv" and
// "tire", but not as whole words.
it.each([
  ["折りたたみ 自転車 20インチ", true],
  ["キャロウェイ ドライバー GOLF 10.5", true],
  ["電動ドライバー セット", false],
  ["SONY TV 55 inch", true],
  ["TVxQ concert goods", false],
  ["entire set of tyres", true],
  ["entire collection", false],
  ["釣竿", true],
  ["釣り竿 2.7m", true],
])("%s is bulky: %s", (text, isBulky) => {
  expect(isOversizedItem(text)).toBe(isBulky);
});
