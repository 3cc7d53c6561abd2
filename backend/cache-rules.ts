/** How long browsers may cache the files of a build. The first matching rule applies. */
export const CACHE_RULES = [
  // These file names change with their content.
  { files: "/assets/…", pattern: /^\/assets\//, rule: "max-age=31536000, immutable" },
  // Pages ask for what has changed since.
  { files: "products on sale", pattern: /^\/catalogue\/list$/, rule: "public, max-age=86400" },
  {
    files: "what a product list shows first",
    pattern: /^\/catalogue\/view/,
    rule: "public, max-age=60, stale-while-revalidate=3600",
  },
  { files: "pictures", pattern: /\.(jpg|png|svg|webp|ico)$/, rule: "max-age=86400" },
] as const;

/** For pages, the push worker and missing files: the next release may change them. */
export const NO_CACHE = "no-cache";

export const cacheRule = (path: string): string =>
  CACHE_RULES.find(({ pattern }) => pattern.test(path))?.rule ?? NO_CACHE;
