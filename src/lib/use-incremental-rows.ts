import { useEffect, useRef, useState } from "react";

/** Few enough to render at every key press of a search. */
const FIRST_ROWS = 12;
/** A new view starts with at most this many, if the previous one needed them to fill the screen. */
const MOST_FIRST_ROWS = 24;
const MOST_MORE_ROWS = 30;

/**
 * Renders a long list in steps. `drawn` is the number of rows to show; it grows when the reader
 * scrolls near `end`, a `ref` for an element after the last row. A new `view` starts again at the
 * top.
 */
export function useIncrementalRows(view: unknown, most: number) {
  const end = useRef<HTMLDivElement>(null);
  const [last, setLast] = useState({ view, count: FIRST_ROWS });
  const count = last.view === view ? last.count : Math.min(last.count, MOST_FIRST_ROWS);
  useEffect(() => {
    if (count >= most || !end.current) return;
    if (!window.IntersectionObserver) return setLast({ view, count: most });
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) {
          setLast({ view, count: count + Math.min(count, MOST_MORE_ROWS) });
        }
      },
      // Until people scroll, rows below the screen would only slow down a search.
      { rootMargin: count > FIRST_ROWS ? "200px" : "0px" },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [view, count, most]);
  return { drawn: count, end };
}
