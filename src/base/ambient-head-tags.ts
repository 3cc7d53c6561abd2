const AMBIENT_TAGS = [
  "title",
  'meta[name="description"]',
  'meta[property^="og:"]',
  'meta[name^="twitter:"]',
  'link[rel="canonical"]',
].join();

/** Marks the page shell's site-wide tags, which give way to the first page that brings its own. */
export function markAmbientHeadTags(): void {
  for (const tag of document.head.querySelectorAll<HTMLElement>(AMBIENT_TAGS)) {
    tag.dataset.seoAmbient = "true";
  }
}
