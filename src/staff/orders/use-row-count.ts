import { useCallback, useEffect, useState } from "react";

/** Fills several screens. Each key of a search loads these rows again. */
const FIRST_ROWS = 60;

/** For more, staff filter the list or download a spreadsheet. */
export const MOST_ROWS = 300;

/**
 * The number of rows that a list asks the back end for: few at first, and all that it shows once
 * the reader comes to their end. A new `view` starts again with few.
 */
export function useRowCount(view: string) {
  const [readView, setReadView] = useState<string | null>(null);
  return {
    count: readView === view ? MOST_ROWS : FIRST_ROWS,
    onEnd: useCallback(() => setReadView(view), [view]),
  };
}

/** Calls `onEnd` when all rows are drawn. */
export function useEndOfRows(drawn: number, rows: number, onEnd: () => void): void {
  const isAtEnd = rows > 0 && drawn >= rows;
  useEffect(() => {
    if (isAtEnd) onEnd();
  }, [isAtEnd, onEnd]);
}
