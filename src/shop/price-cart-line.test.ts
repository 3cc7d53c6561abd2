/*
 * Checks how a cart line is priced from its product at a given time, including sales, rounding,
 * and the states in which a line can't be bought or is still loading.
 */
import { expect, it } from "vitest";
import { priceCartLine } from "./price-cart-line";
import { toShopProduct } from "./shop-product";

const red = { id: "red__m", color: "Red", size: "M", sku: "", priceBdt: 1200 };
/**
 * Only the red option has stock of its own, so blue counts as sold out although the product's
 * total is 4.
 */
const backpack = toShopProduct("p1", {
  priceBdt: 1200,
  stock: 4,
  variants: [red, { ...red, id: "blue__m", color: "Blue" }],
  variantStock: { red__m: 4 },
  status: "active",
});
const kettle = toShopProduct("p2", { priceBdt: 1000, stock: 2, status: "active" });

const line = { productId: "p1", variantId: "red__m", quantity: 2 };

it("a line costs what its option costs now", () => {
  // 1,200 less 20% is 960, and two pieces make 1,920. The sale counts at its start, 10, and no
  // longer at its end, 20, where the line is back to 2 × 1,200 = 2,400.
  const sale = { percentOff: 20, startsAt: 10, endsAt: 20, promotionId: "" };
  expect(priceCartLine(line, { ...backpack, sale }, 10)).toMatchObject({
    optionLabel: "Red / M",
    unitPriceBdt: 960,
    originalUnitPriceBdt: 1200,
    lineSubtotalBdt: 1920,
    unavailable: false,
  });
  expect(priceCartLine(line, { ...backpack, sale }, 20).lineSubtotalBdt).toBe(2400);
});

it("a line is whole Taka, so that sums of lines agree wherever they are made", () => {
  const half = { ...kettle, priceBdt: 140.5 };
  expect(priceCartLine({ productId: "p2", quantity: 1 }, half, 0).lineSubtotalBdt).toBe(141);
  // Rounding comes after multiplying: 2 × 140.5 = 281, whereas rounding each piece first would
  // give 282.
  expect(priceCartLine({ productId: "p2", quantity: 2 }, half, 0).lineSubtotalBdt).toBe(281);
});

it("a line stays as it is when fewer pieces are left than it holds", () => {
  // Four wanted, two in stock: the line keeps its quantity and full price, since only a stock of
  // zero or less makes it unavailable.
  const four = { productId: "p2", quantity: 4 };
  expect(priceCartLine(four, kettle, 0)).toMatchObject({
    unavailable: false,
    lineSubtotalBdt: 4000,
  });
});

it.each([
  ["its option is sold out", { ...line, variantId: "blue__m" }, backpack],
  ["its option is gone", { ...line, variantId: "green__m" }, backpack],
  ["no option was chosen", { productId: "p1", quantity: 1 }, backpack],
  ["the product left the shop", line, { ...backpack, status: "delisted" as const }],
  ["the product is gone", line, null],
])("a line can't be bought when %s", (_why, wanted, product) => {
  expect(priceCartLine(wanted, product, 0)).toMatchObject({
    loaded: true,
    unavailable: true,
    lineSubtotalBdt: 0,
  });
});

it("a line waits for its product", () => {
  // Undefined means still loading, null in the table above means gone; only the latter makes the
  // line unavailable.
  const waiting = priceCartLine(line, undefined, 0);
  expect(waiting).toMatchObject({ loaded: false, unavailable: false, unitPriceBdt: 0 });
  expect(waiting).not.toHaveProperty("product");
});
