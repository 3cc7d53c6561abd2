import { useLayoutEffect } from "react";

/** Marks the robots tag of a page that says itself whether it may be indexed. */
export const PAGE_ROBOTS = { "data-page-robots": true } as const;

/**
 * Takes the site-wide robots tags out of the head while the page is shown, so that they don't
 * contradict the page's own.
 */
export function useSuppressAmbientRobotsMeta(): void {
  useLayoutEffect(() => {
    const ambient = [
      ...document.head.querySelectorAll<HTMLMetaElement>(
        'meta[name="robots"]:not([data-page-robots])',
      ),
    ].filter((tag) => tag.content !== "noindex, nofollow");
    const places = ambient.map((tag) => ({
      tag,
      parent: tag.parentNode,
      next: tag.nextSibling,
    }));
    for (const tag of ambient) tag.remove();

    return () => {
      // Backwards, so that a tag finds the neighbour that was taken out with it.
      for (const { tag, parent, next } of places.reverse()) {
        if (tag.isConnected) continue;
        const home = parent?.isConnected ? parent : document.head;
        home.insertBefore(tag, next?.parentNode === home ? next : null);
      }
    };
  }, []);
}
