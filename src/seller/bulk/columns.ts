type ColumnOfTable = {
  /** The name after `normalizeHeader`. */
  key: string;
  required: boolean;
  /** The width in the template, in characters. */
  width: number;
  help: string;
  /** Other accepted names. */
  aliases?: readonly string[];
};

const COLUMNS = [
  {
    key: "product_code",
    required: false,
    width: 16,
    help: "Optional. Give the same code to several rows to make ONE product with colour/size options. Leave blank for a simple product.",
    aliases: ["parent_sku", "group"],
  },
  {
    key: "title",
    required: true,
    width: 36,
    help: "Product name buyers see (max 200 characters). For option rows, only the first row of the product needs it.",
    aliases: ["name", "product_name"],
  },
  {
    key: "category",
    required: true,
    width: 34,
    help: "Category › subcategory from the “How to fill” sheet, written as “Health & Beauty > Sunscreen” (or just the category).",
  },
  {
    key: "condition",
    required: true,
    width: 11,
    help: "New, Used or Other.",
  },
  {
    key: "brand",
    required: false,
    width: 14,
    help: "Optional.",
  },
  {
    key: "model",
    required: false,
    width: 14,
    help: "Optional.",
  },
  {
    key: "sku",
    required: false,
    width: 14,
    help: "Your own stock code. For option rows it is that option’s SKU. Must not repeat inside one product.",
    aliases: ["seller_sku", "seller_reference"],
  },
  {
    key: "description",
    required: true,
    width: 44,
    help: "Full description (max 10,000 characters).",
  },
  {
    key: "price_bdt",
    required: true,
    width: 11,
    help: "Selling price in whole Taka, e.g. 1200 (no ৳ sign or commas needed).",
    aliases: ["price", "price_tk", "price_taka"],
  },
  {
    key: "stock",
    required: true,
    width: 8,
    help: "How many you have, whole number (0 or more).",
    aliases: ["quantity", "qty"],
  },
  {
    key: "color",
    required: false,
    width: 12,
    help: "Option colour (only for rows with a product_code or options).",
    aliases: ["colour"],
  },
  {
    key: "size",
    required: false,
    width: 10,
    help: "Option size.",
  },
  {
    key: "weight_g",
    required: false,
    width: 10,
    help: "Optional. Packed weight in grams.",
    aliases: ["weight"],
  },
  {
    key: "length_cm",
    required: false,
    width: 10,
    help: "Optional. Package length in cm.",
    aliases: ["length"],
  },
  {
    key: "width_cm",
    required: false,
    width: 10,
    help: "Optional. Package width in cm.",
    aliases: ["width"],
  },
  {
    key: "height_cm",
    required: false,
    width: 10,
    help: "Optional. Package height in cm.",
    aliases: ["height"],
  },
  {
    key: "battery",
    required: false,
    width: 9,
    help: "Contains a battery? Yes / No / Unsure (or blank).",
  },
  {
    key: "liquid",
    required: false,
    width: 9,
    help: "Contains liquid? Yes / No / Unsure.",
  },
  {
    key: "aerosol",
    required: false,
    width: 9,
    help: "Pressurised or aerosol? Yes / No / Unsure.",
  },
  {
    key: "magnet",
    required: false,
    width: 9,
    help: "Contains a magnet? Yes / No / Unsure.",
  },
  {
    key: "fragile",
    required: false,
    width: 9,
    help: "Fragile item? Yes / No / Unsure.",
  },
  {
    key: "district",
    required: true,
    width: 14,
    help: "Where the item ships from, e.g. Dhaka or Vavidu.",
    aliases: ["area", "location"],
  },
  {
    key: "delivery_notes",
    required: false,
    width: 24,
    help: "Optional order / delivery notes for buyers.",
  },
  {
    key: "handling_notes",
    required: false,
    width: 24,
    help: "Optional handling notes.",
  },
] as const satisfies readonly ColumnOfTable[];

export type BulkColumnKey = (typeof COLUMNS)[number]["key"];

export type BulkColumn = ColumnOfTable & {
  key: BulkColumnKey;
  /** The column's title in the template; required columns have a star. */
  header: string;
};

/** The columns of a product sheet, in the template's sequence. */
export const BULK_COLUMNS: readonly BulkColumn[] = COLUMNS.map((column) => ({
  ...column,
  header: column.required ? `${column.key}*` : column.key,
}));

/** The most product rows in one file. */
export const BULK_MAX_ROWS = 500;
export const BULK_MAX_PRODUCTS = 200;

/** Titles that start with this mark example rows of the template. */
export const EXAMPLE_TITLE_PREFIX = "[Example]";
