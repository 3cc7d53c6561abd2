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

/** True for the HEIC format of iPhones, which most other browsers can't display. */
export const isHeicPhoto = ({ type, name }: File): boolean =>
  /image\/hei[cf]/i.test(type) || HEIC_NAME.test(name);

async function heicToJpeg(file: File): Promise<File> {
  // The converter is larger than the rest of the site, so it loads only when needed.
  const { heicTo } = await import("heic-to/csp");
  const type = "image/jpeg";
  const jpeg = await heicTo({ blob: file, type, quality: 0.9 }).catch((error) => {
    console.error("[photos] heicTo failed:", error);
    throw unreadable(file);
  });
  return new File([jpeg], file.name.replace(HEIC_NAME, ".jpg"), { type });
}

/** Converts an iPhone photo to JPEG if needed. Throws when this browser can't read the file. */
export async function readablePhoto(file: File): Promise<File> {
  try {
    await decodeImageFile(file);
    return file;
  } catch (problem) {
    if (!isHeicPhoto(file)) throw problem;
  }
  return heicToJpeg(file);
}

/** Loads a photo, including HEIC. Throws when it can't be read. */
export const openPhoto = (file: File): Promise<HTMLImageElement> =>
  decodeImageFile(file).catch(async (problem) => {
    if (!isHeicPhoto(file)) throw problem;
    return decodeImageFile(await heicToJpeg(file));
  });

/** Scales a size down so that its longer side is at most `longest`; never scales up. */
export function fitWithin(
  { width, height }: { width: number; height: number },
  longest: number,
): { width: number; height: number } {
  const scale = Math.min(1, longest / Math.max(width, height));
  const side = (length: number) => Math.max(1, Math.round(length * scale));
  return { width: side(width), height: side(height) };
}

/** Shrinks a photo for upload. Throws when it can't be read. */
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
  // JPEG has no transparency: transparent parts would turn black.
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

/** Reads a file as a data URL, to show it in a page or send it in a request. */
export const readDataUrl = (file: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
