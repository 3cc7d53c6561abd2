/*
 * Turns the rows of one product into shop product fields, plus a list of problems tied to a sheet
 * row and column. `checkProduct` reads the values shared by all rows through small closures, then
 * passes the rows to `checkSimple` or `checkOptions` for price, stock and variants. They report
 * through one callback and carry on, so a seller sees the errors of the whole product at once. The
 * input is built even when something is wrong, with blanks or zeros for bad values, so use it only
 * when `issues` is empty, as `validateBulkRows` does.
 */
import { parseCategoryPath } from "../../base/category-tree";
import { formatNumber, sumOf } from "../../lib/numbers";
import type { Bilingual } from "../../lib/sentence";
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

/**
 * `row` is the number of the row in the sheet, starting at 1, and not an index into the product's
 * rows. `validateBulkRows` sorts by it.
 */
export type BulkIssue = { row: number; column: BulkColumnKey; message: Bilingual };

/** Text columns that are copied unchanged. */
const COPIED = {
  brand: "brand",
  model: "model",
  district: "district",
  handlingNotes: "handling_notes",
  deliveryNotes: "delivery_notes",
} as const satisfies Partial<Record<ProductText, BulkColumnKey>>;

type Copied = keyof typeof COPIED;

/**
 * Codes and option names over these limits go through `cutText` and cause no error, unlike the
 * texts that `atMost` checks.
 */
const MAX_CODE = 40;
const MAX_OPTION = 30;
const MAX_QUOTED = 80;

/**
 * Shortens the text for messages only. A category of 100 characters is cut to 80 and gets an
 * ellipsis.
 */
const quoted = (text: string): string =>
  `“${text.length > MAX_QUOTED ? `${cutText(text, MAX_QUOTED)}…` : text}”`;

type Report = (row: ProductRow, column: BulkColumnKey, message: Bilingual) => void;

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
  // The first row with a non-empty cell wins. A title typed only in the second row still counts,
  // and a different one further down is not looked at.
  const textOf = (column: BulkColumnKey) => rowOf(column).cells[column];

  // No row holds a missing value, so the error goes to the first row. Returns "" then, and callers
  // test for that before checking further, or one blank cell would get two errors.
  function required(column: BulkColumnKey, missing: Bilingual): string {
    const text = textOf(column);
    if (!text) report(first, column, missing);
    return text;
  }
  function atMost(column: BulkColumnKey, length: number, message: Bilingual) {
    if (textOf(column).length > length) report(rowOf(column), column, message);
  }
  // A reader returns null for bad text and "" for a blank cell. Only null is an error here; a
  // falsy test would reject every blank optional cell.
  function read(
    column: BulkColumnKey,
    reader: (text: string) => string | null,
    { en, bn }: Bilingual,
  ): string {
    const value = reader(textOf(column));
    if (value === null) {
      report(rowOf(column), column, { en: `${column} must be ${en}.`, bn: `${column}: ${bn}।` });
    }
    return value ?? "";
  }

  const title = required("title", { en: "Title is required.", bn: "পণ্যের নাম (title) লিখুন।" });
  // The message spells out the limit, so a change to `PRODUCT_TEXT_LENGTHS.title` needs new text
  // here. The same goes for the description below.
  atMost("title", PRODUCT_TEXT_LENGTHS.title, {
    en: "Title is longer than 200 characters.",
    bn: "নাম (title) 200 অক্ষরের বেশি।",
  });

  const path = required("category", { en: "Category is required.", bn: "ক্যাটাগরি (category) লিখুন।" });
  const place = parseCategoryPath(path);
  if (path && !place) {
    const message = {
      en: `${quoted(path)} is not a Zem Shop category — copy one from the “How to fill” sheet.`,
      bn: `${quoted(path)} নামে Zem Shop-এ ক্যাটাগরি নেই। “How to fill” শিট থেকে কপি করুন।`,
    };
    report(rowOf("category"), "category", message);
  }

  const typed = required("condition", {
    en: "Condition is required (New, Used or Other).",
    bn: "অবস্থা (condition) লিখুন: New, Used বা Other।",
  });
  // Case is ignored, but the product gets the spelling from the list: "new" or "NEW" becomes
  // "New".
  const condition = PRODUCT_CONDITIONS.find((name) => name.toLowerCase() === typed.toLowerCase());
  if (typed && !condition) {
    const message = {
      en: `Condition must be New, Used or Other (found ${quoted(typed)}).`,
      bn: `অবস্থা (condition) New, Used বা Other হতে হবে। আছে ${quoted(typed)}।`,
    };
    report(rowOf("condition"), "condition", message);
  }

  const description = required("description", {
    en: "Description is required.",
    bn: "বর্ণনা (description) লিখুন।",
  });
  atMost("description", PRODUCT_TEXT_LENGTHS.description, {
    en: "Description is longer than 10,000 characters.",
    bn: "বর্ণনা (description) 10,000 অক্ষরের বেশি।",
  });
  required("district", { en: "District / area is required.", bn: "জেলা বা এলাকা (district) লিখুন।" });
  // `district` is also one of these columns: the call above only makes sure it is present, and its
  // length is checked here.
  const copied = Object.fromEntries(
    (Object.keys(COPIED) as Copied[]).map((name) => {
      const [column, most] = [COPIED[name], PRODUCT_TEXT_LENGTHS[name]];
      atMost(column, most, {
        en: `${column} is longer than ${formatNumber(most)} characters.`,
        bn: `${column} ${formatNumber(most)} অক্ষরের বেশি।`,
      });
      return [name, textOf(column)];
    }),
  ) as Record<Copied, string>;

  const measure = (column: BulkColumnKey) =>
    read(column, parseDecimalText, { en: "a number, or blank", bn: "সংখ্যা লিখুন, বা খালি রাখুন" });
  const measures = {
    weight: measure("weight_g"),
    length: measure("length_cm"),
    width: measure("width_cm"),
    height: measure("height_cm"),
  };
  const handling = Object.fromEntries(
    HANDLING_KEYS.map((key) => [
      key,
      read(key, parseYesNoUnsure, {
        en: "Yes, No, Unsure or blank",
        bn: "Yes, No বা Unsure লিখুন, বা খালি রাখুন",
      }),
    ]),
  );

  // A single row with a color or size is a product with one variant. Several rows always count as
  // options, even if none has a color or size, and `checkOptions` then reports those rows.
  const hasOptions = rows.length > 1 || Boolean(first.cells.color || first.cells.size);
  const goods = hasOptions ? checkOptions(rows, report) : checkSimple(first, report);
  if (hasOptions && rows.length > MAX_VARIANTS) {
    report(first, "product_code", {
      en: `A product can have at most ${MAX_VARIANTS} options.`,
      bn: `এক পণ্যে সর্বোচ্চ ${MAX_VARIANTS}টি অপশন দেওয়া যায়।`,
    });
  }

  const { category = "", subcategory = "" } = place ?? {};
  // With options, the product's own reference is the shared `product_code`, because each SKU
  // belongs to a variant. A simple product uses its SKU.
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
  // `||` also turns 0 into null, so a price of 0 is refused. "৳ 1,200.00" is read as 1200.
  const priceBdt = parseWholeTaka(price) || null;
  if (priceBdt === null) {
    const wrong = {
      en: `Price ${quoted(price)} must be a whole number of Taka above 0.`,
      bn: `দাম ${quoted(price)} ঠিক নয়। 0-র বেশি পূর্ণ টাকায় লিখুন।`,
    };
    report(
      row,
      "price_bdt",
      price ? wrong : { en: "Price is required.", bn: "দাম (price_bdt) লিখুন।" },
    );
  }
  // No `||` here, because 0 is a valid stock and must stay different from null.
  const stock = parseWholeTaka(count);
  if (stock === null) {
    const wrong = {
      en: `Stock ${quoted(count)} must be a whole number (0 or more).`,
      bn: `স্টক ${quoted(count)} ঠিক নয়। পূর্ণ সংখ্যায় লিখুন (0 বা বেশি)।`,
    };
    report(row, "stock", count ? wrong : { en: "Stock is required.", bn: "স্টক (stock) লিখুন।" });
  }
  return { priceBdt, stock };
}

