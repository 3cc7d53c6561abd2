import { describe, expect, it } from "vitest";
import { costOf } from "../../../backend/testing/cost";
import { CATEGORY_TREE, parseCategoryPath } from "../../base/category-tree";
import { toCsv } from "../../lib/csv";
import { inEnglish } from "../../lib/sentence";
import { readUploadedSheet } from "../sheet/read-sheet";
import { buildXlsx } from "../sheet/write-xlsx";
import { parseWholeTaka } from "./cell-values";
import { type BulkCheckResult, validateBulkRows } from "./check-sheet";
import { BULK_COLUMNS, type BulkColumnKey } from "./columns";
import { howToFillRows, templateRows, templateSheets } from "./template";

const HEADER = BULK_COLUMNS.map(({ header }) => header);

type Cells = Partial<Record<BulkColumnKey, string>>;

const LAMP: Cells = {
  title: "Lamp",
  category: "home & living > lighting",
  condition: "new",
  description: "Paper, by hand.",
  price_bdt: "৳ 1,200.00",
  stock: "4",
  district: "Dhaka",
};
const check = (...rows: Cells[]) =>
  validateBulkRows([HEADER, ...rows.map((row) => BULK_COLUMNS.map(({ key }) => row[key] ?? ""))]);
const fileErrors = ({ fileErrors }: BulkCheckResult) => fileErrors.map(inEnglish);
const messages = (...rows: Cells[]) =>
  check(...rows).issues.map(({ row, column, message }) => `${row} ${column}: ${message.en}`);

describe("the template", () => {
  it.each([
    ["xlsx", () => buildXlsx(templateSheets(inEnglish))],
    ["csv", () => new TextEncoder().encode(`\uFEFF${toCsv(templateRows())}`)],
  ])("as %s reads back, and holds nothing but examples", async (ending, write) => {
    const rows = await readUploadedSheet(`template.${ending}`, write());
    const padded = rows.map((row) => HEADER.map((_, at) => row[at] ?? ""));
    expect(padded).toEqual(templateRows().map((row) => row.map(String)));
    expect(validateBulkRows(rows)).toMatchObject({
      fileErrors: [{ en: "Only the example rows were found — add your own products below them." }],
      skippedExamples: 4,
    });
  });

  it("lists every category as a product may name it", () => {
    const listed = howToFillRows(inEnglish).map(([text = ""]) => parseCategoryPath(text));
    for (const [category, names] of Object.entries(CATEGORY_TREE)) {
      for (const subcategory of names.length > 0 ? names : [""]) {
        expect(listed).toContainEqual({ category, subcategory });
      }
    }
  });
});

describe("a file", () => {
  const rows = (count: number, cells: Cells = {}) => Array.from({ length: count }, () => cells);

  it.each([
    ["blank", [["", " "], []], "The file is empty."],
    ["only a header", [[], HEADER, [""]], "No product rows were found under the header."],
    [
      "without columns",
      [HEADER.filter((name) => !/^(district|stock)/.test(name))],
      "Missing columns: stock, district. Download the template and keep its first row as it is.",
    ],
  ])("%s is refused", (_, sheet, error) => {
    expect(fileErrors(validateBulkRows(sheet))).toEqual([error]);
  });

  it("has 500 rows and 200 products at most", () => {
    expect(fileErrors(check(...rows(201, LAMP)))).toEqual([
      "This file makes 201 products; the limit is 200 per upload.",
    ]);
    expect(fileErrors(check(...rows(500, { ...LAMP, product_code: "A" })))).toEqual([]);
    expect(fileErrors(check(...rows(501, LAMP)))).toEqual([
      "This file has 501 rows; the limit is 500 per upload. Split it into smaller files.",
    ]);
  });

  it("may name its columns in other words", () => {
    const header = [
      "Name",
      "Name",
      "Category",
      "CONDITION",
      "Description",
      "Price (BDT)",
      "Qty",
      "Location",
    ];
    const row = ["Lamp", "x", "Lighting", "Used", "Old.", "Tk 90", "0", "Khulna"];
    const { products } = validateBulkRows([[], header, [], row]);
    expect(products).toMatchObject([
      {
        key: "row 4",
        rows: [4],
        input: { title: "Lamp", condition: "Used", priceBdt: 90, stock: 0 },
      },
    ]);
  });
});

