/*
 * Parses separated text into rows of cells. parseCsv jumps from one special character to the next
 * and copies the plain text between them in one piece. endField and endRow share its current
 * field, cells and row count, while readQuoted takes over after an opening quote and returns where
 * to continue.
 */
import { MAX_COLUMNS, placeRow, type SheetRows } from "./rows";

const DELIMITERS = [",", "\t", ";"];

/** Guesses the separator: the character that is most frequent in the first line. */
function sniffDelimiter(text: string): string {
  const [line = ""] = text.split("\n", 1);
  // Each count is one too high, which doesn't affect the comparison. On a tie the first delimiter
  // wins, so a line without any gets the comma.
  const counts = DELIMITERS.map((delimiter) => line.split(delimiter).length);
  return DELIMITERS[counts.indexOf(Math.max(...counts))] ?? ",";
}

/** Reads a quoted text, in which two quotes stand for one; returns its end too. */
function readQuoted(text: string, start: number): { content: string; end: number } {
  let content = "";
  for (let at = start; ; ) {
    const quote = text.indexOf('"', at);
    // A quote that is never closed takes the rest of the text.
    if (quote < 0) return { content: content + text.slice(at), end: text.length };
    content += text.slice(at, quote);
    if (text[quote + 1] !== '"') return { content, end: quote + 1 };
    content += '"';
    at = quote + 2;
  }
}

export function parseCsv(text: string, delimiter = sniffDelimiter(text)): SheetRows {
  const rows: SheetRows = [];
  const special = new RegExp(`["\\r\\n${delimiter}]`, "g");
  let count = 0;
  let cells: string[] = [];
  let field = "";
  const endField = () => {
    // Cells beyond the limit are dropped without an error.
    if (cells.length < MAX_COLUMNS) cells.push(field);
    field = "";
  };
  const endRow = () => {
    endField();
    placeRow(rows, count++, cells);
    cells = [];
  };

  for (let at = 0; at < text.length; ) {
    // With the "g" flag, exec starts at lastIndex, so each search continues where the last one
    // ended.
    special.lastIndex = at;
    const next = special.exec(text)?.index ?? text.length;
    field += text.slice(at, next);
    const sign = text[next];
    at = next + 1;
    // A quote opens a quoted text only at the start of a field, so 5" TV keeps its sign.
    if (sign === '"' && field) {
      field += sign;
    } else if (sign === '"') {
      const { content, end } = readQuoted(text, at);
      field = content;
      at = end;
    } else if (sign === delimiter) {
      endField();
    } else if (sign) {
      // "\r\n" is one line break, and "\r" alone is one too.
      if (sign === "\r" && text[at] === "\n") at++;
      endRow();
    }
  }
  // The last row may lack a line break. After a final line break nothing is left, so no empty row
  // is added.
  if (field || cells.length > 0) endRow();
  return rows;
}
