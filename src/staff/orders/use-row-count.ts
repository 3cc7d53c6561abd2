import { useCallback, useEffect, useState } from "react";

/** Fills several screens. Each key of a search loads these rows again. */
const FIRST_ROWS = 40;

/** For more, staff filter the list or download a spreadsheet. */
export const MOST_ROWS = 300;

/**
 * The number of rows that a list asks the back end for: few at first, and all that it shows once
 * the reader comes to their end. A new `view` starts again with few.
 */
export function useRowCount(view: string) {
  const [read, setRead] = useState({ view, isAtEnd: false });
  if (read.view !== view) setRead({ view, isAtEnd: false });
  return {
    count: read.isAtEnd ? MOST_ROWS : FIRST_ROWS,
    onEnd: useCallback(() => setRead((before) => ({ ...before, isAtEnd: true })), []),
  };
}

type Rows = { drawn: number; loaded: number; found: number };

/** Calls `onEnd` when all loaded rows are drawn, but more were found. */
export function useEndOfRows({ drawn, loaded, found }: Rows, onEnd: () => void): void {
  const isAtEnd = drawn >= loaded && loaded < found;
  useEffect(() => {
    if (isAtEnd) onEnd();
  }, [isAtEnd, onEnd]);
}

/**
 * The view that the shown rows answer. While the answer to a new view is on its way, it stays the
 * previous one, so that a list doesn't draw its old rows again.
 */
export function useAnsweredView(view: string, isCurrent: boolean): string {
  const [answered, setAnswered] = useState(view);
  if (isCurrent && answered !== view) setAnswered(view);
  return answered;
}
