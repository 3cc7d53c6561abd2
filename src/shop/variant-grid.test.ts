/*
 * Pins down how a seller's typed colours and sizes become product options: the lists are parsed,
 * combined into a grid of rows and turned into price and stock. Several tests feed one step's
 * result into the next, because ids and typed values must survive later edits. The ids matter
 * most, as carts and orders refer to them.
 */
import { describe, expect, it } from "vitest";
import {
  buildVariantGrid,
  makeVariantId,
  parseOptionValues,
  type VariantFormRow,
  validateVariants,
} from "./variant-grid";

describe("a list of colours or sizes", () => {
  // Five pieces remain once the empty ones are dropped; "red" and the second "Red" repeat the
  // first, which leaves three.
  it("takes each value once, whatever stands between", () => {
    expect(parseOptionValues("Red, red、 Navy   Blue ，Green\nRed,,").values).toEqual([
      "Red",
      "Navy Blue",
      "Green",
    ]);
  });

  it("takes 12 values of 30 characters, and no two that become the same by that", () => {
    // This has 31 characters, so both values are cut to the same 30 and count as one.
    const long = "Very long name of a nice colour";
    expect(parseOptionValues(`${long} one, ${long} two`).values).toEqual([long.slice(0, 30)]);
    const many = Array.from({ length: 20 }, (_, index) => `C${index}`);
    expect(parseOptionValues(many.join())).toEqual({ values: many.slice(0, 12), isCut: true });
  });

  it("keeps what is stored already, however many there are and whatever stands in them", () => {
    // 22 values, well over the limit of 12, and one contains the separator itself.
    const stored = ["Red, White", "Red", ...Array.from({ length: 20 }, (_, index) => `C${index}`)];
    const text = stored.join(", ");
    expect(parseOptionValues(text, stored)).toEqual({ values: stored, isCut: false });
    // "New" isn't stored and comes after the first 12, so it alone is dropped and `isCut` becomes
    // true.
    expect(parseOptionValues(`${text}, New`, stored)).toEqual({ values: stored, isCut: true });
    // "White" isn't stored by itself, so it's a new value, while "RED" matches "Red" and replaces
    // its spelling.
    expect(parseOptionValues("White, RED", stored).values).toEqual(["White", "RED"]);
  });
});

// Three underscores are the separator plus the "_" of an empty side. Two spaces aren't empty, but
// nothing is left of them after trimming, which gives "x".
it.each([
  ["Navy Blue", "XL", "navy-blue__xl"],
  ["Black/White", "Free Size", "black-white__free-size"],
  ["Café", "", "caf___"],
  ["", "M", "___m"],
  ["  ", "", "x___"],
  ["লাল", "", "লাল___"],
])("knows %j and %j as %s", (color, size, id) => {
  expect(makeVariantId(color, size)).toBe(id);
});

