import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../../base/category-tree";
import { MAX_VARIANTS } from "../../shop/variants";
import type { Sheet } from "../sheet/write-xlsx";
import {
  BULK_COLUMNS,
  BULK_MAX_PRODUCTS,
  BULK_MAX_ROWS,
  type BulkColumnKey,
  EXAMPLE_TITLE_PREFIX,
} from "./columns";

const SAFE = { battery: "No", liquid: "No", aerosol: "No", magnet: "No", fragile: "No" };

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

const categoryRows = (): string[][] =>
  SHOP_DEPARTMENT_NAMES.flatMap((department) => {
    const below = subcategoriesOf(department);
    return below.length > 0 ? below.map((name) => [`${department} > ${name}`]) : [[department]];
  });

export const howToFillRows = (): string[][] => [
  ["How to fill the product sheet"],
  [],
  [
    "1. Fill one row per product. Delete the example rows (their titles start with “[Example]”; they are skipped anyway).",
  ],
  [
    "2. Columns with * are required. For a product with colour/size options, give every option row the same product_code;",
  ],
  [
    "   only the first row needs title, category, description etc. — each row has its own sku, price_bdt, stock, color and/or size.",
  ],
  [
    "3. Upload the file on Zemora → Seller Center → Products → Bulk upload. Every product is saved as a DRAFT.",
  ],
  [
    "4. Add photos to each draft and press Submit for Review. Zemora checks it before it goes live.",
  ],
  [
    `Limits: up to ${BULK_MAX_ROWS} rows and ${BULK_MAX_PRODUCTS} products per file, up to ${MAX_VARIANTS} options per product.`,
  ],
  [],
  ["Column", "Required", "What to enter"],
  ...BULK_COLUMNS.map(({ key, required, help }) => [key, required ? "Yes" : "", help]),
  [],
  ["Allowed categories (write “Category > Subcategory”)"],
  ...categoryRows(),
];

export const templateSheets = (): Sheet[] => [
  {
    name: "Products",
    header: true,
    widths: BULK_COLUMNS.map(({ width }) => width),
    rows: templateRows(),
  },
  { name: "How to fill", widths: [22, 10, 110], rows: howToFillRows() },
];
