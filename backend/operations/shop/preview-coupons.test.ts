/*
 * Tests the coupon preview through the same call that a client makes, on a fresh shop with one
 * percentage coupon from a seller and the coupon ZEM100. The cases cover the amounts, the matching
 * of categories and codes, and the limit on guessing.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { coupon, openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop(
    Object.fromEntries([
      coupon("store10", {
        sellerId: "tanvir",
        scope: "seller",
        discountType: "percent",
        value: 10,
      }),
      coupon("zem100"),
    ]),
  );
});
afterEach(() => shop.close());

const preview = (uid: string, ...couponCodes: string[]) => {
  const items = ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 }));
  return shop.call(uid, "previewV4Coupons", { items, couponCodes });
};

it("shows the same discounts as the order", async () => {
  expect(await preview("mina", "STORE10")).toMatchObject({
    applied: [{ code: "STORE10", discountBdt: 145 }],
    available: [{ code: "ZEM100", eligible: true, potentialDiscountBdt: 100 }],
    rejected: [],
    sellerDiscountBdt: 145,
    zemoraDiscountBdt: 0,
  });
  // A preview must not use up the coupon; only a placed order raises the count.
  expect(shop.store.get("v4Coupons/store10")).toMatchObject({ usedCount: 0 });
});

it.each([
  ["Watches", "Watches & Jewelry", 100],
  ["Watches & Jewelry", "Watches", 100],
  ["Health & Beauty", "Watches", 0],
  ["Made-up name", "Other", 0],
])("a product in “%s” and a coupon for “%s”", async (category, wanted, zemoraDiscountBdt) => {
  // Only the kettle changes its category, so the lamp must not bring in a discount in the rows
  // that expect 0.
  shop.store.write((batch) => {
    batch.update("v4SellerProducts/kettle", { categorySummary: category });
    batch.update("v4Coupons/zem100", { scope: "category", categories: [wanted] });
  });
  expect(await preview("mina", "ZEM100")).toMatchObject({ zemoraDiscountBdt });
});

it("knows a code in small letters, with spaces and in Bengali digits", async () => {
  expect(await preview("mina", "store ১০")).toMatchObject({ applied: [{ code: "STORE10" }] });
});

it("blocks people who try many codes", async () => {
  // Twelve rounds of five different codes make 60 wrong guesses, which are still answered. After
  // them, even a real code is turned away.
  for (let at = 0; at < 60; at += 5) {
    const codes = Array.from({ length: 5 }, (_, next) => `GUESS${at + next}`);
    expect((await preview("guesser", ...codes)).rejected).toHaveLength(5);
  }
  await expect(preview("guesser", "STORE10")).rejects.toMatchObject({ code: "resource-exhausted" });
  // Without a code to try, the blocked person still sees both available coupons.
  expect((await preview("guesser")).available).toHaveLength(2);
});
