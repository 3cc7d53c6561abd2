/*
 * Builds the two sheets of the workbook that sellers download: a product sheet with example rows,
 * and a guide. Both come from `BULK_COLUMNS`, so headers, widths and help follow the column list.
 * The guide is kept as bilingual sentences until `howToFillRows` puts each cell through `say`; the
 * product sheet is the same in both languages. The examples use the same title mark that the
 * upload check looks for, so a seller can leave them in.
 */
import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../../base/category-tree";
import type { Lang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { MAX_VARIANTS } from "../../shop/variants";
import type { Sheet } from "../sheet/write-xlsx";
import {
  BULK_COLUMNS,
  BULK_MAX_PRODUCTS,
  BULK_MAX_ROWS,
  type BulkColumnKey,
  EXAMPLE_TITLE_PREFIX,
} from "./columns";

/**
 * Spread into an example before its exceptions: the sunscreen sets `liquid: "Yes"` after it, and
 * in the opposite order "No" would win.
 */
const SAFE = { battery: "No", liquid: "No", aerosol: "No", magnet: "No", fragile: "No" };

/**
 * One simple product, then one with three options. The last two rows have no title and thus no
 * example mark; `withoutExamples` drops them because they repeat the code TEE01 of a marked row.
 * That row must stay above them, as codes are collected from top to bottom.
 */
const TEMPLATE_EXAMPLE_ROWS: readonly Partial<Record<BulkColumnKey, string | number>>[] = [
  {
    title: `${EXAMPLE_TITLE_PREFIX} Shiseido Anessa Sunscreen 60ml`,
    category: "Health & Beauty > Sunscreen",
    condition: "New",
    brand: "Shiseido",
    model: "Anessa Perfect UV",
    sku: "ANS-60",
    description: "Genuine Japanese sunscreen, SPF50+ PA++++. Bought in Japan.",
    price_bdt: 2400,
    stock: 12,
    weight_g: 120,
    length_cm: 12,
    width_cm: 5,
    height_cm: 4,
    ...SAFE,
    liquid: "Yes",
    district: "Dhaka",
  },
  {
    product_code: "TEE01",
    title: `${EXAMPLE_TITLE_PREFIX} Uniqlo AIRism Cotton T-shirt`,
    category: "Fashion & Apparel > Men's T-Shirts & Shirts",
    condition: "New",
    brand: "Uniqlo",
    model: "AIRism",
    sku: "TEE01-WH-M",
    description: "Soft, breathable cotton-feel tee from Uniqlo Japan.",
    price_bdt: 1500,
    stock: 5,
    color: "White",
    size: "M",
    weight_g: 200,
    ...SAFE,
    district: "Dhaka",
  },
  {
    product_code: "TEE01",
    sku: "TEE01-WH-L",
    price_bdt: 1500,
    stock: 3,
    color: "White",
    size: "L",
  },
  {
    product_code: "TEE01",
    sku: "TEE01-BK-L",
    price_bdt: 1600,
    stock: 0,
    color: "Black",
    size: "L",
  },
];

/** The template for sellers: the column names, followed by example rows. */
export const templateRows = (): (string | number)[][] => [
  BULK_COLUMNS.map(({ header }) => header),
  ...TEMPLATE_EXAMPLE_ROWS.map((row) => BULK_COLUMNS.map(({ key }) => row[key] ?? "")),
];

/**
 * Gives one cell per row, such as "Health & Beauty > Sunscreen", ready to copy into the category
 * column. The error for an unknown category sends sellers to this list, so the text must stay in a
 * form that `parseCategoryPath` reads.
 */
const categoryRows = (): string[][] =>
  SHOP_DEPARTMENT_NAMES.flatMap((department) => {
    // A department with subcategories is listed only together with them; one without any gets a
    // row of its own name.
    const below = subcategoriesOf(department);
    return below.length > 0 ? below.map((name) => [`${department} > ${name}`]) : [[department]];
  });

/**
 * Each inner array is a row and each item a cell, so `[]` leaves an empty line. The limits are
 * taken from the constants that the checks use, but the "[Example]" mark is typed out and must
 * follow `EXAMPLE_TITLE_PREFIX`.
 */
const guideRows = (): Sentence[][] => [
  [{ en: "How to fill the product sheet", bn: "পণ্যের শিট যেভাবে পূরণ করবেন" }],
  [],
  [
    {
      en: "1. Fill one row per product. Delete the example rows (their titles start with “[Example]”; they are skipped anyway).",
      bn: "১. প্রতিটি পণ্য এক সারিতে লিখুন। উদাহরণের সারি মুছে দিন (নাম “[Example]” দিয়ে শুরু; না মুছলেও বাদ যাবে)।",
    },
  ],
  [
    {
      en: "2. Columns with * are required. For a product with colour/size options, give every option row the same product_code;",
      bn: "২. * দেওয়া কলাম পূরণ করতেই হবে। রং বা সাইজের অপশন থাকলে প্রতিটি অপশনের সারিতে একই product_code দিন।",
    },
  ],
  [
    {
      en: "   only the first row needs title, category, description etc. — each row has its own sku, price_bdt, stock, color and/or size.",
      bn: "   শুধু প্রথম সারিতে title, category, description ইত্যাদি দিন। প্রতিটি সারির sku, price_bdt, stock আর color বা size আলাদা।",
    },
  ],
  [
    {
      en: "3. Upload the file on Zemora → Seller Center → Products → Bulk upload. Every product is saved as a DRAFT.",
      bn: "৩. Zemora → Seller Center → পণ্য → “Excel থেকে তুলুন” পেজে ফাইলটি আপলোড করুন। প্রতিটি পণ্য ড্রাফট হিসেবে সেভ হবে।",
    },
  ],
  [
    {
      en: "4. Add photos to each draft and press Submit for Review. Zemora checks it before it goes live.",
      bn: "৪. প্রতিটি ড্রাফটে ছবি দিয়ে “জমা দিন” চাপুন। শপে দেখানোর আগে Zemora দেখে নেয়।",
    },
  ],
  [
    {
      en: `Limits: up to ${BULK_MAX_ROWS} rows and ${BULK_MAX_PRODUCTS} products per file, up to ${MAX_VARIANTS} options per product.`,
      bn: `এক ফাইলে সর্বোচ্চ ${BULK_MAX_ROWS}টি সারি ও ${BULK_MAX_PRODUCTS}টি পণ্য, এক পণ্যে সর্বোচ্চ ${MAX_VARIANTS}টি অপশন।`,
    },
  ],
  [],
  [
    { en: "Column", bn: "কলাম" },
    { en: "Required", bn: "লাগবেই" },
    { en: "What to enter", bn: "কী লিখবেন" },
  ],
  ...BULK_COLUMNS.map(({ key, required, help }) => [
    key,
    required ? { en: "Yes", bn: "হ্যাঁ" } : "",
    help,
  ]),
  [],
  [
    {
      en: "Allowed categories (write “Category > Subcategory”)",
      bn: "যে ক্যাটাগরিগুলো চলে (লিখুন “Category > Subcategory”)",
    },
  ],
  ...categoryRows(),
];

type Say = Lang["say"];

/** The instructions. Names of columns and categories stay English, as the upload reads them. */
export const howToFillRows = (say: Say): string[][] => guideRows().map((row) => row.map(say));

/**
 * The name "How to fill" is quoted in the category error and in the column help, so rename it in
 * all of them. Its three widths belong to the guide's column name, required mark and help text.
 */
export const templateSheets = (say: Say): Sheet[] => [
  {
    name: "Products",
    header: true,
    widths: BULK_COLUMNS.map(({ width }) => width),
    rows: templateRows(),
  },
  { name: "How to fill", widths: [22, 10, 110], rows: howToFillRows(say) },
];
