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
import {
  DEFAULT_LOW_STOCK_THRESHOLD,
  lowestPrice,
  MAX_VARIANTS,
  type ShopVariant,
} from "./variants";

const STATUS = oneOf("delisted", "draft", "pending_review", "active", "sold_out");

export type ProductStatus = ReadBy<typeof STATUS>;

/** The statuses in which buyers see a product. */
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

/** Removes duplicate ids, because carts and orders identify an option by its id. */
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

/** The texts that a seller enters for a product, with their maximum lengths. */
export const PRODUCT_TEXT_LENGTHS = {
  title: 200,
  /** The department's name. */
  categorySummary: 100,
  subcategory: 100,
  condition: 100,
  brand: 200,
  model: 200,
  sellerReference: 200,
  description: 10_000,
  /** The weight in grams, as typed. The dimensions are in centimetres. */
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

/** The content that a seller enters, which staff must approve before the sale. */
export const PRODUCT_CONTENT = record({
  ...TEXTS,
  /** The lowest price, if there are options. When reading, sold-out options don't count. */
  priceBdt: taka,
  /** The total stock of all options, if there are any. */
  stock: pieces,
  variants: readVariants,
  variantStock: (stored) => readEntries(stored, pieces),
  /** The URLs of the photos, the main one first. */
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
  // Part of the record from the start: adding it later makes searching ten thousand products
  // several times slower.
  id: text(),
  sellerId: text(),
  ...PRODUCT_CONTENT.fields,
  status: STATUS,
  lowStockThreshold: (stored) =>
    typeof stored === "number" ? stored : DEFAULT_LOW_STOCK_THRESHOLD,
  sale: normalizeSale,
  soldCount: number(0),
  keywords: list(String, MAX_KEYWORDS),
  /** Why the automatic check held the product back. */
  moderationFlags: texts,
  moderationFlagsBn: texts,
  /** The reason why staff rejected the product, which may be empty; null after an approval. */
  rejectionNote: orNull(text()),
  createdAt: time,
  updatedAt: time,
});

export type ShopProduct = ReadBy<typeof SHOP_PRODUCT>;

/** Reads a stored product. Missing or invalid fields get a safe default. */
export function toShopProduct(id: string, data: Record<string, unknown>): ShopProduct {
  const product = SHOP_PRODUCT(data);
  product.id = id;
  if (product.variants.length > 0) product.priceBdt = lowestPrice(product);
  const { flags, flagsBn } = asRecord(data.moderation);
  product.moderationFlags = asTexts(flags);
  product.moderationFlagsBn = asTexts(flagsBn);
  return product;
}

export const hasPrice = ({ priceBdt }: Pick<ShopVariant, "priceBdt">): boolean => priceBdt >= 1;

type Buyable = Pick<ShopProduct, "status" | "stock">;

/** Whether the product, or at least one of its options, can be bought now. */
export const isPurchasable = ({ status, stock }: Buyable): boolean =>
  status === "active" && stock > 0;

export const NOT_ON_SALE = {
  en: "This product is not currently available.",
  bn: "পণ্যটি এখন পাওয়া যাচ্ছে না।",
};

/** Why the product can't be bought now; null when it can. */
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
    : NOT_ON_SALE;
}
