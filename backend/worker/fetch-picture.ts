import { SECOND_MS } from "../../src/lib/time";
import { fetchPublic } from "../services/fetch-public";

export type Picture = { type: string; bytes: Buffer };

/** Excludes SVG images, which may contain scripts. */
const PICTURE = /^image\/(?!svg)[\w.+-]+$/;

/** Fetches a picture from another site that doesn't let browsers load it from here. */
export async function fetchPicture(
  address: unknown,
  mayReach?: (address: string) => boolean,
): Promise<Picture> {
  const { type, bytes } = await fetchPublic(address, {
    what: "picture",
    type: PICTURE,
    headers: { Accept: "image/*", "User-Agent": "Zemora" },
    timeoutMs: 10 * SECOND_MS,
    maxBytes: 10 * 1024 * 1024,
    ...(mayReach && { mayReach }),
  });
  return { type, bytes };
}
