import type { DraftFile } from "../lib/draft-files";
import type { Sentence } from "../lib/sentence";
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
): { pictures: File[]; problem: Sentence } {
  const room = MAX_LISTING_PHOTOS - photoCount;
  if (room <= 0) {
    return {
      pictures: [],
      problem: {
        en: `You can add up to ${MAX_LISTING_PHOTOS} photos.`,
        bn: `সর্বোচ্চ ${MAX_LISTING_PHOTOS}টি ছবি দেওয়া যায়।`,
      },
    };
  }
  const pictures = files.filter(isPicture).slice(0, room);
  if (pictures.length > 0) return { pictures, problem: "" };
  return { pictures, problem: { en: "Those files are not pictures.", bn: "এগুলো ছবি নয়।" } };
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
export function photosMessage(
  given: number,
  taken: number,
  unreadable: readonly string[],
): Sentence {
  if (unreadable.length > 0) {
    const names = unreadable.join(", ");
    return {
      en: `Could not read ${names}. Save it as a JPG and try again.`,
      bn: `${names} খোলা যায়নি। JPG হিসেবে সেভ করে আবার দিন।`,
    };
  }
  if (given <= taken) return "";
  return {
    en: `Up to ${MAX_LISTING_PHOTOS} photos — the rest were left out.`,
    bn: `সর্বোচ্চ ${MAX_LISTING_PHOTOS}টি ছবি দেওয়া যায় — বাকিগুলো নেওয়া হয়নি।`,
  };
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
