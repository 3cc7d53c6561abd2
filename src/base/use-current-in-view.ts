import { type RefObject, useLayoutEffect, useRef } from "react";
import { showInRow } from "../lib/show-in-row";

const CURRENT = "[aria-current], [aria-pressed=true], [aria-selected=true]";

/**
 * For a row of links or filters that scrolls sideways: the chosen one is in view from the start.
 * The row must be positioned, and `current` says which one that is.
 */
export function useCurrentInView<Row extends HTMLElement = HTMLElement>(
  current: string | undefined,
): RefObject<Row | null> {
  const row = useRef<Row>(null);
  const isPlaced = useRef(false);
  useLayoutEffect(() => {
    const link = row.current?.querySelector<HTMLElement>(CURRENT);
    if (!current || !link || !row.current) return;
    // A new row shows its first link already.
    const isThere = !isPlaced.current && !link.previousElementSibling;
    isPlaced.current = true;
    if (isThere) return;
    // To ask for places means to lay out the page, which is due only when it is drawn.
    const frame = requestAnimationFrame(() => row.current && showInRow(row.current, link));
    return () => cancelAnimationFrame(frame);
  }, [current]);
  return row;
}
