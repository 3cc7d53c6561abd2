import { readFile } from "node:fs/promises";
import { dirname, extname, join } from "node:path";
import { fileURLToPath } from "node:url";
import type { Picture } from "./fetch-picture";

const PUBLIC = join(dirname(dirname(dirname(fileURLToPath(import.meta.url)))), "public");

const TYPES: Record<string, string> = {
  ".jpg": "image/jpeg",
  ".png": "image/png",
  ".webp": "image/webp",
};

/** One of the site's own pictures, by its path on the site; null for all else. */
export async function readOwnPicture(path: string): Promise<Picture | null> {
  const type = TYPES[extname(path)];
  // No folder's name holds a dot, so that no path leads out of the pictures.
  if (!type || !/^\/images(\/[\w-]+)+\.\w+$/.test(path)) return null;
  return { type, bytes: await readFile(join(PUBLIC, path)) };
}
