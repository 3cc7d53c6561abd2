import {
  list,
  number,
  oneOf,
  orNull,
  type ReadBy,
  record,
  text,
  texts,
  time,
} from "../lib/record-table";
import { asList, asNumber, asRecord, asText, asTexts, isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { normalizeSale } from "../pricing/sale";
import { DEFAULT_LOW_STOCK_THRESHOLD, type ShopVariant } from "./variants";

const STATUS = oneOf("delisted", "draft", "pending_review", "active", "sold_out");

export type ProductStatus = ReadBy<typeof STATUS>;

/** What buyers see in the shop. */
export const LISTED_STATUSES: ProductStatus[] = ["active", "sold_out"];

export const HANDLING_KEYS = ["battery", "liquid", "aerosol", "magnet", "fragile"] as const;

type HandlingAnswers = Partial<Record<(typeof HANDLING_KEYS)[number], string>>;

const VARIANT = record({
  id: text(),
  color: text(),
  size: text(),
  sku: text(),
  priceBdt: number(),
});

const mapValues = <T>(stored: unknown, read: (value: unknown) => T): Record<string, T> =>
  Object.fromEntries(Object.entries(asRecord(stored)).map(([key, value]) => [key, read(value)]));

const TEXTS = {
  title: text(),
  /** Name of the department. */
  categorySummary: text(),
  subcategory: text(),
  condition: text(),
  brand: text(),
  model: text(),
  sellerReference: text(),
  description: text(),
  /** In grams, as typed; the sizes in centimetres. */
  weight: text(),
  length: text(),
  width: text(),
  height: text(),
  handlingNotes: text(),
  district: text(),
  deliveryNotes: text(),
};

export type ProductText = keyof typeof TEXTS;

/** What a seller types about a product, each in a field of its own. */
export const PRODUCT_TEXTS = Object.keys(TEXTS) as ProductText[];

/** What a seller writes about a product, and staff have to see before it is sold. */
export const PRODUCT_CONTENT = record({
  ...TEXTS,
  /** With options, the lowest of their prices. */
  priceBdt: number(),
  /** With options, all of theirs together. */
  stock: number(),
  variants: (stored): ShopVariant[] => asList(stored).filter(isRecord).map(VARIANT),
  variantStock: (stored) => mapValues(stored, asNumber),
  /** Addresses of the photos, the main one first. */
  images: texts,
  videoUrl: text(),
  /** "Yes", "No", "Unsure" or empty. */
  handling: (stored): HandlingAnswers => mapValues(stored, asText),
});

type Content = ReadBy<typeof PRODUCT_CONTENT>;

export type ShopProductFields = Omit<Content, "videoUrl"> & Partial<Pick<Content, "videoUrl">>;

const MAX_KEYWORDS = 15;

/** A product that a seller has in stock in Bangladesh, `v4SellerProducts/{id}`. */
const PRODUCT = record({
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

export type ShopProduct = ReadBy<typeof PRODUCT>;

/** Reads a stored product; what is missing or of the wrong kind gets a harmless value. */
export function toShopProduct(id: string, data: Record<string, unknown>): ShopProduct {
  const product = PRODUCT(data);
  product.id = id;
  product.moderationFlags = asTexts(asRecord(data.moderation).flags);
  return product;
}

type Buyable = Pick<ShopProduct, "status" | "stock">;

/** Whether the product can be bought now, some option of it at least. */
export const isPurchasable = ({ status, stock }: Buyable): boolean =>
  status === "active" && stock > 0;

export const OFF_THE_SHOP = {
  en: "This product is not currently available.",
  bn: "পণ্যটি এখন পাওয়া যাচ্ছে না।",
};

/** Why nobody can buy the product now; null when one can. */
export function unavailableReason(product: Buyable): Sentence | null {
  if (isPurchasable(product)) return null;
  return LISTED_STATUSES.includes(product.status)
    ? { en: "This product is sold out.", bn: "এই পণ্যের স্টক শেষ।" }
    : OFF_THE_SHOP;
}
