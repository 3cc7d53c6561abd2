import { asList, asNumber, asRecord, asText, asTexts, isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { toMillis } from "../lib/time";
import { normalizeSale, type ShopSale } from "../pricing/sale";
import { DEFAULT_LOW_STOCK_THRESHOLD, type ShopVariant } from "./variants";

const PRODUCT_STATUSES = ["draft", "pending_review", "active", "sold_out", "delisted"] as const;

export type ProductStatus = (typeof PRODUCT_STATUSES)[number];

/** What buyers see in the shop. */
export const LISTED_STATUSES: ProductStatus[] = ["active", "sold_out"];

export const HANDLING_KEYS = ["battery", "liquid", "aerosol", "magnet", "fragile"] as const;

type HandlingAnswers = Partial<Record<(typeof HANDLING_KEYS)[number], string>>;

/** What a seller writes about a product. */
export type ShopProductFields = {
  title: string;
  /** Name of the department. */
  categorySummary: string;
  subcategory: string;
  condition: string;
  brand: string;
  model: string;
  sellerReference: string;
  description: string;
  /** With options, the lowest of their prices. */
  priceBdt: number;
  /** With options, all of theirs together. */
  stock: number;
  variants: ShopVariant[];
  variantStock: Record<string, number>;
  /** Addresses of the photos, the main one first. */
  images: string[];
  videoUrl?: string;
  /** "Yes", "No", "Unsure" or empty. */
  handling: HandlingAnswers;
  /** In grams, as typed; the sizes in centimetres. */
  weight: string;
  length: string;
  width: string;
  height: string;
  handlingNotes: string;
  district: string;
  deliveryNotes: string;
};

/** A product that a seller has in stock in Bangladesh, `v4SellerProducts/{id}`. */
export type ShopProduct = Required<ShopProductFields> & {
  id: string;
  sellerId: string;
  status: ProductStatus;
  lowStockThreshold: number;
  sale: ShopSale | null;
  soldCount: number;
  keywords: string[];
  /** Why the automatic check has held the product back. */
  moderationFlags: string[];
  /** Milliseconds; 0 until the server's time has come back. */
  createdAt: number;
  updatedAt: number;
};

const MAX_KEYWORDS = 15;

/**
 * Reads a stored product; what is missing or of the wrong kind gets a harmless value. It is written
 * out, since ten thousand products that a table has read take several times as long to search.
 */
export function toShopProduct(id: string, data: Record<string, unknown>): ShopProduct {
  const { lowStockThreshold, status } = data;
  return {
    id,
    sellerId: asText(data.sellerId),
    title: asText(data.title),
    categorySummary: asText(data.categorySummary),
    subcategory: asText(data.subcategory),
    condition: asText(data.condition),
    brand: asText(data.brand),
    model: asText(data.model),
    sellerReference: asText(data.sellerReference),
    description: asText(data.description),
    priceBdt: asNumber(data.priceBdt),
    stock: asNumber(data.stock),
    variants: asList(data.variants).filter(isRecord).map(toVariant),
    variantStock: mapValues(data.variantStock, asNumber),
    images: asTexts(data.images),
    videoUrl: asText(data.videoUrl),
    handling: mapValues(data.handling, asText),
    weight: asText(data.weight),
    length: asText(data.length),
    width: asText(data.width),
    height: asText(data.height),
    handlingNotes: asText(data.handlingNotes),
    district: asText(data.district),
    deliveryNotes: asText(data.deliveryNotes),
    status: PRODUCT_STATUSES.find((known) => known === status) ?? "delisted",
    lowStockThreshold:
      typeof lowStockThreshold === "number" ? lowStockThreshold : DEFAULT_LOW_STOCK_THRESHOLD,
    sale: normalizeSale(data.sale),
    soldCount: Math.max(0, asNumber(data.soldCount)),
    keywords: asList(data.keywords).slice(0, MAX_KEYWORDS).map(String),
    moderationFlags: asTexts(asRecord(data.moderation).flags),
    createdAt: toMillis(data.createdAt),
    updatedAt: toMillis(data.updatedAt),
  };
}

const toVariant = (stored: Record<string, unknown>): ShopVariant => ({
  id: asText(stored.id),
  color: asText(stored.color),
  size: asText(stored.size),
  sku: asText(stored.sku),
  priceBdt: asNumber(stored.priceBdt),
});

const mapValues = <T>(stored: unknown, read: (value: unknown) => T): Record<string, T> =>
  Object.fromEntries(Object.entries(asRecord(stored)).map(([key, value]) => [key, read(value)]));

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
