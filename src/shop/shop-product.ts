import {
  type FieldReader,
  list,
  number,
  oneOf,
  orNull,
  type ReadBy,
  record,
  text,
  texts,
  time,
  whole,
} from "../lib/record-table";
import { asList, asRecord, asTexts, isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { MAX_LISTING_PHOTOS } from "../platform/stored-files";
import { normalizeSale } from "../pricing/sale";
import { DEFAULT_LOW_STOCK_THRESHOLD, MAX_VARIANTS, type ShopVariant } from "./variants";

const STATUS = oneOf("delisted", "draft", "pending_review", "active", "sold_out");

export type ProductStatus = ReadBy<typeof STATUS>;

/** What buyers see in the shop. */
export const LISTED_STATUSES: ProductStatus[] = ["active", "sold_out"];

export const HANDLING_KEYS = ["battery", "liquid", "aerosol", "magnet", "fragile"] as const;

type HandlingAnswers = Partial<Record<(typeof HANDLING_KEYS)[number], string>>;

const taka = number(0, Number.MAX_SAFE_INTEGER);
const pieces = whole(0);

const VARIANT = record({
  id: text(200),
  color: text(60),
  size: text(60),
  sku: text(80),
  priceBdt: taka,
});

/** Carts and orders know an option by its id, so that no two may have the same. */
const readVariants = (stored: unknown): ShopVariant[] =>
  asList(stored)
    .slice(0, MAX_VARIANTS)
    .filter(isRecord)
    .map(VARIANT)
    .filter(({ id }, at, variants) => variants.findIndex((one) => one.id === id) === at);

const readEntries = <T>(stored: unknown, read: (value: unknown) => T): Record<string, T> =>
  Object.fromEntries(
    Object.entries(asRecord(stored))
      .slice(0, MAX_VARIANTS)
      .map(([key, value]) => [key, read(value)]),
  );

/** What a seller types about a product, each text with the most letters that it may have. */
export const PRODUCT_TEXT_LENGTHS = {
  title: 200,
  /** Name of the department. */
  categorySummary: 100,
  subcategory: 100,
  condition: 100,
  brand: 200,
  model: 200,
  sellerReference: 200,
  description: 10_000,
  /** In grams, as typed; the sizes in centimetres. */
  weight: 40,
  length: 40,
  width: 40,
  height: 40,
  handlingNotes: 2_000,
  district: 200,
  deliveryNotes: 2_000,
};

export type ProductText = keyof typeof PRODUCT_TEXT_LENGTHS;

export const PRODUCT_TEXTS = Object.keys(PRODUCT_TEXT_LENGTHS) as ProductText[];

const TEXTS = Object.fromEntries(
  PRODUCT_TEXTS.map((name) => [name, text(PRODUCT_TEXT_LENGTHS[name])]),
) as Record<ProductText, FieldReader<string>>;

/** What a seller writes about a product, and staff have to see before it is sold. */
export const PRODUCT_CONTENT = record({
  ...TEXTS,
  /** With options, the lowest of their prices. */
  priceBdt: taka,
  /** With options, all of theirs together. */
  stock: pieces,
  variants: readVariants,
  variantStock: (stored) => readEntries(stored, pieces),
  /** Addresses of the photos, the main one first. */
  images: (stored) => texts(stored).slice(0, MAX_LISTING_PHOTOS),
  videoUrl: text(1_000),
  /** "Yes", "No", "Unsure" or empty. */
  handling: (stored): HandlingAnswers => readEntries(stored, text(20)),
});

type Content = ReadBy<typeof PRODUCT_CONTENT>;

export type ShopProductFields = Omit<Content, "videoUrl"> & Partial<Pick<Content, "videoUrl">>;

const MAX_KEYWORDS = 15;

/** A product that a seller has in stock in Bangladesh, `v4SellerProducts/{id}`. */
export const SHOP_PRODUCT = record({
  // Ten thousand products that get it afterwards take several times as long to search.
  id: text(),
  sellerId: text(),
  ...PRODUCT_CONTENT.fields,
  status: STATUS,
  lowStockThreshold: (stored) =>
    typeof stored === "number" ? stored : DEFAULT_LOW_STOCK_THRESHOLD,
  sale: normalizeSale,
  soldCount: number(0),
  keywords: list(String, MAX_KEYWORDS),
  /** Why the automatic check has held the product back. */
  moderationFlags: texts,
  /** What staff said when they turned it down, which may be nothing; null since they approved it. */
  rejectionNote: orNull(text()),
  createdAt: time,
  updatedAt: time,
});

export type ShopProduct = ReadBy<typeof SHOP_PRODUCT>;

/** Reads a stored product; what is missing or of the wrong kind gets a harmless value. */
export function toShopProduct(id: string, data: Record<string, unknown>): ShopProduct {
  const product = SHOP_PRODUCT(data);
  product.id = id;
  product.moderationFlags = asTexts(asRecord(data.moderation).flags);
  return product;
}

/** Whether a product or an option costs anything. */
export const hasPrice = ({ priceBdt }: Pick<ShopVariant, "priceBdt">): boolean => priceBdt >= 1;

type Buyable = Pick<ShopProduct, "status" | "stock">;

/** Whether the product can be bought now, some option of it at least. */
export const isPurchasable = ({ status, stock }: Buyable): boolean =>
  status === "active" && stock > 0;

export const OFF_THE_SHOP = {
  en: "This product is not currently available.",
  bn: "পণ্যটি এখন পাওয়া যাচ্ছে না।",
};

/** Why nobody can buy the product now; null when one can. */
export function unavailableReason(
  product: Buyable & Pick<ShopProduct, "priceBdt" | "variants">,
): Sentence | null {
  if (isPurchasable(product)) {
    return [product, ...product.variants].some(hasPrice)
      ? null
      : {
          en: "This product has no price yet. Please ask the seller.",
          bn: "পণ্যটির দাম এখনো দেওয়া হয়নি। বিক্রেতাকে জিজ্ঞেস করুন।",
        };
  }
  return LISTED_STATUSES.includes(product.status)
    ? { en: "This product is sold out.", bn: "এই পণ্যের স্টক শেষ।" }
    : OFF_THE_SHOP;
}
