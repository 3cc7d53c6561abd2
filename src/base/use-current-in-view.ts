import { type RefObject, useLayoutEffect, useRef } from "react";

const ROOM_BEFORE = 48;

/**
 * For a row of links or filters that scrolls sideways: the chosen one is in view from the start.
 * The row must be positioned, and `current` says which one that is.
 */
export function useCurrentInView<Row extends HTMLElement = HTMLElement>(
  current: string | undefined,
): RefObject<Row | null> {
  const row = useRef<Row>(null);
  useLayoutEffect(() => {
    const link = row.current?.querySelector<HTMLElement>("[aria-current], [aria-pressed=true]");
    // Asking the browser to scroll to the link could move the page as well.
    if (current && link && row.current) row.current.scrollLeft = link.offsetLeft - ROOM_BEFORE;
  }, [current]);
  return row;
}
