import { useEffect, useRef, useState } from "react";

/** Fills more than a screen, but renders fast enough for every key press of a search. */
const FIRST_ROWS = 12;
const MORE_ROWS = 30;

/**
 * Renders a long list in steps. `drawn` is the number of rows to show; it grows when the reader
 * scrolls near `end`, a `ref` for an element after the last row. A new `view` starts again with
 * the first rows.
 */
export function useIncrementalRows(view: unknown, most: number) {
  const end = useRef<HTMLDivElement>(null);
  const [last, setLast] = useState({ view, count: FIRST_ROWS });
  const count = last.view === view ? last.count : FIRST_ROWS;
  useEffect(() => {
    if (count >= most || !end.current) return;
    if (!window.IntersectionObserver) return setLast({ view, count: most });
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) {
          setLast({ view, count: count + MORE_ROWS });
        }
      },
      { rootMargin: "200px" },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [view, count, most]);
  return { drawn: count, end };
}
