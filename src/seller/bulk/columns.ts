/*
 * Defines the columns of the bulk product sheet once, for the template, the guide and the upload
 * check. The literal list gives both the type of the column keys and the runtime list
 * `BULK_COLUMNS`, which adds the printed header. `findColumns` matches a seller's header row
 * against the keys and aliases, so a renamed key changes what uploads are accepted as well as what
 * the template shows. The size limits and the mark of example rows are here too, because the
 * template and the check must agree on them.
 */
import type { Bilingual } from "../../lib/sentence";

/**
 * Keys and aliases must be written as `normalizeHeader` returns them: lower case, with underscores
 * and no brackets. Any other spelling could never match a header.
 */
type ColumnOfTable = {
  /** The name after `normalizeHeader`. */
  key: string;
  /**
   * Demands the column in the header row and adds the star, but says nothing about blank cells.
   * Those are refused in `checkProduct` and `checkAmounts`, so a newly required column needs a
   * check there too.
   */
  required: boolean;
  /** The width in the template, in characters. */
  width: number;
  /**
   * Shown beside the key in the "How to fill" sheet.
   */
  help: Bilingual;
  /** Other accepted names. */
  aliases?: readonly string[];
};

/**
 * The sequence sets the template's columns and the guide's lines, while uploads find columns by
 * name and may have them in another order. A name should belong to one column only, since the
 * first match in this list wins. Aliases such as "price" and "weight" also catch headers with a
 * unit in brackets: "Weight (g)" is normalized to "weight", not "weight_g".
 */
