/** Spreadsheets take a text that begins so for a formula, unless it is a plain number or a phone. */
const isFormula = (text: string): boolean =>
  /^[=+\-@\t]/.test(text) && !/^[+-]?[\d ().-]+$/.test(text);

/** A cell as it stands in the file. People type some of these texts, so none may run as a formula. */
export function csvCell(value: unknown): string {
  const typed = String(value ?? "");
  const text = isFormula(typed) ? `'${typed}` : typed;
  return /[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}

/** A table with the first row's names as its head; empty without rows. */
export function rowsToCsv(rows: readonly Record<string, unknown>[]): string {
  const [first] = rows;
  if (!first) return "";
  const names = Object.keys(first);
  const lines = rows.map((row) => names.map((name) => csvCell(row[name])));
  return [names.map(csvCell), ...lines].map((cells) => cells.join(",")).join("\n");
}

/** "2026-01-31 14:05" in UTC; empty without a time. */
export const csvTime = (ms: number | null | undefined): string =>
  ms ? new Date(ms).toISOString().slice(0, 16).replace("T", " ") : "";
