import { parseCategoryPath } from "../../base/category-tree";
import { formatNumber, sumOf } from "../../lib/numbers";
import { cutText } from "../../lib/words";
import {
  HANDLING_KEYS,
  PRODUCT_TEXT_LENGTHS,
  type ProductText,
  type ShopProductFields,
} from "../../shop/shop-product";
import { freeVariantId, optionKey } from "../../shop/variant-grid";
import { MAX_VARIANTS, type ShopVariant, variantOptionLabel } from "../../shop/variants";
import { PRODUCT_CONDITIONS } from "../product-form";
import { parseDecimalText, parseWholeTaka, parseYesNoUnsure } from "./cell-values";
import type { BulkColumnKey } from "./columns";

/** A row of the sheet with its number and trimmed texts. */
export type ProductRow = { number: number; cells: Readonly<Record<BulkColumnKey, string>> };

export type BulkIssue = { row: number; column: BulkColumnKey; message: string };

/** Text columns that are copied unchanged. */
const COPIED = {
  brand: "brand",
  model: "model",
  district: "district",
  handlingNotes: "handling_notes",
  deliveryNotes: "delivery_notes",
} as const satisfies Partial<Record<ProductText, BulkColumnKey>>;

type Copied = keyof typeof COPIED;

const MAX_CODE = 40;
const MAX_OPTION = 30;
const MAX_QUOTED = 80;

const quoted = (text: string): string =>
  `“${text.length > MAX_QUOTED ? `${cutText(text, MAX_QUOTED)}…` : text}”`;

type Report = (row: ProductRow, column: BulkColumnKey, message: string) => void;

/** Checks the rows of one product; returns the product and its errors. */
export function checkProduct(rows: readonly [ProductRow, ...ProductRow[]]): {
  issues: BulkIssue[];
  input: ShopProductFields;
} {
  const [first] = rows;
  const issues: BulkIssue[] = [];
  const report: Report = ({ number: row }, column, message) =>
    issues.push({ row, column, message });
  /** These values apply to the whole product and can be in any of its rows. */
  const rowOf = (column: BulkColumnKey) => rows.find(({ cells }) => cells[column]) ?? first;
  const textOf = (column: BulkColumnKey) => rowOf(column).cells[column];

  function required(column: BulkColumnKey, missing: string): string {
    const text = textOf(column);
    if (!text) report(first, column, missing);
    return text;
  }
  function atMost(column: BulkColumnKey, length: number, message: string) {
    if (textOf(column).length > length) report(rowOf(column), column, message);
  }
  function read(
    column: BulkColumnKey,
    reader: (text: string) => string | null,
    expected: string,
  ): string {
    const value = reader(textOf(column));
    if (value === null) report(rowOf(column), column, `${column} must be ${expected}.`);
    return value ?? "";
  }

  const title = required("title", "Title is required.");
  atMost("title", PRODUCT_TEXT_LENGTHS.title, "Title is longer than 200 characters.");

  const path = required("category", "Category is required.");
  const place = parseCategoryPath(path);
  if (path && !place) {
    const message = `${quoted(path)} is not a Zem Shop category — copy one from the “How to fill” sheet.`;
    report(rowOf("category"), "category", message);
  }

  const typed = required("condition", "Condition is required (New, Used or Other).");
  const condition = PRODUCT_CONDITIONS.find((name) => name.toLowerCase() === typed.toLowerCase());
  if (typed && !condition) {
    const message = `Condition must be New, Used or Other (found ${quoted(typed)}).`;
    report(rowOf("condition"), "condition", message);
  }

  const description = required("description", "Description is required.");
  atMost(
    "description",
    PRODUCT_TEXT_LENGTHS.description,
    "Description is longer than 10,000 characters.",
  );
  required("district", "District / area is required.");
  const copied = Object.fromEntries(
    (Object.keys(COPIED) as Copied[]).map((name) => {
      const [column, most] = [COPIED[name], PRODUCT_TEXT_LENGTHS[name]];
      atMost(column, most, `${column} is longer than ${formatNumber(most)} characters.`);
      return [name, textOf(column)];
    }),
  ) as Record<Copied, string>;

  const measure = (column: BulkColumnKey) => read(column, parseDecimalText, "a number, or blank");
  const measures = {
    weight: measure("weight_g"),
    length: measure("length_cm"),
    width: measure("width_cm"),
    height: measure("height_cm"),
  };
  const handling = Object.fromEntries(
    HANDLING_KEYS.map((key) => [key, read(key, parseYesNoUnsure, "Yes, No, Unsure or blank")]),
  );

  const hasOptions = rows.length > 1 || Boolean(first.cells.color || first.cells.size);
  const goods = hasOptions ? checkOptions(rows, report) : checkSimple(first, report);
  if (hasOptions && rows.length > MAX_VARIANTS) {
    report(first, "product_code", `A product can have at most ${MAX_VARIANTS} options.`);
  }

  const { category = "", subcategory = "" } = place ?? {};
  const input = {
    title,
    categorySummary: category,
    subcategory,
    condition: condition ?? "",
    ...copied,
    sellerReference: cutText(hasOptions ? first.cells.product_code : first.cells.sku, MAX_CODE),
    description,
    ...goods,
    images: [],
    handling,
    ...measures,
  };
  return { issues, input };
}

