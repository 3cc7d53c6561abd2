/*
 * Holds an item's photos and their storage paths as two lists that share one index. Adding,
 * removing and moving apply the same change to both, so a path stays with its photo. Input lists
 * are never changed in place.
 */
import { MAX_DAILY_ITEM_IMAGES } from "../../../picks/daily-item";

/** Photos and their storage paths, in the same order. */
export type ItemPhotos = { images: string[]; imagePaths: string[] };

export const hasAllPhotos = ({ images }: ItemPhotos): boolean =>
  images.length >= MAX_DAILY_ITEM_IMAGES;

export const addPhoto = (photos: ItemPhotos, address: string, path = ""): ItemPhotos =>
  hasAllPhotos(photos)
    ? photos
    : { images: [...photos.images, address], imagePaths: [...photos.imagePaths, path] };

export const removePhoto = ({ images, imagePaths }: ItemPhotos, at: number): ItemPhotos => ({
  images: images.filter((_image, place) => place !== at),
  imagePaths: imagePaths.filter((_path, place) => place !== at),
});

function moved<T>(list: readonly T[], from: number, to: number): T[] {
  const rest = [...list];
  // The inner splice runs first, so `to` counts in the shortened list: [a, b, c] from 0 to 2 gives
  // [b, c, a].
  rest.splice(to, 0, ...rest.splice(from, 1));
  return rest;
}

/** The photos in between move by one place. */
export const moveItemPhoto = (
  { images, imagePaths }: ItemPhotos,
  from: number,
  to: number,
): ItemPhotos => ({ images: moved(images, from, to), imagePaths: moved(imagePaths, from, to) });
