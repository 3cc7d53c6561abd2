import { resizeImageToJpeg } from "../lib/photos";
import { Refused } from "../lib/result";
import type { Bilingual } from "../lib/sentence";
import { listingPhotoFolder, MAX_LISTING_PHOTOS } from "./stored-files";
import { CACHE_FOR_A_YEAR, uploadFile } from "./upload-file";

const MAX_LISTING_PHOTO_BYTES = 5 * 1024 * 1024;

export const LISTING_PHOTOS_HINT: Bilingual = {
  en: `Up to ${MAX_LISTING_PHOTOS} photos in any format — JPG, PNG, WebP, iPhone HEIC, AVIF, GIF, BMP. The first photo is the cover; use the arrows to change the order. Photos are converted, resized and uploaded when you save or submit.`,
  bn: `সর্বোচ্চ ${MAX_LISTING_PHOTOS}টি ছবি, যেকোনো ফরম্যাটে — JPG, PNG, WebP, iPhone HEIC, AVIF, GIF, BMP। প্রথম ছবিটি কভার। আগে-পরে করতে তীর চাপুন। সেভ করলে বা জমা দিলে ছবি আপলোড হবে।`,
};

export const randomId = (): string =>
  crypto.randomUUID?.() ?? `${Date.now()}-${Math.random().toString(36).slice(2, 10)}`;

/** Uploads a JPEG under a path that is never reused. Returns its address. */
export const uploadJpeg = (path: string, jpeg: Blob): Promise<string> =>
  uploadFile(path, jpeg, undefined, CACHE_FOR_A_YEAR);

/** Photos of earlier attempts, so that a form that is sent again doesn't leave unused copies. */
const uploaded = new WeakMap<File, { uid: string; address: string }>();

/** Shrinks and uploads one photo, unless it was uploaded before. Returns its address. */
export async function uploadListingImage(uid: string, file: File): Promise<string> {
  const earlier = uploaded.get(file);
  if (earlier?.uid === uid) return earlier.address;
  if (file.type && !file.type.startsWith("image/")) {
    throw new Refused({ en: `"${file.name}" is not an image.`, bn: `“${file.name}” কোনো ছবি নয়।` });
  }
  const jpeg = await resizeImageToJpeg(file);
  if (jpeg.size > MAX_LISTING_PHOTO_BYTES) {
    throw new Refused({
      en: `"${file.name}" is too large even after resizing. Please use a smaller photo.`,
      bn: `“${file.name}” ছোট করার পরও অনেক বড়। আরও ছোট একটি ছবি দিন।`,
    });
  }
  const address = await uploadJpeg(`${listingPhotoFolder(uid)}${randomId()}.jpg`, jpeg);
  uploaded.set(file, { uid, address });
  return address;
}
