import { isOwnPath } from "../lib/links";
import { fitWithin, openPhoto } from "../lib/photos";
import { Refused } from "../lib/result";
import { proxiedImageUrl } from "../platform/proxied-image";
import { BANNER_IMAGE_TARGET_BYTES } from "./banner-file";
import type { MediaSize } from "./banner-frame";
import { type EdgeColours, NO_EDGES, sampleEdgeColours } from "./edge-colours";

/** The maximum width and height of a stored picture. */
export const BANNER_MAX_SIDE = 1920;
export const PHONE_BANNER_MAX_SIDE = 1200;

const TRIES = 5;
const EDGE_SAMPLE_SIDE = 480;

export type PreparedPicture = MediaSize & EdgeColours & { data: Blob };

const openPicture = (file: File): Promise<HTMLImageElement> =>
  openPhoto(file).catch(() => {
    throw new Refused("This picture can’t be read — save it as JPG or PNG and try again.");
  });

const sizeOf = ({ naturalWidth: width, naturalHeight: height }: HTMLImageElement): MediaSize => ({
  width,
  height,
});

function draw(picture: CanvasImageSource, { width, height }: MediaSize, isRead = false) {
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const surface = canvas.getContext("2d", { willReadFrequently: isRead });
  if (!surface) throw new Refused("This browser can’t change pictures.");
  surface.imageSmoothingQuality = "high";
  surface.drawImage(picture, 0, 0, width, height);
  return { canvas, surface };
}

const encode = (canvas: HTMLCanvasElement, type: string, quality: number): Promise<Blob | null> =>
  new Promise((resolve) => canvas.toBlob(resolve, type, quality));

/** Encodes as WebP, or as JPEG in browsers that can't write WebP. */
async function write(
  picture: HTMLImageElement,
  size: MediaSize,
  quality: number,
): Promise<Blob | null> {
  const { canvas, surface } = draw(picture, size);
  const webp = await encode(canvas, "image/webp", quality);
  if (webp?.type === "image/webp") return webp;
  // JPEG has no transparency: transparent parts would turn black.
  surface.globalCompositeOperation = "destination-over";
  surface.fillStyle = "#FFFFFF";
  surface.fillRect(0, 0, size.width, size.height);
  return encode(canvas, "image/jpeg", quality);
}

/** Reduces the size until the file is small enough. */
export async function shrink(
  natural: MediaSize,
  longest: number,
  encoded: (size: MediaSize, quality: number) => Promise<Blob | null>,
): Promise<MediaSize & { data: Blob }> {
  let limit = longest;
  for (let attempt = 0; attempt < TRIES; attempt++) {
    const size = fitWithin(natural, limit);
    const data = await encoded(size, attempt === 0 ? 0.82 : 0.75);
    if (data && data.size <= BANNER_IMAGE_TARGET_BYTES) return { ...size, data };
    limit = Math.round(limit * 0.8);
  }
  throw new Refused(
    "This picture is too detailed to shrink under 8 MB — export a smaller copy and try again.",
  );
}

/**
 * Shrinks a picture so that it loads quickly on phones in Bangladesh. Throws when it can't be
 * read.
 */
export async function prepareBannerImage(file: File, longest: number): Promise<PreparedPicture> {
  const picture = await openPicture(file);
  const natural = sizeOf(picture);
  const edges = edgeColoursOf(picture, natural);
  // A GIF may be animated, and shrinking it would keep only one frame.
  if (file.type === "image/gif") {
    if (file.size > BANNER_IMAGE_TARGET_BYTES)
      throw new Refused(
        "Animated GIFs must be under 8 MB — or upload it as an MP4 animation instead.",
      );
    return { data: file, ...natural, ...edges };
  }
  const light = await shrink(natural, longest, (size, quality) => write(picture, size, quality));
  return { ...light, ...edges };
}

/** Returns no colours when the browser doesn't allow reading the pixels. */
function edgeColoursOf(picture: CanvasImageSource, natural: MediaSize): EdgeColours {
  if (!natural.width || !natural.height) return NO_EDGES;
  const size = fitWithin(natural, EDGE_SAMPLE_SIDE);
  try {
    const { data } = draw(picture, size, true).surface.getImageData(0, 0, size.width, size.height);
    return sampleEdgeColours(data, size.width, size.height);
  } catch {
    return NO_EDGES;
  }
}

export async function edgeColoursOfFile(file: File): Promise<EdgeColours> {
  const picture = await openPicture(file).catch(() => null);
  return picture ? edgeColoursOf(picture, sizeOf(picture)) : NO_EDGES;
}

/** Returns an address that lets a page read a stored picture's pixels, not only show it. */
export const readableAddress = (address: string): string =>
  isOwnPath(address) ? address : proxiedImageUrl(address);

/** Returns the edge colours and size of a stored picture; nothing when it can't be loaded. */
export async function edgeColoursOfUrl(address: string): Promise<EdgeColours & MediaSize> {
  const picture = new Image();
  picture.crossOrigin = "anonymous";
  picture.src = readableAddress(address);
  try {
    await picture.decode();
    return { ...edgeColoursOf(picture, sizeOf(picture)), ...sizeOf(picture) };
  } catch {
    return { ...NO_EDGES, width: 0, height: 0 };
  }
}
