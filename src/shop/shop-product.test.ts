/*
 * Checks how stored data becomes a product, both well-formed and malformed, and when a product
 * can't be bought. Each case goes through `toShopProduct`, so the last table also relies on the
 * defaults for the fields that its rows leave out.
 */
import { describe, expect, it } from "vitest";
import { toShopProduct, unavailableReason } from "./shop-product";

const red = { id: "red__m", color: "Red", size: "M", sku: "", priceBdt: 1200 };
/**
 * `createdAt` imitates a database timestamp by its `toMillis` alone. There is no `updatedAt` or
 * `lowStockThreshold`, so the first test sees their defaults, 0 and 3.
 */
const stored = {
  title: "Backpack",
  variants: [red],
  variantStock: { red__m: 4 },
  status: "active",
  createdAt: { toMillis: () => 7 },
};

describe("a stored product", () => {
  it("is read with its options, sale and times", () => {
    const sale = { percentOff: 10, startsAt: 1, endsAt: 2 };
    expect(toShopProduct("p1", { ...stored, sale })).toMatchObject({
      id: "p1",
      variants: [red],
      variantStock: { red__m: 4 },
      sale: { percentOff: 10, promotionId: "" },
      lowStockThreshold: 3,
      createdAt: 7,
      updatedAt: 0,
    });
  });

  it("does no harm whatever lies in it", () => {
    // Twenty entries: the number 1, then "k0" to "k18". Reading keeps the first 15 and turns the
    // number into "1".
    const keywords = [1, ...Array.from({ length: 19 }, (_, index) => `k${index}`)];
    // Each field breaks its reader in another way. Of the two variants, `null` is dropped because
    // it isn't a record, while `{}` survives as an option with empty texts. The unknown status
    // becomes "delisted", the first one in the list of statuses.
    const odd = {
      title: 5,
      priceBdt: "900",
      variants: [null, {}],
      variantStock: [],
      images: ["a.webp", null],
      handling: null,
      status: "hidden",
      soldCount: -2,
      moderation: { flags: ["price", 1] },
      keywords,
    };
    const product = toShopProduct("p1", odd);
    expect(product).toMatchObject({
      title: "",
      priceBdt: 0,
      variants: [{ id: "", color: "" }],
      variantStock: {},
      images: ["a.webp"],
      handling: {},
      status: "delisted",
      soldCount: 0,
      moderationFlags: ["price"],
    });
    expect(product.keywords).toHaveLength(15);
    expect(product.keywords[0]).toBe("1");
  });
});

// The first row has stock but still can't be bought, because `isPurchasable` also demands the
// status "active". The last two rows show that a price of the product or of one option is enough.
it.each([
  [{ status: "sold_out", stock: 5 }, "This product is sold out."],
  [{ status: "active", stock: 0 }, "This product is sold out."],
  [{ status: "pending_review", stock: 5 }, "This product is not currently available."],
  [{ status: "active", stock: 1 }, "This product has no price yet. Please ask the seller."],
  [{ status: "active", stock: 1, priceBdt: 900 }, null],
  [{ status: "active", stock: 1, variants: [{ id: "red", priceBdt: 900 }] }, null],
])("%j can't be bought because: %s", (stored, reason) => {
  expect(unavailableReason(toShopProduct("p1", stored))).toEqual(reason);
});
