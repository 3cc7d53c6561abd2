import { groupBy } from "../../lib/group-by";
import type { Bilingual } from "../../lib/sentence";
import type { ShopProductFields } from "../../shop/shop-product";
import { normalizeHeader } from "./cell-values";
import { type BulkIssue, checkProduct, type ProductRow } from "./check-product";
import {
  BULK_COLUMNS,
  BULK_MAX_PRODUCTS,
  BULK_MAX_ROWS,
  type BulkColumnKey,
  EXAMPLE_TITLE_PREFIX,
} from "./columns";

export type BulkProduct = {
  /** The product's code, or a row such as "row 7". */
  key: string;
  /** The product's row numbers in the sheet, starting at 1. */
  rows: number[];
  input: ShopProductFields;
};

export type BulkCheckResult = {
  /** Why the whole file is rejected. There are no products or issues then. */
  fileErrors: Bilingual[];
  products: BulkProduct[];
  /** Sorted by row. */
  issues: BulkIssue[];
  skippedExamples: number;
  /** Without empty rows and examples. */
  rowCount: number;
};

/** Finds the position of each column. Unknown and duplicate names are ignored. */
function findColumns(header: readonly string[]): Map<BulkColumnKey, number> {
  const places = new Map<BulkColumnKey, number>();
  for (const [place, cell] of header.entries()) {
    const name = normalizeHeader(cell);
    const column = BULK_COLUMNS.find(({ key, aliases }) => key === name || aliases?.includes(name));
    if (column && !places.has(column.key)) places.set(column.key, place);
  }
  return places;
}

const isBlank = (row: readonly string[]): boolean => row.every((cell) => !cell.trim());

const codeOf = ({ cells }: ProductRow): string => cells.product_code.toLowerCase();

/** Removes the template's example rows, including the options of an example. */
function withoutExamples(rows: readonly ProductRow[]): ProductRow[] {
  const codes = new Set<string>();
  return rows.filter((row) => {
    const isExample = row.cells.title.startsWith(EXAMPLE_TITLE_PREFIX);
    if (isExample && codeOf(row)) codes.add(codeOf(row));
    return !isExample && !codes.has(codeOf(row));
  });
}

/**
 * Groups rows with the same code into one product, wherever they are. A row without a code is a
 * separate product.
 */
const groupRows = (rows: readonly ProductRow[]) => [
  ...groupBy(rows, (row) => codeOf(row) || row.number).values(),
];

/** Converts a sheet to products, and reports the errors of invalid ones by row and column. */
export function validateBulkRows(sheet: readonly (readonly string[])[]): BulkCheckResult {
  const result: BulkCheckResult = {
    fileErrors: [],
    products: [],
    issues: [],
    skippedExamples: 0,
    rowCount: 0,
  };
  const refuse = (error: Bilingual) => ({ ...result, fileErrors: [error] });

  const headerAt = sheet.findIndex((row) => !isBlank(row));
  if (headerAt < 0) return refuse({ en: "The file is empty.", bn: "ফাইলটি খালি।" });
  const places = findColumns(sheet[headerAt] ?? []);
  const missing = BULK_COLUMNS.filter(({ key, required }) => required && !places.has(key));
  if (missing.length > 0) {
    const names = missing.map(({ key }) => key).join(", ");
    return refuse({
      en: `Missing column${missing.length > 1 ? "s" : ""}: ${names}. Download the template and keep its first row as it is.`,
      bn: `এই কলাম নেই: ${names}। নমুনা ফাইল ডাউনলোড করুন, তার প্রথম সারি বদলাবেন না।`,
    });
  }

  const filled = sheet.flatMap((row, at): ProductRow[] => {
    if (at <= headerAt || isBlank(row)) return [];
    const cells = BULK_COLUMNS.map(({ key }) => [key, row[places.get(key) ?? -1]?.trim() ?? ""]);
    return [{ number: at + 1, cells: Object.fromEntries(cells) }];
  });
  const rows = withoutExamples(filled);
  result.skippedExamples = filled.length - rows.length;
  result.rowCount = rows.length;
  if (rows.length === 0) {
    return refuse(
      result.skippedExamples > 0
        ? {
            en: "Only the example rows were found — add your own products below them.",
            bn: "শুধু উদাহরণের সারি আছে। তার নিচে নিজের পণ্য লিখুন।",
          }
        : {
            en: "No product rows were found under the header.",
            bn: "প্রথম সারির নিচে কোনো পণ্য নেই।",
          },
    );
  }
  if (rows.length > BULK_MAX_ROWS) {
    return refuse({
      en: `This file has ${rows.length} rows; the limit is ${BULK_MAX_ROWS} per upload. Split it into smaller files.`,
      bn: `ফাইলে ${rows.length}টি সারি আছে, কিন্তু একবারে সর্বোচ্চ ${BULK_MAX_ROWS}টি নেওয়া যায়। ভাগ করে ছোট ছোট ফাইলে দিন।`,
    });
  }
  const groups = groupRows(rows);
  if (groups.length > BULK_MAX_PRODUCTS) {
    return refuse({
      en: `This file makes ${groups.length} products; the limit is ${BULK_MAX_PRODUCTS} per upload.`,
      bn: `ফাইলে ${groups.length}টি পণ্য আছে, কিন্তু একবারে সর্বোচ্চ ${BULK_MAX_PRODUCTS}টি নেওয়া যায়।`,
    });
  }

  for (const group of groups) {
    const [first] = group;
    const { issues, input } = checkProduct(group);
    result.issues.push(...issues);
    if (issues.length > 0) continue;
    const key = first.cells.product_code || `row ${first.number}`;
    result.products.push({ key, rows: group.map(({ number }) => number), input });
  }
  result.issues.sort((a, b) => a.row - b.row);
  return result;
}
