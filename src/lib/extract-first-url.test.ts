/*
 * Pins down where a link in running text ends and which shared parameter supplies it.
 */
import { expect, test } from "vitest";
import { extractFirstUrl, sharedLinkFromParams } from "./extract-first-url";

test.each([
  ["この商品（https://jp.mercari.com/item/m1）。見て！", "https://jp.mercari.com/item/m1"],
  ["「HTTPS://zozo.jp/shop/a/goods/1/」、買いたいです", "HTTPS://zozo.jp/shop/a/goods/1/"],
  ["Look: https://www.amazon.co.jp/dp/B01?th=1!!", "https://www.amazon.co.jp/dp/B01?th=1"],
  ["http://a.jp/1 https://b.jp/2", "http://a.jp/1"],
  ["www.mercari.com", null],
  ["", null],
  [null, null],
])("finds the link in %j", (text, link) => {
  expect(extractFirstUrl(text)).toBe(link);
});

// `RUN` takes at most 4,000 characters after the scheme, so trimming never sees the other signs.
test("is done at once with a million signs behind the link", () => {
  expect(extractFirstUrl(`https://b.jp/2${"!".repeat(1_000_000)}`)).toBe("https://b.jp/2");
});

// `text` is tried before `title`, and its closing "!" is trimmed; "pen" has no scheme, so it
// yields null.
test("finds the link that an app has shared", () => {
  const shared = (query: string) => sharedLinkFromParams(new URLSearchParams(query));
  expect(shared("title=Pen&text=Look: https://b.jp/2!")).toBe("https://b.jp/2");
  expect(shared("url=pen")).toBeNull();
});
