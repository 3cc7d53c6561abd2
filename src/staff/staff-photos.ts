import { resizeImageToJpeg } from "../lib/photos";
import { CACHE_FOR_A_YEAR, uploadFile } from "../platform/upload-file";

/**
 * Returns a small JPEG, or the original if this browser can't shrink it: a photo must never block
 * a check-in.
 */
const shrinkPhoto = (file: File, longest = 1280, quality = 0.82): Promise<Blob> =>
  resizeImageToJpeg(file, longest, quality).catch(() => new Blob([file], { type: "image/jpeg" }));

/** Uploads to a new path and returns the address. */
export const uploadStaffPhoto = async (
  path: string,
  photo: File,
  longest?: number,
  quality?: number,
): Promise<string> =>
  uploadFile(path, await shrinkPhoto(photo, longest, quality), undefined, CACHE_FOR_A_YEAR);
