import { readDataUrl } from "../../lib/photos";
import { SECOND_MS } from "../../lib/time";
import { dailyItemImageSrc } from "../../platform/daily-item-image";

export type Photo = {
  dataUri: string;
  /** The format's name in the PDF library: "JPEG", "PNG", … */
  format: string;
};

const LONGEST_WAIT = 10 * SECOND_MS;

/** The size in pixels, enough to print a photo 11 mm wide. */
const SIDE = 240;

/**
 * Scales a photo down and centres it in a white square. This keeps a quotation with many photos
 * small enough for an e-mail, and converts formats that PDFs don't support.
 */
async function toSquare(blob: Blob): Promise<Photo> {
  const picture = await createImageBitmap(blob);
  const canvas = document.createElement("canvas");
  const context = canvas.getContext("2d");
  if (!context) throw new Error("No canvas");
  canvas.width = SIDE;
  canvas.height = SIDE;
  context.fillStyle = "white";
  context.fillRect(0, 0, SIDE, SIDE);
  const scale = SIDE / Math.max(picture.width, picture.height);
  const [width, height] = [picture.width * scale, picture.height * scale];
  context.imageSmoothingQuality = "high";
  context.drawImage(picture, (SIDE - width) / 2, (SIDE - height) / 2, width, height);
  return { dataUri: canvas.toDataURL("image/jpeg", 0.85), format: "JPEG" };
}

const asItIs = async (blob: Blob): Promise<Photo> => ({
  dataUri: await readDataUrl(blob),
  format: blob.type
    .slice("image/".length)
    .toUpperCase()
    .replace(/^(JPG)?$/, "JPEG"),
});

/** Loads a product's photo for a PDF; null when it takes too long or isn't a picture. */
export async function fetchPhotoDataUri(address: string): Promise<Photo | null> {
  const ending = new AbortController();
  const timer = setTimeout(() => ending.abort(), LONGEST_WAIT);
  try {
    const response = await fetch(dailyItemImageSrc(address), { signal: ending.signal });
    const blob = await response.blob();
    if (!response.ok || !blob.type.startsWith("image/")) return null;
    return await toSquare(blob).catch(() => asItIs(blob));
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
