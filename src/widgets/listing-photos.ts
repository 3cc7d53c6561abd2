import type { DraftFile } from "../lib/draft-files";
import { MAX_LISTING_PHOTOS } from "../platform/stored-files";
import { randomId } from "../platform/upload-images";

export type ListingPhoto = {
  id: string;
  /** The file's name. */
  name: string;
  /** The photo's address: in storage, or a temporary one in this browser. */
  url: string;
  /** Set while the photo still has to be uploaded. */
  file?: File;
};

const PICTURE_NAME = /\.(heic|heif|avif|jfif|bmp|tiff?|gif|webp|png|jpe?g)$/i;

const isPicture = ({ type, name }: File): boolean =>
  type.startsWith("image/") || PICTURE_NAME.test(name);

/** Returns the files that still fit into the listing, or the reason why none can be added. */
export function choosePictures(
  files: readonly File[],
  photoCount: number,
): { pictures: File[]; problem: string } {
  const room = MAX_LISTING_PHOTOS - photoCount;
  if (room <= 0) {
    return { pictures: [], problem: `You can add up to ${MAX_LISTING_PHOTOS} photos.` };
  }
  const pictures = files.filter(isPicture).slice(0, room);
  return { pictures, problem: pictures.length > 0 ? "" : "Those files are not pictures." };
}

export const localPhoto = (file: File): ListingPhoto => ({
  id: randomId(),
  name: file.name,
  url: URL.createObjectURL(file),
  file,
});

/** Returns the photos that still have to be uploaded, with their positions. */
export const photoFiles = (photos: readonly ListingPhoto[]): DraftFile[] =>
  photos.flatMap(({ file }, at) => (file ? [{ id: String(at), file }] : []));

/** Restores stored photos at their previous positions. */
export function restorePhotos(
  photos: readonly ListingPhoto[],
  kept: readonly DraftFile[],
): ListingPhoto[] {
  const all = [...photos];
  for (const { id, file } of kept) all.splice(Number(id), 0, localPhoto(file));
  return all;
}

/** Explains which files were not added; empty when all were. */
export function photosMessage(given: number, taken: number, unreadable: readonly string[]): string {
  if (unreadable.length > 0) {
    return `Could not read ${unreadable.join(", ")}. Save it as a JPG and try again.`;
  }
  return given > taken ? `Up to ${MAX_LISTING_PHOTOS} photos — the rest were left out.` : "";
}

/** Moves one photo to another position; the others keep their order. */
export function moveListingPhoto<Photo>(
  photos: readonly Photo[],
  from: number,
  to: number,
): Photo[] {
  const moved = [...photos];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}
