import { type RefObject, useLayoutEffect, useRef } from "react";
import { showInRow } from "../lib/show-in-row";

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
    if (current && link && row.current) showInRow(row.current, link);
  }, [current]);
  return row;
}
