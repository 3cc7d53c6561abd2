import { type RefObject, useEffect, useLayoutEffect, useRef } from "react";
import { focusElement, giveFocusBack } from "./focus";

/**
 * A `ref` for a message about an outcome: each new outcome scrolls it into view and focuses it.
 */
export function useOutcomeInView(outcome: unknown): RefObject<HTMLDivElement | null> {
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (!outcome || !place.current) return;
    // Leaves room for sticky elements at the top of the window.
    const edge = Number.parseFloat(getComputedStyle(place.current).scrollMarginTop);
    if (place.current.getBoundingClientRect().top < edge) place.current.scrollIntoView();
    focusElement(place.current);
  }, [outcome]);
  useLayoutEffect(() => {
    const box = place.current;
    return () => void (box && giveFocusBack(box));
  }, []);
  return place;
}
