/** How long browsers may keep the files of a build; the first that fits holds. */
export const CACHE_RULES = [
  // Their names change with their content.
  { files: "/assets/…", pattern: /^\/assets\//, rule: "max-age=31536000, immutable" },
  { files: "pictures", pattern: /\.(jpg|png|svg|webp|ico)$/, rule: "max-age=86400" },
] as const;

/** Pages, the push worker and what isn't there: they may be another file after the next release. */
export const NEVER_KEPT = "no-cache";

export const cacheRule = (path: string): string =>
  CACHE_RULES.find(({ pattern }) => pattern.test(path))?.rule ?? NEVER_KEPT;
