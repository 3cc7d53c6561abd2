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
    if (place.current.getBoundingClientRect().top < 0) place.current.scrollIntoView();
    focusPlace(place.current);
  }, [outcome]);
  return place;
}