/**
 * The zeros only satisfy the number fields; `checkAmounts` has already reported the null behind
 * them.
 */
function checkSimple(row: ProductRow, report: Report): Goods {
  const { priceBdt, stock } = checkAmounts(row, report);
  return { priceBdt: priceBdt ?? 0, stock: stock ?? 0, variants: [], variantStock: {} };
}

/**
 * Builds one variant per valid row. The sets remember what earlier rows used, so a clash is
 * reported on the later row.
 */
function checkOptions(rows: readonly [ProductRow, ...ProductRow[]], report: Report): Goods {
  const variants: ShopVariant[] = [];
  const stocks = new Map<string, number>();
  const ids = new Set<string>();
  const options = new Set<string>();
  const skus = new Set<string>();
  for (const row of rows) {
    const { priceBdt, stock } = checkAmounts(row, report);
    const sku = cutText(row.cells.sku, MAX_CODE);
    // Blank SKUs are added to the set as "" too, so without the `sku` test a second row without a
    // SKU would count as a repeat. Case is ignored: "tee-m" and "TEE-M" clash.
    if (sku && skus.has(sku.toLowerCase())) {
      report(row, "sku", {
        en: `SKU “${sku}” is used twice in this product.`,
        bn: `এই পণ্যে SKU “${sku}” দুইবার আছে।`,
      });
    }
    skus.add(sku.toLowerCase());

    const color = cutText(row.cells.color, MAX_OPTION);
    const size = cutText(row.cells.size, MAX_OPTION);
    // Only a product with several rows gets here, since a lone row needs a color or size to be
    // checked as an option. Those rows share a code, so quoting the first row's is enough.
    if (!color && !size) {
      const code = quoted(rows[0].cells.product_code);
      report(row, "color", {
        en: `Rows sharing product_code ${code} each need a color and/or size.`,
        bn: `product_code ${code} আছে এমন প্রতিটি সারিতে রং (color) বা সাইজ (size) লিখুন।`,
      });
      continue;
    }
    const id = freeVariantId({ color, size }, ids);
    const option = optionKey({ color, size });
    if (options.has(option)) {
      report(row, "color", {
        en: `Option “${variantOptionLabel({ color, size })}” appears twice.`,
        bn: `“${variantOptionLabel({ color, size })}” অপশন দুইবার আছে।`,
      });
    } else if (priceBdt !== null && stock !== null) {
      variants.push({ id, color, size, sku, priceBdt });
      stocks.set(id, stock);
    }
    // Recorded even when the row had a bad price or stock, so that a later row with the same
    // option is still reported.
    ids.add(id);
    options.add(option);
  }
  // Prices of 1500, 1500 and 1600 with stocks of 5, 3 and 0 give a price of 1500 and a stock of 8.
  // With no valid variant the minimum is Infinity, but then each row has an issue and the input is
  // dropped.
  return {
    priceBdt: Math.min(...variants.map(({ priceBdt }) => priceBdt)),
    stock: sumOf([...stocks.values()], (count) => count),
    variants,
    variantStock: Object.fromEntries(stocks),
  };
}
