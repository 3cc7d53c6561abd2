import { localStore, readJson, writeJson } from "../lib/browser-storage";
import { asRecord, asText } from "../lib/records";
import { type HeroBanner, normalizeBanner } from "./hero-banner";

/** Where the browser keeps the banners of these placements, and a ready-made page brings them. */
export const bannerCacheKey = (placements: readonly string[]): string =>
  `zemora.heroBanners.${placements.join("|")}`;

/** The banners as they were kept; null when nothing is known of them. */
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

/** What a page that was made ahead of the visit says of its banners. */
function seeded(key: string): unknown {
  // While the site is built, pages are drawn without a document.
  seed ??= asRecord(parse(globalThis.document?.getElementById("zm-seed")?.textContent ?? ""));
  return parse(asText(seed[key]));
}

/** The banners of the last visit, or else those that the page itself brings. */
export const rememberedBanners = (key: string): HeroBanner[] | null =>
  bannersFromCache(localStore.get(key) === null ? seeded(key) : readJson(localStore, key));

export const rememberBanners = (key: string, banners: readonly HeroBanner[]): void => {
  writeJson(localStore, key, banners);
};
