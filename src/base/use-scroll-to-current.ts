import { type RefObject, useLayoutEffect, useRef } from "react";
import { scrollRowTo } from "../lib/scroll-row-to";

const CURRENT = "[aria-current], [aria-pressed=true], [aria-selected=true]";

/**
 * Scrolls a row of links or filters sideways to the selected one when it first renders. The row
 * must be positioned; `current` identifies the selected link.
 */
export function useScrollToCurrent<Row extends HTMLElement = HTMLElement>(
  current: string | undefined,
): RefObject<Row | null> {
  const row = useRef<Row>(null);
  const isPlaced = useRef(false);
  useLayoutEffect(() => {
    const link = row.current?.querySelector<HTMLElement>(CURRENT);
    if (!current || !link || !row.current) return;
    // The first link is already visible in a new row.
    const isThere = !isPlaced.current && !link.previousElementSibling;
    isPlaced.current = true;
    if (isThere) return;
    // Measuring positions forces a layout, so wait until the browser does one anyway.
    const frame = requestAnimationFrame(() => row.current && scrollRowTo(row.current, link));
    return () => cancelAnimationFrame(frame);
  }, [current]);
  return row;
}
