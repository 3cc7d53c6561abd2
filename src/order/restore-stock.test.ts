/*
 * Checks which product fields change when ordered pieces go back into stock, and that returning
 * several lines undoes taking them.
 */
import { expect, it, test } from "vitest";
import { restoreStockForLines, restoreStockPatch, takeStockPatch } from "./restore-stock";

const shoes = {
  status: "sold_out",
  stock: 0,
  soldCount: 1,
  variantStock: { red: 0, blue: 0 },
};

// Each row holds a name, the product, the order line and the exact patch. The option that is gone
// restarts at 0 and gets 1; blue keeps its -3 but counts as 0, so the stock is 1. The delisted
// product gets 4 + 3 = 7 and no status, since only a sold-out one becomes active.
test.each<[string, object, object, object]>([
  [
    "an option that was sold out",
    shoes,
    { variantId: "red", quantity: 2 },
    { variantStock: { red: 2, blue: 0 }, stock: 2, soldCount: 0, status: "active" },
  ],
  [
    "an option that is gone",
    { ...shoes, variantStock: { blue: -3 } },
    { variantId: "red", quantity: 1 },
    { variantStock: { blue: -3, red: 1 }, stock: 1, soldCount: 0, status: "active" },
  ],
  [
    "a product without options",
    { status: "delisted", stock: 4 },
    { variantId: null, quantity: 3 },
    { stock: 7 },
  ],
  [
    "a product that has lost its options",
    { stock: 4, variantStock: {} },
    { variantId: "red", quantity: 3 },
    { stock: 7 },
  ],
  ["nothing", { status: "sold_out", stock: 0 }, { quantity: -2 }, { stock: 0 }],
])("puts back %s", (_what, product, line, patch) => {
  expect(restoreStockPatch(product, line as { quantity: number })).toEqual(patch);
});

it("puts several lines of one product back together, as they were taken", () => {
  const full = { status: "active", stock: 5, soldCount: 0, variantStock: { red: 2, blue: 3 } };
  const lines = [
    { variantId: "red", quantity: 2 },
    { variantId: "blue", quantity: 3 },
  ];
  const [first, second] = lines as [(typeof lines)[0], (typeof lines)[0]];
  // The second line must start from the first one's result: the stock goes from 5 to 3, then to 0,
  // which sets `sold_out`.
  const afterFirst = { ...full, ...takeStockPatch(full, first) };
  const empty = { ...afterFirst, ...takeStockPatch(afterFirst, second) };
  expect(empty).toEqual({
    status: "sold_out",
    stock: 0,
    soldCount: 5,
    variantStock: { red: 0, blue: 0 },
  });
  // Comparing with the whole starting product also proves that `soldCount` and `status` return.
  expect({ ...empty, ...restoreStockForLines(empty, lines) }).toEqual(full);
});
