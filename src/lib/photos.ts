import { Refused } from "./result";

const unreadable = ({ name }: File) =>
  new Refused({
    en: `"${name}" is not an image this browser can read.`,
    bn: `এই ব্রাউজার “${name}” ছবিটি খুলতে পারছে না।`,
  });

async function decodeImageFile(file: File): Promise<HTMLImageElement> {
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

async function heicToJpeg(file: File): Promise<File> {
  // The converter weighs more than all the rest of the site.
  const { heicTo } = await import("heic-to/csp");
  const type = "image/jpeg";
  const jpeg = await heicTo({ blob: file, type, quality: 0.9 }).catch((error) => {
    console.error("[photos] heicTo failed:", error);
    throw unreadable(file);
  });
  return new File([jpeg], file.name.replace(HEIC_NAME, ".jpg"), { type });
}

/** Turns an iPhone photo into a JPEG where that is needed; refuses what this browser can't read. */
export async function readablePhoto(file: File): Promise<File> {
  try {
    await decodeImageFile(file);
    return file;
  } catch (problem) {
    if (!isHeicPhoto(file)) throw problem;
  }
  return heicToJpeg(file);
}

/** Opens a photo, an iPhone's too; refuses what can't be read. */
export const openPhoto = (file: File): Promise<HTMLImageElement> =>
  decodeImageFile(file).catch(async (problem) => {
    if (!isHeicPhoto(file)) throw problem;
    return decodeImageFile(await heicToJpeg(file));
  });

/** A picture's size with its longer side at most `longest`; never larger than it was. */
export function fitWithin(
  { width, height }: { width: number; height: number },
  longest: number,
): { width: number; height: number } {
  const scale = Math.min(1, longest / Math.max(width, height));
  const side = (length: number) => Math.max(1, Math.round(length * scale));
  return { width: side(width), height: side(height) };
}

/** Makes a photo small enough to send; refuses what can't be read. */
export async function resizeImageToJpeg(file: File, longest = 1600, quality = 0.85): Promise<Blob> {
  const image = await openPhoto(file);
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

/** The file as a text that can stand in a page or travel with a call. */
export const readDataUrl = (file: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
