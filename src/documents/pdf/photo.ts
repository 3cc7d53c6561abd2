import { readDataUrl } from "../../lib/photos";
import { SECOND_MS } from "../../lib/time";
import { dailyItemImageSrc } from "../../platform/daily-item-image";

export type Photo = {
  dataUri: string;
  /** As the PDF calls it: "JPEG", "PNG", … */
  format: string;
};

const LONGEST_WAIT = 10 * SECOND_MS;

/** Enough for a photo of 11 mm in print. */
const SIDE = 240;

/**
 * The whole photo in the middle of a small white square. So a quotation with many photos still fits
 * into a letter, and formats that a PDF doesn't know can be shown.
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

/** A product's photo for a document; null when it doesn't come soon, or isn't one. */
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
