/*
 * Takes a few of the sample reviews, uploads photos for them and returns copies marked as
 * featured. The photos are read from public/images/products by a relative path, so the process
 * must run from the folder that contains "public". Reviews and photos are handled in parallel, and
 * one failure rejects the whole call.
 */
import { readFile } from "node:fs/promises";
import { reviewPhotoFolder } from "../../src/order/order-review";
import type { Files } from "../platform/files";
import type { Plain } from "../platform/values";
import { reviewDocuments } from "./reviews";

/** Reviews that staff have chosen for the home page, with their buyers' photos. */
const CHOSEN: Record<string, string[]> = {
  "sample-order-watch-01": ["watch-blue-near"],
  "sample-order-backpack-01": ["backpack-navy-side", "backpack-navy-near"],
  "sample-order-film-camera-01": ["film-camera-side"],
};

/** Stores the photos and returns the chosen reviews. */
export async function addFeaturedReviews(files: Files): Promise<Record<string, Plain>> {
  const reviews = Object.entries(CHOSEN).map(async ([orderId, names]): Promise<[string, Plain]> => {
    // A review is stored under the id of its order, so the keys of CHOSEN serve for both.
    const path = `v4Reviews/${orderId}`;
    const review = reviewDocuments[path];
    if (!review) throw new Error(`There is no sample review "${orderId}"`);
    const folder = reviewPhotoFolder(String(review.buyerId));
    // Promise.all keeps the order of the names, whichever upload finishes first.
    const photos = names.map(async (name) =>
      files.put(`${folder}${name}.webp`, await readFile(`public/images/products/${name}.webp`), {
        contentType: "image/webp",
      }),
    );
    return [path, { ...review, featured: true, photos: await Promise.all(photos) }];
  });
  return Object.fromEntries(await Promise.all(reviews));
}
