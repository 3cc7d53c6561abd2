import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asRecord, asText } from "../lib/records";
import { type HeroBanner, normalizeBanner } from "./hero-banner";

/**
 * The key of these placements' banners in the browser's storage, and in the data of prebuilt
 * pages.
 */
export const bannerCacheKey = (placements: readonly string[]): string =>
  `zemora.heroBanners.${placements.join("|")}`;

/** Reads cached banners; null when there are none. */
export const bannersFromCache = (kept: unknown): HeroBanner[] | null =>
  Array.isArray(kept)
    ? kept.map((entry) => normalizeBanner(asText(asRecord(entry).id), entry))
    : null;

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return null;
  }
}

let seed: Record<string, unknown> | undefined;

/** Reads the banners that a prebuilt page contains. */
function seeded(key: string): unknown {
  // There is no document during the build.
  seed ??= asRecord(parse(globalThis.document?.getElementById("zm-seed")?.textContent ?? ""));
  return parse(asText(seed[key]));
}

/** Returns the banners of the last visit, or else those of the prebuilt page. */
export const cachedBanners = (key: string): HeroBanner[] | null =>
  bannersFromCache(localStore.get(key) === null ? seeded(key) : readJson(localStore, key));

export const cacheBanners = (key: string, banners: readonly HeroBanner[]): void => {
  writeJson(localStore, key, banners);
};
