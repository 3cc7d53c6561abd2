/*
 * Checks the checkout links in both directions: the queries that are built, and what is read back
 * from queries that anyone may have edited.
 */
import { expect, it, test } from "vitest";
import {
  buyNowCheckoutUrl,
  orderPlacedUrl,
  parseBuyNowQuery,
  parseOrderPlacedIds,
} from "./checkout-links";

// A quantity of 0 becomes 1, and 2.4 becomes 2. Building has no upper limit, so 150 stays,
// although parsing accepts 1 to 99.
test.each([
  ["p1", null, 0, "?buy=p1&q=1"],
  ["p1", "", 2.4, "?buy=p1&q=2"],
  ["p1", "লাল__m", 150, "?buy=p1&q=150&v=%E0%A6%B2%E0%A6%BE%E0%A6%B2__m"],
])("buying %s now, option %j, %d pieces", (productId, variantId, quantity, query) => {
  expect(buyNowCheckoutUrl(productId, variantId, quantity)).toBe(`/devivor/checkout${query}`);
});

// A bad quantity falls back to 1, but a bad product id gives null: "p.1" has a dot, and 129
// characters are one too many.
test.each([
  ["?buy=%20p-1%20&q=99&v=red__m", { productId: "p-1", variantId: "red__m", quantity: 99 }],
  ["?buy=p1&v=%20", { productId: "p1", variantId: null, quantity: 1 }],
  ["?buy=p1&q=100", { productId: "p1", variantId: null, quantity: 1 }],
  ["?buy=p1&q=2.5", { productId: "p1", variantId: null, quantity: 1 }],
  ["?buy=p.1", null],
  [`?buy=${"p".repeat(129)}`, null],
  ["?q=2", null],
])("%s asks for %j", (query, request) => {
  expect(parseBuyNowQuery(query)).toEqual(request);
});

it("names the orders that were placed, as many as a checkout has", () => {
  const url = orderPlacedUrl(["a1", "b2"]);
  expect(url).toBe("/devivor/order-placed?ids=a1%2Cb2");
  expect(parseOrderPlacedIds(url.slice(url.indexOf("?")))).toEqual(["a1", "b2"]);
  // The empty entry and "d 4", with its inner space, are dropped; " c3 " is trimmed and kept.
  expect(parseOrderPlacedIds("?ids=a1,,b2, c3 ,d 4")).toEqual(["a1", "b2", "c3"]);
  expect(parseOrderPlacedIds(`?ids=${Array(101).fill("a")}`)).toHaveLength(100);
  expect(parseOrderPlacedIds("")).toEqual([]);
});
