import { type RefObject, useLayoutEffect, useRef } from "react";

const ROOM_BEFORE = 48;

/**
 * For a row of links that scrolls sideways: the link of the current page is in view from the start.
 * The row must be positioned, and `current` says which page that is.
 */
export function useCurrentInView(current: string | undefined): RefObject<HTMLElement | null> {
  const row = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const link = row.current?.querySelector<HTMLElement>("[aria-current]");
    // Asking the browser to scroll to the link could move the page as well.
    if (current && link && row.current) row.current.scrollLeft = link.offsetLeft - ROOM_BEFORE;
  }, [current]);
  return row;
}
