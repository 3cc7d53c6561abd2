/*
 * Turns the editor's values into a stored product. Files are uploaded first, because the stored
 * fields need their URLs; then the product is created, or an existing one is saved as a draft or
 * submitted. Failures come back as a Result with a text for the seller instead of being thrown.
 */
import {
  DONE,
  Refused,
  type Result,
  refuse,
  unansweredText,
  wasUnanswered,
} from "../../lib/result";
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
  /** Undefined for a new product. */
  productId: string | undefined;
  values: EditorValues;
  /** Uploads the new video and returns its URL; null when none was selected. */
  uploadVideo: (() => Promise<string>) | null;
};

/** Uploads new photos one by one; returns the product's fields to store. */
async function toFields(
  uid: string,
  values: EditorValues,
  uploadVideo: Save["uploadVideo"],
): Promise<ShopProductFields> {
  // Uploading in sequence keeps the URLs in the order of the photos, so the cover stays first. A
  // failed upload throws before anything is stored.
  const images: string[] = [];
  for (const { file, url } of values.photos) {
    images.push(file ? await uploadListingImage(uid, file) : url);
  }
  const videoUrl = uploadVideo ? await uploadVideo() : values.videoLink.trim();
  // optionsOf gives null for invalid options as well as for none, and spreading null adds nothing.
  // Values must therefore have passed the check before they come here, or their options would be
  // dropped silently.
  return formToProduct(values.form, { images, videoUrl, ...optionsOf(values) });
}

/** The fields to store for an unchanged product. */
function fieldsOf(product: ShopProduct): ShopProductFields {
  // Takes the same route through valuesOfProduct and formToProduct as an edited product, so both
  // sets of fields have the same form.
  const values = valuesOfProduct(product);
  const images = values.photos.map(({ url }) => url);
  return formToProduct(values.form, {
    images,
    videoUrl: values.videoLink.trim(),
    ...optionsOf(values),
  });
}

/** Submits the product for review, or saves it as a draft. */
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
    // A refusal without `meanwhile` is not returned as it is: it falls through to the general
    // texts below.
    if (saved.ok || saved.meanwhile) return saved;
  } catch (error) {
    if (error instanceof Refused) return error.refusal;
    console.error("[seller] saving a product failed:", error);
    if (wasUnanswered(error)) return refuse(unansweredText());
  }
  // Catches failures not recognised as unanswered above. Only false is conclusive, since browsers
  // may report true without a working connection.
  if (navigator.onLine === false) return refuse(unansweredText());
  return refuse(
    asDraft
      ? {
          en: "Could not save this draft. Please try again.",
          bn: "ড্রাফট সেভ করা যায়নি। আবার চেষ্টা করুন।",
        }
      : {
          en: "Could not submit this product. Try removing an image and submitting again.",
          bn: "পণ্যটি জমা হয়নি। একটি ছবি সরিয়ে আবার জমা দিন।",
        },
  );
}
