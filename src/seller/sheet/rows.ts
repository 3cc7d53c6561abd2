import { Refused } from "../../lib/result";

/** The cells of a sheet as texts. Row 1 is always the first entry, even if it is empty. */
export type SheetRows = string[][];

// A cell can be in row one million, and all rows before it would have to be created.
const MAX_ROWS = 10_000;
export const MAX_COLUMNS = 256;

/** Ignores empty rows beyond the limit, which some programs add, but rejects texts there. */
export function placeRow(rows: SheetRows, index: number, cells: string[]): void {
  if (index < MAX_ROWS) {
    while (rows.length < index) rows.push([]);
    rows[index] = cells;
  } else if (cells.some((cell) => cell.trim())) {
    throw new Refused({
      en: `This sheet goes on below row ${MAX_ROWS.toLocaleString("en-US")}. Split it into smaller files.`,
      bn: `শিটে ${MAX_ROWS.toLocaleString("en-US")}টির বেশি সারি আছে। ভাগ করে ছোট ছোট ফাইলে দিন।`,
    });
  }
}
