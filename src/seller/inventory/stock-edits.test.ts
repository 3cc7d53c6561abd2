/*
 * Checks the pure functions behind the inventory page: how typed text becomes stock numbers or an
 * error, and which stored counts an edit remembers. The last test also runs the merge, to show
 * that the remembered counts lead to the right stock.
 */
import { expect, test } from "vitest";
import { mergeStockCount } from "../../shop/merge-stock-count";
import { toShopProduct } from "../../shop/shop-product";
import { validateStockEdit, withTyped } from "./stock-edits";

const lamp = toShopProduct("lamp", { title: "Lamp", stock: 4, status: "active" });
/**
 * "plain" has no stored count and no label, so it counts as 0 and is called "Option" in errors.
 * "gone" has a count but no variant, so the total is 2 + 0 = 2, not 11.
 */
const shirt = toShopProduct("shirt", {
  variants: [
    { id: "red", color: "Red" },
    { id: "plain", color: "" },
  ],
  variantStock: { red: 2, gone: 9 },
  lowStockThreshold: 5,
});
const LEVEL = { en: "Warning level must be a whole number from 0 to 999." };

// The third row has two errors and expects the one about the level, which is checked first.
test.each([
  [lamp, { stock: " 7 " }, { stock: 7, variantStock: {}, lowStockThreshold: 3 }],
  [lamp, { stock: "2.5" }, { reason: { en: "Stock must be a whole number (0 or more)." } }],
  [lamp, { stock: "-1", level: "1000" }, { reason: LEVEL }],
  [lamp, { level: "" }, { reason: LEVEL }],
  [shirt, undefined, { stock: 2, variantStock: { red: 2, plain: 0 }, lowStockThreshold: 5 }],
  [
    shirt,
    { options: { red: "" } },
    { reason: { en: "Red: stock must be a whole number (0 or more)." } },
  ],
  [
    shirt,
    { options: { plain: "-1" } },
    { reason: { en: "Option: stock must be a whole number (0 or more)." } },
  ],
])("of %o, %j makes %j", (product, edit, checked) => {
  expect(validateStockEdit(product, edit)).toMatchObject(checked);
});

test("each option remembers the count over which it was typed", () => {
  const edits = withTyped({}, shirt, { option: "red", count: "8" });
  // One red piece is sold before "plain" is typed. That doesn't explain any drop in "plain", so
  // the remembered `soldCount` stays 0 and the sale can still come off the red count.
  const later = { ...shirt, variantStock: { red: 1, plain: 6 }, soldCount: 1 };
  const more = withTyped(edits, later, { option: "plain", count: "1" });
  // "plain" was already typed, so its remembered 6 must survive even though the live counts are
  // now empty.
  const last = withTyped(more, { ...later, variantStock: {} }, { option: "plain", count: "12" });
  expect(last.shirt).toMatchObject({
    options: { red: "8", plain: "12" },
    seen: { variantStock: { red: 2, plain: 6 }, soldCount: 0 },
  });
});

test("a piece that was sold before its option was counted doesn't come off that count", () => {
  const edits = withTyped({}, shirt, { level: "2" });
  // The level was typed at red 2 with 0 sold. When red is typed, it is down to 1 with 1 sold, so
  // `seen.soldCount` moves to 1 and the typed 2 stays 2.
  const later = { ...shirt, variantStock: { red: 1 }, soldCount: 1 };
  const { seen } = withTyped(edits, later, { option: "red", count: "2" }).shirt ?? {};
  const wanted = { stock: 2, variantStock: { red: 2 } };
  expect(seen && mergeStockCount(wanted, seen, later).variantStock).toEqual({ red: 2 });
});
