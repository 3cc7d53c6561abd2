/*
 * Pins down how pasted text becomes a product key, a site path, an affiliate URL or a proxy
 * request. The tables pair an input with its exact result, with null or an empty string for text
 * that must be refused. Everything under test is a plain function, so the cases need no setup and
 * do not depend on order.
 */
import { expect, test } from "vitest";
import { proxyRequestLinkFor, resolveAffiliateLinkInput } from "./japan-links";
import { buildAffiliateUrl, parseSiteLinkTarget } from "./links";
import { productKeyFromUrl, productKeyToPath } from "./product-key";

/**
 * Must equal the origin the site is configured with for tests, since the built URLs are compared
 * whole.
 */
const SITE = "https://zemora.example";

// Spaces around the text, an upper-case scheme, further path segments and queries must not change
// the key, while the id keeps its case. A lone "%" cannot be decoded and has to give null instead
// of an exception.
test.each([
  [" shop:a_1 ", "shop:a_1"],
  ["/devivor/products/a1/reviews?x=1", "shop:a1"],
  [`${SITE}/item/Ab-1?aff=ABCD#photos`, "pick:Ab-1"],
  ["HTTPS://auction.zemora.example/rudezizuze/items/lot_7", "auction:lot_7"],
  ["https://elsewhere.example/item/a1", null],
  ["/devivor/products/", null],
  ["/devivor/products/%20", null],
  ["/devivor/products/%", null],
  ["/devivor", null],
])("%j names the product %j", (text, key) => {
  expect(productKeyFromUrl(text)).toBe(key);
});

test("an unknown key leads home", () => {
  // The id "a/b" is refused because its slash would add a path segment.
  expect(["pick:a1", "shop:a/b", "book:a1", ""].map(productKeyToPath)).toEqual([
    ...["/item/a1", "/", "/", "/"],
  ]);
});

// Affiliate parameters, the hash and the trailing slash go, but size and q stay because they
// affect what the page shows.
test.each([
  [
    `${SITE}/devivor/products/a1/?tag=x&aff=ABCD&al=K7Q2MX&size=m`,
    "product",
    "/devivor/products/a1?size=m",
  ],
  [
    "https://www.zemora.example/devivor/category/health-beauty/",
    "category",
    "/devivor/category/health-beauty",
  ],
  ["/picks?aff=ABCD&q=tea#top", "page", "/picks?q=tea"],
  [SITE, "page", "/"],
])("%s leads to a %s, %s", (text, kind, path) => {
  expect(parseSiteLinkTarget(text)).toMatchObject({ kind, path });
});

// A second slash or a backslash after the host matters because browsers can read such a path as
// another host.
test.each([
  ...["", "seiko watch", "/account/orders", "/cart", "/r/K7Q2MX", "/devivor/checkout?buy=a1"],
  ...["https://shop.zemora.example/devivor", "//elsewhere.example/picks", "ftp://zemora.example/"],
  ...[`${SITE}//elsewhere.example/picks`, `${SITE}/\\elsewhere.example`],
  `/picks?q=${"x".repeat(300)}`,
])("%j is no page to lead others to", (text) => {
  expect(parseSiteLinkTarget(text)).toBeNull();
});

test("names the affiliate, and keeps what the address says besides", () => {
  expect(buildAffiliateUrl("/devivor", "ABCD", { tag: "FB Page" })).toBe(
    `${SITE}/devivor?aff=ABCD&tag=fb-page`,
  );
  // Without a third argument the old tag stays, while the affiliate code is always replaced.
  expect(buildAffiliateUrl("http://zemora.example/picks?q=tea&aff=X&tag=old", "ABCD")).toBe(
    `${SITE}/picks?q=tea&aff=ABCD&tag=old`,
  );
  expect(buildAffiliateUrl("https://elsewhere.example/", "ABCD")).toBe("");
});

const asked = (item: string) => `${SITE}/zavovado/request?url=${encodeURIComponent(item)}`;

// The Amazon case shrinks to its item code in capitals. The Mercari case loses its whole query,
// the Uniqlo case only the tracking part. The 300-letter query makes the request path too long, so
// the second candidate, without a query, is used.
test.each([
  [
    "Look! https://www.amazon.co.jp/Seiko-5/dp/b0c7kx2m4t/ref=sr_1?th=1 nice",
    "https://www.amazon.co.jp/dp/B0C7KX2M4T",
  ],
  ["https://jp.mercari.com/item/m1?utm_source=x&afid=1#a", "https://jp.mercari.com/item/m1"],
  [
    "https://www.uniqlo.com/jp/ja/products/E1?colorCode=09&utm_medium=app",
    "https://www.uniqlo.com/jp/ja/products/E1?colorCode=09",
  ],
  [`https://shop.example.jp/a?q=${"x".repeat(300)}`, "https://shop.example.jp/a"],
])("%s is asked for as %s", (text, item) => {
  expect(proxyRequestLinkFor(text)).toBe(asked(item));
  expect(resolveAffiliateLinkInput(text)).toBe(asked(item));
});

// Here the length sits in the path, so dropping the query does not help and no candidate fits.
test.each([
  ...["https://www.ebay.example/itm/1", `${SITE}/picks`, "www.amazon.co.jp/dp/B0C7KX2M4T"],
  `https://shop.example.jp/${"x".repeat(300)}`,
])("%s is nothing that Zem Proxy could buy", (text) => {
  expect(proxyRequestLinkFor(text)).toBeNull();
});

test("a pasted page of the site keeps its query", () => {
  // The parser only decides whether the page is allowed; the result comes from the full address,
  // so the tag and hash survive.
  expect(resolveAffiliateLinkInput(" /picks?tag=old#top ")).toBe(`${SITE}/picks?tag=old#top`);
});