const COLUMNS = [
  {
    key: "product_code",
    required: false,
    width: 16,
    help: {
      en: "Optional. Give the same code to several rows to make ONE product with colour/size options. Leave blank for a simple product.",
      bn: "না দিলেও চলে। একই কোড কয়েক সারিতে দিলে রং বা সাইজের অপশনসহ একটিই পণ্য হয়। সাধারণ পণ্যে খালি রাখুন।",
    },
    aliases: ["parent_sku", "group"],
  },
  {
    key: "title",
    required: true,
    width: 36,
    help: {
      en: "Product name buyers see (max 200 characters). For option rows, only the first row of the product needs it.",
      bn: "ক্রেতারা যে নাম দেখবেন (সর্বোচ্চ ২০০ অক্ষর)। অপশন থাকলে শুধু প্রথম সারিতে দিলেই হয়।",
    },
    aliases: ["name", "product_name"],
  },
  {
    key: "category",
    required: true,
    width: 34,
    help: {
      en: "Category › subcategory from the “How to fill” sheet, written as “Health & Beauty > Sunscreen” (or just the category).",
      bn: "“How to fill” শিটের ক্যাটাগরি ও সাব-ক্যাটাগরি, এভাবে: “Health & Beauty > Sunscreen” (শুধু ক্যাটাগরি দিলেও চলে)।",
    },
  },
  {
    key: "condition",
    required: true,
    width: 11,
    help: { en: "New, Used or Other.", bn: "New (নতুন), Used (ব্যবহৃত) বা Other (অন্যান্য)।" },
  },
  {
    key: "brand",
    required: false,
    width: 14,
    help: { en: "Optional.", bn: "না দিলেও চলে।" },
  },
  {
    key: "model",
    required: false,
    width: 14,
    help: { en: "Optional.", bn: "না দিলেও চলে।" },
  },
  {
    key: "sku",
    required: false,
    width: 14,
    help: {
      en: "Your own stock code. For option rows it is that option’s SKU. Must not repeat inside one product.",
      bn: "আপনার নিজের কোড। অপশনের সারিতে সেই অপশনের SKU। এক পণ্যে একই কোড দুইবার দেবেন না।",
    },
    aliases: ["seller_sku", "seller_reference"],
  },
  {
    key: "description",
    required: true,
    width: 44,
    help: { en: "Full description (max 10,000 characters).", bn: "পুরো বর্ণনা (সর্বোচ্চ ১০,০০০ অক্ষর)।" },
  },
  {
    key: "price_bdt",
    required: true,
    width: 11,
    help: {
      en: "Selling price in whole Taka, e.g. 1200 (no ৳ sign or commas needed).",
      bn: "বিক্রির দাম পূর্ণ টাকায়, যেমন 1200 (৳ চিহ্ন বা কমা লাগবে না)।",
    },
    aliases: ["price", "price_tk", "price_taka"],
  },
  {
    key: "stock",
    required: true,
    width: 8,
    help: {
      en: "How many you have, whole number (0 or more).",
      bn: "কয়টি আছে, পূর্ণ সংখ্যায় (0 বা বেশি)।",
    },
    aliases: ["quantity", "qty"],
  },
  {
    key: "color",
    required: false,
    width: 12,
    help: {
      en: "Option colour (only for rows with a product_code or options).",
      bn: "অপশনের রং (শুধু product_code বা অপশন থাকলে)।",
    },
    aliases: ["colour"],
  },
  {
    key: "size",
    required: false,
    width: 10,
    help: { en: "Option size.", bn: "অপশনের সাইজ।" },
  },
  {
    key: "weight_g",
    required: false,
    width: 10,
    help: { en: "Optional. Packed weight in grams.", bn: "না দিলেও চলে। প্যাকেটসহ ওজন, গ্রামে।" },
    aliases: ["weight"],
  },
  {
    key: "length_cm",
    required: false,
    width: 10,
    help: { en: "Optional. Package length in cm.", bn: "না দিলেও চলে। প্যাকেটের দৈর্ঘ্য, সেন্টিমিটারে।" },
    aliases: ["length"],
  },
  {
    key: "width_cm",
    required: false,
    width: 10,
    help: { en: "Optional. Package width in cm.", bn: "না দিলেও চলে। প্যাকেটের প্রস্থ, সেন্টিমিটারে।" },
    aliases: ["width"],
  },
  {
    key: "height_cm",
    required: false,
    width: 10,
    help: { en: "Optional. Package height in cm.", bn: "না দিলেও চলে। প্যাকেটের উচ্চতা, সেন্টিমিটারে।" },
    aliases: ["height"],
  },
  {
    key: "battery",
    required: false,
    width: 9,
    help: {
      en: "Contains a battery? Yes / No / Unsure (or blank).",
      bn: "ব্যাটারি আছে? Yes / No / Unsure (বা খালি)।",
    },
  },
  {
    key: "liquid",
    required: false,
    width: 9,
    help: { en: "Contains liquid? Yes / No / Unsure.", bn: "তরল আছে? Yes / No / Unsure।" },
  },
  {
    key: "aerosol",
    required: false,
    width: 9,
    help: {
      en: "Pressurised or aerosol? Yes / No / Unsure.",
      bn: "স্প্রে বা চাপযুক্ত গ্যাস? Yes / No / Unsure।",
    },
  },
  {
    key: "magnet",
    required: false,
    width: 9,
    help: { en: "Contains a magnet? Yes / No / Unsure.", bn: "চুম্বক আছে? Yes / No / Unsure।" },
  },
  {
    key: "fragile",
    required: false,
    width: 9,
    help: { en: "Fragile item? Yes / No / Unsure.", bn: "সহজে ভাঙে? Yes / No / Unsure।" },
  },
  {
    key: "district",
    required: true,
    width: 14,
    help: {
      en: "Where the item ships from, e.g. Dhaka or Vavidu.",
      bn: "পণ্য কোথা থেকে যাবে, যেমন Dhaka বা Vavidu।",
    },
    aliases: ["area", "location"],
  },
  {
    key: "delivery_notes",
    required: false,
    width: 24,
    help: {
      en: "Optional order / delivery notes for buyers.",
      bn: "না দিলেও চলে। অর্ডার বা ডেলিভারি নিয়ে ক্রেতার জন্য নোট।",
    },
  },
  {
    key: "handling_notes",
    required: false,
    width: 24,
    help: { en: "Optional handling notes.", bn: "না দিলেও চলে। প্যাকিং নিয়ে নোট।" },
  },
] as const satisfies readonly ColumnOfTable[];

/**
 * A union of the literal keys. It depends on `as const` above; `satisfies` checks the list's shape
 * without widening the keys to `string`. A new column therefore becomes part of `ProductRow` cells
 * and of the allowed issue columns by itself.
 */
export type BulkColumnKey = (typeof COLUMNS)[number]["key"];

export type BulkColumn = ColumnOfTable & {
  /**
   * Narrows the plain `string` key of `ColumnOfTable`, so that looking up a cell by a column's key
   * is type-checked.
   */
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
/**
 * Counted after rows with the same code are grouped. 300 rows without a code pass the row limit
 * but make 300 products and are refused, while 300 rows sharing 100 codes are accepted. Example
 * rows are removed before either count.
 */
export const BULK_MAX_PRODUCTS = 200;

/** Titles that start with this mark example rows of the template. */
export const EXAMPLE_TITLE_PREFIX = "[Example]";
