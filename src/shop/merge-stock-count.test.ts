/*
 * Checks how a seller's new stock count is merged with sales made in the meantime, first for
 * products without options and then per option.
 */
import { expect, test } from "vitest";
import { mergeStockCount } from "./merge-stock-count";

/**
 * A product without options; the empty `variantStock` sends the merge down its single-count path.
 */
const plain = (stock: number, soldCount = 0) => ({ stock, variantStock: {}, soldCount });

// After the name come the wanted count, what the seller saw, what is stored now, and the expected
// stock. In the second row `soldCount` rose from 0 to 2, so 10 becomes 8.
test.each([
  ["left alone, it stays as it is stored", 5, plain(5), plain(3, 2), 3],
  ["typed anew, it loses what was sold meanwhile", 10, plain(5), plain(3, 2), 8],
  ["more can't be sold than there is", 1, plain(5), plain(2, 3), 0],
  ["a count from another window is no sale", 10, plain(5), plain(3), 10],
  ["pieces that came back are counted already", 10, plain(5, 1), plain(6, 0), 10],
  ["sent again after a sale, it is stored already", 10, plain(5), plain(9, 1), 9],
  ["and typed anew after that", 12, plain(5), plain(9, 1), 11],
])("a count: %s", (_, wanted, seen, stored, stock) => {
  expect(mergeStockCount(plain(wanted), seen, stored)).toEqual({ stock, variantStock: {} });
});

test("each option is counted for itself, and the total follows", () => {
  const seen = { stock: 7, variantStock: { red: 4, blue: 3 }, soldCount: 0 };
  const stored = { stock: 5, variantStock: { red: 3, blue: 2 }, soldCount: 2 };
  // Red fell by one, so 10 becomes 9; blue is unchanged and takes the stored 2; green is new and
  // stays 6. The total of 17 ignores the wanted `stock` of 0.
  const wanted = { stock: 0, variantStock: { red: 10, blue: 3, green: 6 } };
  expect(mergeStockCount(wanted, seen, stored)).toEqual({
    variantStock: { red: 9, blue: 2, green: 6 },
    stock: 17,
  });
});

test("options that are sent again after a sale are stored already", () => {
  const seen = { stock: 7, variantStock: { red: 4, blue: 3 }, soldCount: 2 };
  const stored = { stock: 12, variantStock: { red: 9, blue: 3 }, soldCount: 3 };
  // One piece was sold, and the stored counts are exactly one below the wanted ones. So red's 10
  // counts as already stored and becomes 9, not 8.
  const wanted = { stock: 13, variantStock: { red: 10, blue: 3 } };
  expect(mergeStockCount(wanted, seen, stored)).toEqual({
    variantStock: { red: 9, blue: 3 },
    stock: 12,
  });
});
