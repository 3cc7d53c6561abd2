const AMBIENT_TAGS = [
  "title",
  'meta[name="description"]',
  'meta[property^="og:"]',
  'meta[name^="twitter:"]',
  'link[rel="canonical"]',
].join();

/** Marks the page shell's site-wide tags. The first page that sets its own removes them. */
export function markAmbientHeadTags(): void {
  for (const tag of document.head.querySelectorAll<HTMLElement>(AMBIENT_TAGS)) {
    tag.dataset.seoAmbient = "true";
  }
}