it("makes a product of a row", () => {
  const row = { ...LAMP, sku: "L-1", weight_g: "১২০.5", battery: "TRUE", fragile: "?" };
  expect(check(row).products[0]?.input).toMatchObject({
    title: "Lamp",
    categorySummary: "Home & Living",
    subcategory: "Lighting",
    condition: "New",
    brand: "",
    sellerReference: "L-1",
    description: "Paper, by hand.",
    priceBdt: 1200,
    stock: 4,
    variants: [],
    handling: { battery: "Yes", liquid: "", aerosol: "", magnet: "", fragile: "Unsure" },
    weight: "120.5",
    district: "Dhaka",
  });
});

it("makes one product of all rows with a code, wherever they stand", () => {
  const { products, issues, rowCount } = check(
    { product_code: "Tee", price_bdt: "900", stock: "2", color: "Red", sku: "R" },
    LAMP,
    { ...LAMP, product_code: "TEE", price_bdt: "750", stock: "3", size: "M" },
  );
  expect({ issues, rowCount }).toEqual({ issues: [], rowCount: 3 });
  expect(products.map(({ key, rows }) => [key, rows])).toEqual([
    ["Tee", [2, 4]],
    ["row 3", [3]],
  ]);
  expect(products[0]?.input).toMatchObject({
    title: "Lamp",
    sellerReference: "Tee",
    priceBdt: 750,
    stock: 5,
    variants: [
      { id: "red___", color: "Red", size: "", sku: "R", priceBdt: 900 },
      { id: "___m", color: "", size: "M", sku: "", priceBdt: 750 },
    ],
    variantStock: { red___: 2, ___m: 3 },
  });
});

it("takes sizes that differ in a sign alone, as the editor does", () => {
  const shoe = { ...LAMP, product_code: "Shoe" };
  const { issues, products } = check({ ...shoe, size: "7" }, { ...shoe, size: "7½" });
  expect(issues).toEqual([]);
  expect(products[0]?.input).toMatchObject({ variantStock: { ___7: 4, "___7-2": 4 } });
});

it("names every problem by row and column, and still makes the good products", () => {
  const tee = { ...LAMP, product_code: "T" };
  const sheet = [
    { ...tee, color: "Red", sku: "a", price_bdt: "0" },
    { price_bdt: "10.5", district: "Dhaka" },
    { ...tee, color: "red", sku: "A", stock: "-1", weight_g: "120 g" },
    LAMP,
    { ...tee, title: "", battery: "maybe" },
    { ...LAMP, title: "x".repeat(201), category: "Magic", condition: "Fine", stock: "" },
  ];
  expect(check(...sheet).products.map(({ rows }) => rows)).toEqual([[5]]);
  expect(messages(...sheet)).toEqual([
    "2 price_bdt: Price “0” must be a whole number of Taka above 0.",
    "3 title: Title is required.",
    "3 category: Category is required.",
    "3 condition: Condition is required (New, Used or Other).",
    "3 description: Description is required.",
    "3 price_bdt: Price “10.5” must be a whole number of Taka above 0.",
    "3 stock: Stock is required.",
    "4 weight_g: weight_g must be a number, or blank.",
    "4 stock: Stock “-1” must be a whole number (0 or more).",
    "4 sku: SKU “A” is used twice in this product.",
    "4 color: Option “red” appears twice.",
    "6 battery: battery must be Yes, No, Unsure or blank.",
    "6 color: Rows sharing product_code “T” each need a color and/or size.",
    "7 title: Title is longer than 200 characters.",
    "7 category: “Magic” is not a Zem Shop category — copy one from the “How to fill” sheet.",
    "7 condition: Condition must be New, Used or Other (found “Fine”).",
    "7 stock: Stock is required.",
  ]);
  const options = Array.from({ length: 61 }, (_, at) => ({ ...tee, size: `${at}` }));
  expect(messages(...options)).toEqual(["2 product_code: A product can have at most 60 options."]);
});

it.each([
  ["Tk 1200", 1200],
  ["৳ ১,২০০.০০", 1200],
  ["1200.50", null],
  ["120 g", null],
  ["99999999999999999", null],
  ["", null],
])("reads %j as %j Taka", (text, taka) => {
  expect(parseWholeTaka(text)).toBe(taka);
});

it("reads and checks a thousand products at once", async () => {
  const row = BULK_COLUMNS.map(({ key }) =>
    key === "description" ? "Good. ".repeat(100) : (LAMP[key] ?? ""),
  );
  const file = buildXlsx([
    { name: "Products", rows: [HEADER, ...Array.from({ length: 1_000 }, () => row)] },
  ]);
  const cost = await costOf(async () => {
    const answer = validateBulkRows(await readUploadedSheet("many.xlsx", file));
    expect(fileErrors(answer)[0]).toContain(
      "This file has 1000 rows; the limit is 500 per upload.",
    );
  });
  expect(cost).toBeLessThan(2_000);
});
