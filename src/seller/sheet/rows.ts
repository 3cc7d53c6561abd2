import { Refused } from "../../lib/result";

/** The cells of a sheet as texts: row 1 is the first of the list, whatever stands in it. */
export type SheetRows = string[][];

// A sheet can name a cell a million rows further down: all before it would have to be filled up.
const MAX_ROWS = 10_000;
export const MAX_COLUMNS = 256;

/** Programs leave empty rows far below a list; a text there is refused. */
export function placeRow(rows: SheetRows, index: number, cells: string[]): void {
  if (index < MAX_ROWS) {
    while (rows.length < index) rows.push([]);
    rows[index] = cells;
  } else if (cells.some((cell) => cell.trim())) {
    throw new Refused(
      `This sheet goes on below row ${MAX_ROWS.toLocaleString("en-US")}. Split it into smaller files.`,
    );
  }
}
