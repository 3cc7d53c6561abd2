import { DONE, type Result, refuse } from "../../lib/result";
import { uploadListingImage } from "../../platform/upload-images";
import {
  createShopProduct,
  saveShopProductDraft,
  submitShopProduct,
} from "../../shop/change-products";
import type { ShopProduct, ShopProductFields } from "../../shop/shop-product";
import { formToProduct } from "../product-form";
import { optionsOf } from "./check-editor";
import { type EditorValues, valuesOfProduct } from "./editor-values";

type Save = {
  uid: string;
  /** Of a product that is stored already. */
  productId: string | undefined;
  values: EditorValues;
  /** Answers the new video's address; null unless one was chosen. */
  uploadVideo: (() => Promise<string>) | null;
};

/** Uploads the photos that are new, one after another, and answers what is stored of the product. */
async function toFields(
  uid: string,
  values: EditorValues,
  uploadVideo: Save["uploadVideo"],
): Promise<ShopProductFields> {
  const images: string[] = [];
  for (const { file, url } of values.photos) {
    images.push(file ? await uploadListingImage(uid, file) : url);
  }
  const videoUrl = uploadVideo ? await uploadVideo() : values.videoLink.trim();
  return formToProduct(values.form, { images, videoUrl, ...optionsOf(values) });
}

/** What would be stored of a product that nobody has changed. */
function fieldsOf(product: ShopProduct): ShopProductFields {
  const values = valuesOfProduct(product);
  const images = values.photos.map(({ url }) => url);
  return formToProduct(values.form, {
    images,
    videoUrl: values.videoLink.trim(),
    ...optionsOf(values),
  });
}

/** Sends the product for review, or keeps it as a draft. */
export async function saveProduct(
  { uid, productId, values, uploadVideo }: Save,
  asDraft: boolean,
): Promise<Result> {
  try {
    const fields = await toFields(uid, values, uploadVideo);
    if (!productId) {
      await createShopProduct(uid, fields, values.newId);
      return DONE;
    }
    const save = asDraft ? saveShopProductDraft : submitShopProduct;
    const { seen } = values;
    const saved = await save(productId, fields, seen ? { seen, fieldsOf } : undefined);
    if (saved.ok || saved.meanwhile) return saved;
  } catch (error) {
    console.error("[seller] saving a product failed:", error);
  }
  return refuse(
    asDraft
      ? "Could not save this draft. Please try again."
      : "Could not submit this product. Try removing an image and submitting again.",
  );
}
