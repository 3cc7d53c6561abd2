import { SHOP_DEPARTMENT_NAMES, subcategoriesOf } from "../base/category-tree";
import { asRecord, isRecord } from "../lib/records";
import { MINUTE_MS } from "../lib/time";
import { cutText } from "../lib/words";
import { proxiedImageUrl } from "../platform/proxied-image";
import { callWorker } from "../platform/worker";
import type { ListingAssist, ProductFromLink } from "../proxy/product-from-link";
import { cleanListingTitle } from "../shop/product-texts";

/**
 * A listing filled with the details of a page in Japan, to be completed in the product editor.
 */
export type ImportedListing = {
  /** Uses the field names of the editor's form. */
  draft: {
    title: string;
    categorySummary: string;
    subcategory: string;
    condition: string;
    brand: string;
    model: string;
    sellerReference: string;
    description: string;
  };
  photoUrls: string[];
  sourceLabel: string;
  sourceUrl: string;
  sourcePriceJpy: number;
  /** The page's own text, usually in Japanese. */
  originalDescription: string;
};

const MAX_PHOTOS = 10;
const MAX_DESCRIPTION = 2_000;

/** Whether a text uses Latin letters, which buyers in Bangladesh can read. */
const isLatin = (text: string): boolean => /^[\x20-\x7e‘-”–—]*$/.test(text);

function categoryOf({ category = "", subcategory = "" }: ListingAssist) {
  const isKnown = category !== "Other" && SHOP_DEPARTMENT_NAMES.includes(category);
  if (!isKnown) return { categorySummary: "", subcategory: "" };
  const isBelow = subcategoriesOf(category).includes(subcategory);
  return { categorySummary: category, subcategory: isBelow ? subcategory : "" };
}

function descriptionOf({ description }: ProductFromLink, { highlights = [] }: ListingAssist) {
  const points = highlights.map((text) => text.trim()).filter(Boolean);
  if (points.length > 0) return points.map((point) => `• ${point}`).join("\n");
  const text = description.trim();
  return isLatin(text.replace(/[\r\n\t]/g, " ")) ? text : "";
}

export function listingDraftFromProduct(
  product: ProductFromLink,
  assist?: ListingAssist | null,
): ImportedListing {
  const help = assist ?? {};
  const { sourceLabel, itemId } = product;
  const brands = [help.brand, product.brand].map((brand) => brand?.trim() ?? "");
  const brand = brands.find((name) => name && isLatin(name)) ?? product.brand.trim();
  return {
    draft: {
      ...categoryOf(help),
      title: cutText(cleanListingTitle(help.titleEn || product.title), 150),
      condition: product.condition,
      brand: cutText(brand, 60),
      model: cutText((help.model ?? "").trim(), 60),
      sellerReference: itemId ? `${sourceLabel} ${itemId}`.slice(0, 60) : "",
      description: cutText(descriptionOf(product, help), MAX_DESCRIPTION),
    },
    photoUrls: product.images.slice(0, MAX_PHOTOS),
    sourceLabel,
    sourceUrl: product.url,
    sourcePriceJpy: product.priceJpy,
    originalDescription: cutText(product.description, MAX_DESCRIPTION),
  };
}

/** Fills the editor's empty form with the imported details. */
export const draftToProductForm = <Form extends object>(
  emptyForm: Form,
  { draft }: Pick<ImportedListing, "draft">,
): Form => ({
  ...emptyForm,
  ...Object.fromEntries(Object.entries(draft).filter(([, text]) => text.trim())),
});

/**
 * Reads the listing that the previous page passed in the history state; null when it is missing
 * or invalid.
 */
export function importedListingFromState(state: unknown): ImportedListing | null {
  const { importedListing } = asRecord(state);
  const { draft, photoUrls } = asRecord(importedListing);
  return isRecord(draft) && Array.isArray(photoUrls) ? (importedListing as ImportedListing) : null;
}

/** Suggests texts for a listing; null when there are none. */
export async function assistListing(product: ProductFromLink): Promise<ListingAssist | null> {
  const { title, brand, description, sourceLabel: marketplace } = product;
  const answer = await callWorker<ListingAssist>("/listing-assist", {
    body: { title, brand, description: cutText(description, 1_500), marketplace, kind: "shop" },
    signedIn: true,
  });
  return answer.ok ? answer.data : null;
}

const ENDINGS: Record<string, string> = { "image/png": "png", "image/webp": "webp" };
/** Shops return a tiny image when a photo is missing. */
const SMALLEST_PHOTO = 2_000;

async function downloadPhoto(address: string, at: number): Promise<File | null> {
  try {
    const response = await fetch(proxiedImageUrl(address), {
      signal: AbortSignal.timeout(MINUTE_MS),
    });
    if (!response.ok || response.redirected) return null;
    const photo = await response.blob();
    if (!photo.type.startsWith("image/") || photo.size < SMALLEST_PHOTO) return null;
    const type = photo.type in ENDINGS ? photo.type : "image/jpeg";
    return new File([photo], `photo-${at + 1}.${ENDINGS[type] ?? "jpg"}`, { type });
  } catch {
    return null;
  }
}

/** Downloads a page's photos. Those that fail are left out. */
export async function downloadListingPhotos(addresses: readonly string[]): Promise<File[]> {
  const photos = await Promise.all(addresses.map(downloadPhoto));
  return photos.filter((photo) => photo !== null);
}
