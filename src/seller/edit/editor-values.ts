import { asList, asRecord, asText, isRecord } from "../../lib/records";
import type { CountsThen } from "../../shop/keep-sales";
import type { ShopProduct } from "../../shop/shop-product";
import {
  buildVariantGrid,
  parseOptionValues,
  type VariantFormRow,
  variantFormRows,
} from "../../shop/variant-grid";
import { uniqueVariantValues } from "../../shop/variants";
import { MAX_LISTING_PHOTOS } from "../listing-images";
import type { ListingPhoto } from "../listing-photos";
import { EMPTY_PRODUCT_FORM, type ProductForm, productToForm } from "../product-form";

/** All that the editor holds; prices and counts are texts until they are saved. */
export type EditorValues = {
  form: ProductForm;
  hasOptions: boolean;
  colors: string;
  sizes: string;
  rows: readonly VariantFormRow[];
  /** Options whose colour or size is gone: they come back as they were when it is typed again. */
  formerRows: readonly VariantFormRow[];
  /** The first is the cover. */
  photos: readonly ListingPhoto[];
  videoLink: string;
  /** To be uploaded with the product, in place of the link. */
  videoFile: File | null;
  /** The stored counts when the editor was opened; null for a new product. */
  seen: CountsThen | null;
};

export const NEW_PRODUCT: EditorValues = {
  form: EMPTY_PRODUCT_FORM,
  hasOptions: false,
  colors: "",
  sizes: "",
  rows: [],
  formerRows: [],
  photos: [],
  videoLink: "",
  videoFile: null,
  seen: null,
};

export function valuesOfProduct(product: ShopProduct): EditorValues {
  const { variants, variantStock, images, videoUrl, stock, soldCount } = product;
  return {
    ...NEW_PRODUCT,
    form: productToForm(product),
    hasOptions: variants.length > 0,
    colors: uniqueVariantValues(variants, "color").join(", "),
    sizes: uniqueVariantValues(variants, "size").join(", "),
    rows: variantFormRows(variants, variantStock),
    photos: images.slice(0, MAX_LISTING_PHOTOS).map((url, at) => ({
      id: `saved-${at}`,
      name: `Saved photo ${at + 1}`,
      url,
    })),
    videoLink: videoUrl,
    seen: { stock, variantStock, soldCount },
  };
}

/** The table of options after the colours or sizes have changed. */
export function withOptions(
  values: EditorValues,
  change: Partial<Pick<EditorValues, "hasOptions" | "colors" | "sizes">>,
): EditorValues {
  const next = { ...values, ...change };
  if (!next.hasOptions) return next;
  const known = [...values.rows, ...values.formerRows];
  const rows = buildVariantGrid(
    parseOptionValues(next.colors),
    parseOptionValues(next.sizes),
    known,
    next.form.priceBdt.trim(),
  );
  const shown = new Set(rows.map(({ id }) => id));
  return { ...next, rows, formerRows: known.filter(({ id }) => !shown.has(id)) };
}

/** What of the values survives a reload: files that are still to be uploaded don't. */
export const toKept = ({ photos, videoFile: _, ...texts }: EditorValues): unknown => ({
  ...texts,
  photos: photos.filter(({ file }) => !file),
});

export function fromKept(kept: unknown): EditorValues | null {
  if (!isRecord(kept) || !isRecord(kept.form)) return null;
  return {
    ...NEW_PRODUCT,
    ...(kept as Partial<EditorValues>),
    form: { ...EMPTY_PRODUCT_FORM, ...(asRecord(kept.form) as Partial<ProductForm>) },
    photos: asList(kept.photos) as ListingPhoto[],
    videoLink: asText(kept.videoLink),
    videoFile: null,
  };
}
