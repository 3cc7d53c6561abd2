import type { DraftFile } from "../lib/draft-files";
import { MAX_LISTING_PHOTOS } from "../platform/stored-files";
import { randomId } from "../platform/upload-images";

export type ListingPhoto = {
  id: string;
  /** The file's name. */
  name: string;
  /** Where the page finds it: in storage, or for now in this browser. */
  url: string;
  /** Still to be uploaded. */
  file?: File;
};

const PICTURE_NAME = /\.(heic|heif|avif|jfif|bmp|tiff?|gif|webp|png|jpe?g)$/i;

const isPicture = ({ type, name }: File): boolean =>
  type.startsWith("image/") || PICTURE_NAME.test(name);

/** Those of the files that the listing has room for, or why there are none. */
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

/** The photos that are still to be uploaded, each with its place. */
export const photoFiles = (photos: readonly ListingPhoto[]): DraftFile[] =>
  photos.flatMap(({ file }, at) => (file ? [{ id: String(at), file }] : []));

/** Puts kept photos back where they were. */
export function withKeptPhotos(
  photos: readonly ListingPhoto[],
  kept: readonly DraftFile[],
): ListingPhoto[] {
  const all = [...photos];
  for (const { id, file } of kept) all.splice(Number(id), 0, localPhoto(file));
  return all;
}

/** What became of the files, for the seller; empty when all of them were taken. */
export function photosMessage(given: number, taken: number, unreadable: readonly string[]): string {
  if (unreadable.length > 0) {
    return `Could not read ${unreadable.join(", ")}. Save it as a JPG and try again.`;
  }
  return given > taken ? `Up to ${MAX_LISTING_PHOTOS} photos — the rest were left out.` : "";
}

/** The photos with one of them in another place; the others keep their order. */
export function moveListingPhoto<Photo>(
  photos: readonly Photo[],
  from: number,
  to: number,
): Photo[] {
  const moved = [...photos];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}
