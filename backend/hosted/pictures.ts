import { maxPixelsOf } from "../access/files";
import { PICTURE_BEGINNING, pixelsOf } from "../platform/picture-size";
import { platformToken } from "../services/platform-token";
import { createStoredFiles } from "./stored-files";

/**
 * Deletes a new file if it is a picture with too many pixels. Browsers store files on the platform
 * themselves, and its rules can't see pixels.
 */
export async function checkPicture({ bucket, name }: { bucket: string; name: string }) {
  const emulator = process.env.STORAGE_EMULATOR_HOST;
  const token = emulator ? "owner" : await platformToken();
  const origin = emulator ?? "https://storage.googleapis.com";
  const files = createStoredFiles({ origin, bucket, token: () => token });
  const pixels = pixelsOf(await files.begin(name, PICTURE_BEGINNING));
  if (pixels === undefined || pixels <= maxPixelsOf(name)) return;
  console.warn(`[files] ${name} had ${pixels} pixels, and was deleted.`);
  await files.remove(name);
}
