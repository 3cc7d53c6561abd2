import { resizeImageToJpeg } from "../lib/photos";
import { KEPT_FOR_A_YEAR, uploadFile } from "../platform/upload-file";

/** As a small JPEG. A photo that this browser can't shrink goes as it is, so that nobody is held up. */
const shrinkPhoto = (file: File, longest = 1280, quality = 0.82): Promise<Blob> =>
  resizeImageToJpeg(file, longest, quality).catch(() => new Blob([file], { type: "image/jpeg" }));

/** Keeps a photo under a path that is used once; answers its address. */
export const uploadStaffPhoto = async (
  path: string,
  photo: File,
  longest?: number,
  quality?: number,
): Promise<string> =>
  uploadFile(path, await shrinkPhoto(photo, longest, quality), undefined, KEPT_FOR_A_YEAR);
