import { Refused } from "../../lib/result";
import { extensionOf, keepFile, readFile } from "../../platform/upload-file";

export const MAX_SLIP_BYTES = 10 * 1024 * 1024;

export const SLIP_FOLDER = "orders/";

/** Pictures in which nothing can run. */
export const SLIP_TYPES = ["image/jpeg", "image/png", "image/webp", "image/gif"];

export const slipFolderOf = (orderId: string): string => `${SLIP_FOLDER}${orderId}/slip.`;

/** Keeps the picture of a deposit slip in place of an earlier one; answers its path. */
export async function uploadPaymentSlip(
  orderId: string,
  file: File,
  onProgress: (percent: number) => void,
): Promise<string> {
  const ending = extensionOf(file.name).replace(/[^a-z\d]/gi, "") || "jpg";
  const path = slipFolderOf(orderId) + ending;
  await keepFile(path, file, onProgress);
  return path;
}

/** A local address of the picture, good until it is released. */
export async function loadSlipObjectUrl(path: string): Promise<string> {
  const picture = await readFile(path);
  // Whoever has uploaded it has chosen its type, too.
  if (!SLIP_TYPES.includes(picture.type)) throw new Refused("This file is not a picture.");
  return URL.createObjectURL(picture);
}
