/*
 * Checks the stock, price and label helpers of `./variants` against two fixtures: a backpack with
 * options and a kettle without. The first test goes through the lookups; the two tables after it
 * cover prices and low stock.
 */
import { expect, it } from "vitest";
import {
  availableStock,
  findVariant,
  isLowStock,
  lowestPrice,
  priceRangeLabel,
  soldOutOptions,
  uniqueVariantValues,
  variantById,
} from "./variants";

const red = { id: "red__m", color: "Red", size: "M", sku: "", priceBdt: 1200 };
const blue = { ...red, id: "blue__m", color: "Blue", priceBdt: 1800 };
/**
 * Blue has no record in `variantStock`, so its stock counts as 0.
 */
const backpack = {
  priceBdt: 1200,
  stock: 4,
  variants: [red, blue],
  variantStock: { red__m: 4 },
};
const kettle = { priceBdt: 1000, stock: 2 };

it("answers for each option of a product", () => {
  expect(variantById(backpack, "blue__m")).toEqual({ ...blue, stock: 0 });
  expect(variantById(backpack, "")).toBeNull();
  expect(findVariant(backpack, "Red", "M")).toEqual({ ...red, stock: 4 });
  // The colour must match exactly: "red" doesn't find "Red".
  expect(findVariant(backpack, "red", "M")).toBeNull();
  expect(uniqueVariantValues(backpack.variants, "size")).toEqual(["M"]);
  // With options, the product's own stock of 4 isn't used: no id gives 0.
  expect([availableStock(backpack, "red__m"), availableStock(backpack)]).toEqual([4, 0]);
  expect(availableStock(kettle, "red__m")).toBe(2);
  expect(priceRangeLabel(backpack)).toBe("৳1,200 – ৳1,800");
  expect(priceRangeLabel({ ...backpack, variants: [red, red] })).toBe("৳1,200");
  expect(priceRangeLabel(kettle)).toBe("৳1,000");
});

it.each([
  ["the cheapest option", { red__m: 4, blue__m: 1 }, 1_200, []],
  ["a sold-out option doesn't count", { blue__m: 1 }, 1_800, ["red__m"]],
  ["everything is sold out", {}, 1_200, ["red__m", "blue__m"]],
])("the price from which a product can be bought: %s", (_what, variantStock, price, soldOut) => {
  const product = { ...backpack, variantStock };
  expect(lowestPrice(product)).toBe(price);
  expect(soldOutOptions(product).map(({ id }) => id)).toEqual(soldOut);
});

// A missing or negative threshold falls back to 3, so 3 pieces are low. With a threshold of 0,
// even 1 piece isn't.
it.each([
  [0, 5, false],
  [3, undefined, true],
  [3, -1, true],
  [4, 3, false],
  [1, 0, false],
])("%d pieces with a threshold of %s: low is %s", (stock, threshold, low) => {
  expect(isLowStock(stock, threshold)).toBe(low);
});
