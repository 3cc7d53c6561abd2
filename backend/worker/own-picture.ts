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

/** Reads one of the site's own pictures by its path on the site, or returns null. */
export async function readOwnPicture(path: string): Promise<Picture | null> {
  const type = TYPES[extname(path)];
  // Folder names contain no dots, so a path can't leave the pictures' folder.
  if (!type || !/^\/images(\/[\w-]+)+\.\w+$/.test(path)) return null;
  return { type, bytes: await readFile(join(PUBLIC, path)) };
}