describe("the grid of options", () => {
  const typed = { sku: "AB-1", priceBdt: "900", stock: "4" };
  const row = (id: string, color: string, size: string): VariantFormRow => ({
    id,
    color,
    size,
    ...typed,
  });
  const idsOf = (rows: VariantFormRow[]) => rows.map(({ id }) => id);

  it("has a row for each colour and size, 60 at most", () => {
    expect(idsOf(buildVariantGrid(["Red", "Blue"], [], []))).toEqual(["red___", "blue___"]);
    // Without colours and sizes there is no grid, even if rows existed.
    expect(buildVariantGrid([], [], [row("red___", "Red", "")])).toEqual([]);
    const many = Array.from({ length: 12 }, (_, index) => `${index}`);
    // 12 × 12 makes 144 pairs. Sizes change fastest, so the first 60 are five full colours, ending
    // with colour "4" and size "11".
    const grid = buildVariantGrid(many, many, []);
    expect(grid).toHaveLength(60);
    expect(grid.at(-1)).toMatchObject({ color: "4", size: "11" });
  });

  it("keeps what was typed when the sizes change", () => {
    const rows = [row("red__s", "Red", "S"), row("red__m", "Red", "M")];
    // "RED" still finds the "Red" row and keeps its id and typed values. Only the new size L gets
    // the default price and a stock of 0.
    expect(buildVariantGrid(["RED"], ["M", "L"], rows, "1200")).toEqual([
      row("red__m", "RED", "M"),
      { id: "red__l", color: "RED", size: "L", sku: "", priceBdt: "1200", stock: "0" },
    ]);
  });

  it("calls an option as it is typed now, and knows it still", () => {
    // "s+" comes first and gets "___s", so "s" gets "___s-2". The ids must follow the options when
    // their order is swapped.
    const rows = buildVariantGrid([], ["s+", "s"], []);
    const { values } = parseOptionValues("S, S+", ["s+", "s"]);
    expect(buildVariantGrid([], values, rows).map(({ id, size }) => [id, size])).toEqual([
      [rows[1]?.id, "S"],
      [rows[0]?.id, "S+"],
    ]);
  });

  it("never gives two options one id, nor an option another id than before", () => {
    const first = buildVariantGrid([], ["S", "S+", "🔴", "🔵", "S 2"], []);
    expect(idsOf(first)).toEqual(["___s", "___s-2", "___x", "___x-2", "___s-2-2"]);
    const idOf = Object.fromEntries(first.map(({ size, id }) => [size, id]));
    // Known options claim their ids before new ones get any. "S" is gone, so the new "S!" can take
    // "___s", and the other four keep theirs.
    const later = buildVariantGrid([], ["S 2", "🔵", "S!", "S+", "🔴"], first);
    for (const { size, id } of later) if (size !== "S!") expect(id).toBe(idOf[size]);
    expect(new Set(idsOf(later)).size).toBe(5);
  });
});

describe("the options of a product", () => {
  // Each argument changes one valid row. The index goes into the id and the size, hence labels
  // such as "Red / 0".
  const rows = (...changes: Partial<VariantFormRow>[]): VariantFormRow[] =>
    changes.map((change, index) => ({
      id: `id${index}`,
      color: "Red",
      size: `${index}`,
      sku: "",
      priceBdt: "900",
      stock: "1",
      ...change,
    }));

  it("make up its price and stock", () => {
    // The lowest price counts even when that option has no stock: 750. The stock is 2 + 0 + 5 = 7.
    const grid = rows(
      { priceBdt: " 900 ", stock: "2" },
      { priceBdt: "750", stock: "0", sku: "x".repeat(45) },
      { priceBdt: "1200", stock: "5" },
    );
    const answer = validateVariants(grid);
    expect(answer).toMatchObject({
      ok: true,
      value: { priceBdt: 750, stock: 7, variantStock: { id0: 2, id1: 0, id2: 5 } },
    });
    expect(answer.ok && answer.value.variants[1]?.sku).toHaveLength(40);
  });

  it.each(["1,200", "1200.50", "-5", "0", ""])("can't cost %j", (priceBdt) => {
    expect(validateVariants(rows({ priceBdt }))).toMatchObject({
      ok: false,
      errors: { id0: { en: "Red / 0: enter a price in whole Taka." } },
    });
  });

  it("say what is wrong with each of them", () => {
    // The first row's SKU counts as used although its stock is invalid, so the second row clashes
    // with it, regardless of case.
    const grid = rows(
      { sku: "AB-1", stock: "" },
      { sku: "ab-1", size: "" },
      { color: "", size: "", priceBdt: "" },
    );
    expect(validateVariants(grid)).toMatchObject({
      ok: false,
      errors: {
        id0: { en: "Red / 0: enter stock as a whole number (0 or more)." },
        id1: { en: "Red: SKU “ab-1” is used twice." },
        id2: { en: "Option: enter a price in whole Taka." },
      },
    });
    // There is no row to attach the error to, so it goes under "_".
    expect(validateVariants([])).toMatchObject({
      errors: { _: { en: "Add at least one colour or size." } },
    });
  });
});