type Goods = Pick<ShopProductFields, "priceBdt" | "stock" | "variants" | "variantStock">;

/** Checks a row's own price and stock; null when it has none. */
function checkAmounts(row: ProductRow, report: Report) {
  const { price_bdt: price, stock: count } = row.cells;
  const priceBdt = parseWholeTaka(price) || null;
  if (priceBdt === null) {
    const wrong = `Price ${quoted(price)} must be a whole number of Taka above 0.`;
    report(row, "price_bdt", price ? wrong : "Price is required.");
  }
  const stock = parseWholeTaka(count);
  if (stock === null) {
    const wrong = `Stock ${quoted(count)} must be a whole number (0 or more).`;
    report(row, "stock", count ? wrong : "Stock is required.");
  }
  return { priceBdt, stock };
}

function checkSimple(row: ProductRow, report: Report): Goods {
  const { priceBdt, stock } = checkAmounts(row, report);
  return { priceBdt: priceBdt ?? 0, stock: stock ?? 0, variants: [], variantStock: {} };
}

function checkOptions(rows: readonly [ProductRow, ...ProductRow[]], report: Report): Goods {
  const variants: ShopVariant[] = [];
  const stocks = new Map<string, number>();
  const ids = new Set<string>();
  const options = new Set<string>();
  const skus = new Set<string>();
  for (const row of rows) {
    const { priceBdt, stock } = checkAmounts(row, report);
    const sku = cutText(row.cells.sku, MAX_CODE);
    if (sku && skus.has(sku.toLowerCase())) {
      report(row, "sku", `SKU “${sku}” is used twice in this product.`);
    }
    skus.add(sku.toLowerCase());

    const color = cutText(row.cells.color, MAX_OPTION);
    const size = cutText(row.cells.size, MAX_OPTION);
    if (!color && !size) {
      const code = quoted(rows[0].cells.product_code);
      report(row, "color", `Rows sharing product_code ${code} each need a color and/or size.`);
      continue;
    }
    const id = freeVariantId({ color, size }, ids);
    const option = optionKey({ color, size });
    if (options.has(option)) {
      report(row, "color", `Option “${variantOptionLabel({ color, size })}” appears twice.`);
    } else if (priceBdt !== null && stock !== null) {
      variants.push({ id, color, size, sku, priceBdt });
      stocks.set(id, stock);
    }
    ids.add(id);
    options.add(option);
  }
  return {
    priceBdt: Math.min(...variants.map(({ priceBdt }) => priceBdt)),
    stock: sumOf([...stocks.values()], (count) => count),
    variants,
    variantStock: Object.fromEntries(stocks),
  };
}
