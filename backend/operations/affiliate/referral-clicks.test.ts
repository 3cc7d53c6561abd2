import { afterEach, beforeEach, expect, it } from "vitest";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop();
});
afterEach(() => shop.close());

it("counts a visitor's clicks by link and label", async () => {
  const tagged = { code: "ABCD", tag: "my-page", link: "K7Q2MX" };
  const nothing = { code: "../x" };
  for (const click of [tagged, { code: "ABCD" }, tagged, nothing]) {
    await shop.call(null, "affiliateClick", click);
  }
  const counted = shop.store.find({ collection: "affiliateClicks" }).map(({ data }) => data);
  expect(counted).toHaveLength(2);
  expect(counted).toContainEqual(expect.objectContaining({ ...tagged, clicks: 2 }));
  expect(counted).toContainEqual(expect.objectContaining({ code: "ABCD", clicks: 1 }));
});

it("ties whoever is signed in to the last link", async () => {
  await shop.call("mina", "affiliateTouch", { code: "ABCD", tag: "my-page" });
  await shop.call("mina", "affiliateTouch", { code: "WXYZ" });
  expect(shop.store.get("affiliateTouches/mina")).toEqual({
    code: "WXYZ",
    touchedAt: expect.anything(),
  });
  // The browser marks a click as reported once this has succeeded.
  await expect(shop.call(null, "affiliateTouch", { code: "ABCD" })).rejects.toMatchObject({
    code: "unauthenticated",
  });
});
