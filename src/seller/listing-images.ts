import { getDownloadURL, ref, uploadBytes } from "firebase/storage";
import { Refused } from "../lib/result";
import { storage } from "../platform/storage";

export const MAX_LISTING_PHOTOS = 10;
export const MAX_LISTING_PHOTO_BYTES = 5 * 1024 * 1024;

export const LISTING_PHOTOS_HINT = `Up to ${MAX_LISTING_PHOTOS} photos in any format — JPG, PNG, WebP, iPhone HEIC, AVIF, GIF, BMP. The first photo is the cover; use the arrows to change the order. Photos are converted, resized and uploaded when you save or submit.`;

export const randomId = (): string =>
  crypto.randomUUID?.() ?? `${Date.now()}-${Math.random().toString(36).slice(2, 10)}`;

const unreadable = ({ name }: File) =>
  new Refused({
    en: `"${name}" is not an image this browser can read.`,
    bn: `এই ব্রাউজার “${name}” ছবিটি খুলতে পারছে না।`,
  });

export async function decodeImageFile(file: File): Promise<HTMLImageElement> {
  const address = URL.createObjectURL(file);
  const image = new Image();
  image.src = address;
  try {
    await image.decode();
    return image;
  } catch {
    throw unreadable(file);
  } finally {
    URL.revokeObjectURL(address);
  }
}

const HEIC_NAME = /\.hei[cf]$/i;

/** Whether it is a photo as iPhones take them; hardly any browser but theirs can read those. */
export const isHeicPhoto = ({ type, name }: File): boolean =>
  /image\/hei[cf]/i.test(type) || HEIC_NAME.test(name);

/** Turns an iPhone photo into a JPEG where that is needed; refuses what this browser can't read. */
export async function prepareListingPhoto(file: File): Promise<File> {
  try {
    await decodeImageFile(file);
    return file;
  } catch (problem) {
    if (!isHeicPhoto(file)) throw problem;
  }
  // The converter weighs more than all the rest of the site.
  const { heicTo } = await import("heic-to");
  const type = "image/jpeg";
  const jpeg = await heicTo({ blob: file, type, quality: 0.9 }).catch((error) => {
    console.error("[photos] heicTo failed:", error);
    throw unreadable(file);
  });
  return new File([jpeg], file.name.replace(HEIC_NAME, ".jpg"), { type });
}

/** A picture's size with its longer side at most `longest`; never larger than it was. */
export function fitWithin(
  { width, height }: { width: number; height: number },
  longest: number,
): { width: number; height: number } {
  const scale = Math.min(1, longest / Math.max(width, height));
  const side = (length: number) => Math.max(1, Math.round(length * scale));
  return { width: side(width), height: side(height) };
}

export async function resizeImageToJpeg(file: File, longest = 1600, quality = 0.85): Promise<Blob> {
  const image = await decodeImageFile(file);
  const { width, height } = fitWithin(
    { width: image.naturalWidth, height: image.naturalHeight },
    longest,
  );
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const surface = canvas.getContext("2d");
  if (!surface)
    throw new Refused({
      en: "This browser cannot resize photos.",
      bn: "এই ব্রাউজারে ছবি ছোট করা যাচ্ছে না।",
    });
  // A JPEG has no transparent parts; they would turn black.
  surface.fillStyle = "#FFFFFF";
  surface.fillRect(0, 0, width, height);
  surface.drawImage(image, 0, 0, width, height);
  const jpeg = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, "image/jpeg", quality);
  });
  if (!jpeg)
    throw new Refused({
      en: `Could not process "${file.name}".`,
      bn: `“${file.name}” ছবিটি নেওয়া যায়নি।`,
    });
  return jpeg;
}

/** Keeps a JPEG under a path that is used once; answers its download address. */
export async function uploadJpeg(path: string, jpeg: Blob): Promise<string> {
  const { ref: stored } = await uploadBytes(ref(storage, path), jpeg, {
    contentType: "image/jpeg",
    cacheControl: "public, max-age=31536000, immutable",
  });
  return getDownloadURL(stored);
}

/** Shrinks and keeps one photo; answers its download address. */
export async function uploadListingImage(uid: string, file: File): Promise<string> {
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
  return uploadJpeg(`v4-listings/${uid}/${randomId()}.jpg`, jpeg);
}
