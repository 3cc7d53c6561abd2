import { useLayoutEffect } from "react";

/** Marks the robots tag of a page that sets its own indexing rules. */
export const PAGE_ROBOTS = { "data-page-robots": true } as const;

/**
 * Removes the site-wide robots tags while the page is shown, because they could contradict the
 * page's own.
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
      // In reverse order, because a tag's neighbour may have been removed too.
      for (const { tag, parent, next } of places.reverse()) {
        if (tag.isConnected) continue;
        const home = parent?.isConnected ? parent : document.head;
        home.insertBefore(tag, next?.parentNode === home ? next : null);
      }
    };
  }, []);
}
