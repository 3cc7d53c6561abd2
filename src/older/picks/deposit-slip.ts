import { Refused } from "../../lib/result";
import { extensionOf, readFile, storeFile } from "../../platform/upload-file";

export const MAX_SLIP_BYTES = 10 * 1024 * 1024;

export const SLIP_FOLDER = "orders/";

/** Image types that can't contain scripts. */
export const SLIP_TYPES = ["image/jpeg", "image/png", "image/webp", "image/gif"];

export const slipFolderOf = (orderId: string): string => `${SLIP_FOLDER}${orderId}/slip.`;

/** Uploads the picture of a deposit slip, replacing an earlier one. Returns its path. */
export async function uploadPaymentSlip(
  orderId: string,
  file: File,
  onProgress: (percent: number) => void,
): Promise<string> {
  const ending = extensionOf(file.name).replace(/[^a-z\d]/gi, "") || "jpg";
  const path = slipFolderOf(orderId) + ending;
  await storeFile(path, file, onProgress);
  return path;
}

/** Returns a temporary address of the picture. Revoke it after use. */
export async function loadSlipObjectUrl(path: string): Promise<string> {
  const picture = await readFile(path);
  // The type was chosen by the uploader, so it must be checked.
  if (!SLIP_TYPES.includes(picture.type)) throw new Refused("This file is not a picture.");
  return URL.createObjectURL(picture);
}
