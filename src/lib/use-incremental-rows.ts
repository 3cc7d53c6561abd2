import { useEffect, useRef, useState } from "react";

/** More than a screen holds, and few enough to be there at each key that somebody types. */
const FIRST_ROWS = 12;
const MORE_ROWS = 30;

/**
 * Renders a long list step by step: `drawn` is how many rows to show, and grows when the reader comes
 * near `end`, a `ref` for an element behind the last row. Another `view` starts at its first rows.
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
