import { type DraftFile, newDraftFilesName } from "../../lib/draft-files";
import type { EditConflict } from "../../lib/edit-conflicts";
import { withValueAt } from "../../lib/record-edit";
import { asList, isRecord } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { MAX_LISTING_PHOTOS } from "../../platform/stored-files";
import { newShopProductId } from "../../shop/change-products";
import type { ShopProduct } from "../../shop/shop-product";
import {
  buildVariantGrid,
  parseOptionValues,
  type VariantFormRow,
  variantFormRows,
} from "../../shop/variant-grid";
import { uniqueVariantValues } from "../../shop/variants";
import { type ListingPhoto, photoFiles, restorePhotos } from "../../widgets/listing-photos";
import { EMPTY_PRODUCT_FORM, type ProductForm, productToForm } from "../product-form";

/** All values of the editor. Prices and stock are texts until they are saved. */
export type EditorValues = {
  form: ProductForm;
  hasOptions: boolean;
  colors: string;
  sizes: string;
  rows: readonly VariantFormRow[];
  /** Rows of removed colours or sizes. They are restored when the same value is typed again. */
  formerRows: readonly VariantFormRow[];
  /** The first photo is the cover. */
  photos: readonly ListingPhoto[];
  videoLink: string;
  /** The selected video file, which replaces the link when the product is saved. */
  videoFile: File | null;
  /** The id of a new product, reused for every attempt to save it. */
  newId: string;
  /** The storage key of the files until they are uploaded. */
  filesName: string;
  /** Whether the photos of the imported page have loaded. */
  hasImportedPhotos: boolean;
  /** The stored product when the editor was opened; null for a new one. */
  seen: ShopProduct | null;
};

const NOTHING: Omit<EditorValues, "newId" | "filesName"> = {
  form: EMPTY_PRODUCT_FORM,
  hasOptions: false,
  colors: "",
  sizes: "",
  rows: [],
  formerRows: [],
  photos: [],
  videoLink: "",
  videoFile: null,
  hasImportedPhotos: false,
  seen: null,
};

export const newProduct = (form: ProductForm = EMPTY_PRODUCT_FORM): EditorValues => ({
  ...NOTHING,
  form,
  newId: newShopProductId(),
  filesName: newDraftFilesName(),
});

/** The labels of fields that another device may have changed. */
export const PRODUCT_NAMES = {
  title: { en: "Product title", bn: "পণ্যের নাম" },
  categorySummary: { en: "Category", bn: "ক্যাটাগরি" },
  subcategory: { en: "Subcategory", bn: "সাব-ক্যাটাগরি" },
  condition: { en: "Condition", bn: "অবস্থা" },
  brand: { en: "Brand", bn: "ব্র্যান্ড" },
  model: { en: "Model", bn: "মডেল" },
  description: { en: "Description", bn: "বর্ণনা" },
  priceBdt: { en: "Price", bn: "দাম" },
  images: [
    { en: "Photos", bn: "ছবি" },
    (photos: unknown): Bilingual => {
      const { length } = asList(photos);
      return { en: counted(length, "photo"), bn: `${length}টি ছবি` };
    },
  ],
  videoUrl: { en: "Video", bn: "ভিডিও" },
  variants: [
    { en: "Options", bn: "অপশন" },
    (options: unknown): Bilingual => {
      const { length } = asList(options).flat();
      return { en: counted(length, "option"), bn: `${length}টি অপশন` };
    },
  ],
  handling: { en: "Handling", bn: "প্যাকিং" },
} as const;

export function valuesOfProduct(product: ShopProduct): EditorValues {
  const { variants, variantStock, images, videoUrl } = product;
  return {
    ...newProduct(productToForm(product)),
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
    seen: product,
  };
}

/** Applies the seller's decision between their own values and those from another device. */
export function withDecision(
  values: EditorValues,
  { path, value }: EditConflict,
  staysMine: boolean,
): EditorValues {
  if (!values.seen) return values;
  const [field] = path;
  const seen = withValueAt(values.seen, path, field === "variants" ? asList(value).flat() : value);
  if (staysMine) return { ...values, seen };
  const { form, photos, videoLink, hasOptions, colors, sizes, rows } = valuesOfProduct(seen);
  if (field === "images") return { ...values, seen, photos };
  if (field === "videoUrl") return { ...values, seen, videoLink, videoFile: null };
  if (field === "variants") return { ...values, seen, hasOptions, colors, sizes, rows };
  const theirs = Object.entries(form).filter(([name]) => name === field);
  return { ...values, seen, form: { ...values.form, ...Object.fromEntries(theirs) } };
}

/** The typed colours and sizes. `isCut` is true when there are too many. */
export function typedOptions({ colors, sizes, rows, formerRows }: EditorValues) {
  const known = [...rows, ...formerRows];
  const [color, size] = [
    parseOptionValues(
      colors,
      known.map(({ color }) => color),
    ),
    parseOptionValues(
      sizes,
      known.map(({ size }) => size),
    ),
  ];
  return { colors: color.values, sizes: size.values, isCut: color.isCut || size.isCut };
}

/** Updates the rows of options after a change of colours or sizes. */
export function withOptions(
  values: EditorValues,
  change: Partial<Pick<EditorValues, "hasOptions" | "colors" | "sizes">>,
): EditorValues {
  const next = { ...values, ...change };
  if (!next.hasOptions) return next;
  const known = [...values.rows, ...values.formerRows];
  const price = next.form.priceBdt.trim();
  const isTyped = ({ sku, priceBdt, stock }: VariantFormRow) =>
    sku !== "" || stock !== "0" || (priceBdt !== "" && priceBdt !== price);
  const options = typedOptions(next);
  const rows = buildVariantGrid(options.colors, options.sizes, known, price);
  const shown = new Set(rows.map(({ id }) => id));
  return { ...next, rows, formerRows: known.filter((row) => !shown.has(row.id) && isTyped(row)) };
}

/** The values stored as a draft. Files are stored separately. */
export const toProductDraft = ({ photos, videoFile: _, ...texts }: EditorValues): unknown => ({
  ...texts,
  photos: photos.filter(({ file }) => !file),
});

export function fromProductDraft(kept: unknown): EditorValues | null {
  if (!isRecord(kept) || !isRecord(kept.form)) return null;
  const values = kept as Partial<EditorValues>;
  return {
    ...newProduct({ ...EMPTY_PRODUCT_FORM, ...values.form }),
    ...values,
    photos: asList(kept.photos) as ListingPhoto[],
    videoFile: null,
  };
}

const VIDEO = "video";

/** The files still to be uploaded, each photo with its position. */
export const filesOf = ({
  photos,
  videoFile,
}: Pick<EditorValues, "photos" | "videoFile">): DraftFile[] => [
  ...photoFiles(photos),
  ...(videoFile ? [{ id: VIDEO, file: videoFile }] : []),
];

/** Restores stored files to their positions. */
export function withFiles(values: EditorValues, kept: readonly DraftFile[]): EditorValues {
  const photos = kept.filter(({ id }) => id !== VIDEO);
  const video = kept.find(({ id }) => id === VIDEO);
  return {
    ...values,
    photos: restorePhotos(values.photos, photos),
    videoFile: video?.file ?? values.videoFile,
  };
}
