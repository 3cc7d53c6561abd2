import { type RefObject, useEffect, useRef } from "react";
import { focusPlace } from "./focus";

/**
 * For a place that tells what came of something: it has the focus with each new outcome, and is in view,
 * wherever the button was.
 */
export function useOutcomeInView(outcome: unknown): RefObject<HTMLDivElement | null> {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (!outcome || !place.current) return;
    // Below what sticks to the window's upper edge.
    const edge = Number.parseFloat(getComputedStyle(place.current).scrollMarginTop);
    if (place.current.getBoundingClientRect().top < edge) place.current.scrollIntoView();
    focusPlace(place.current);
  }, [outcome]);
  return place;
}
