import { DHAKA_OFFSET_MS } from "./time";

/**
 * Spreadsheets run a text that begins like this as a formula, Japanese ones with full-width signs
 * too. Plain numbers and phone numbers are safe.
 */
const isFormula = (value: unknown): boolean =>
  typeof value === "string" &&
  /^[=+\-@＝＋－＠\t\r\n]/.test(value) &&
  !/^[+-]?[\d ().-]+$/.test(value);

/** Escapes a cell. Customers type some of these texts, so none may run as a formula. */
export function csvCell(value: unknown): string {
  const text = `${isFormula(value) ? "'" : ""}${value ?? ""}`;
  return /[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}

export const toCsv = (lines: readonly (readonly unknown[])[], lineEnd = "\n"): string =>
  lines.map((cells) => cells.map(csvCell).join(",")).join(lineEnd);

/** Builds a table whose header is the first row's keys; empty without rows. */
export function rowsToCsv(rows: readonly Record<string, unknown>[]): string {
  const names = Object.keys(rows[0] ?? {});
  return toCsv(
    rows.length > 0 ? [names, ...rows.map((row) => names.map((name) => row[name]))] : [],
  );
}

/** "2026-01-31 14:05" in Bangladesh; empty without a time. */
export const csvTime = (ms: number | null | undefined): string =>
  ms ? new Date(ms + DHAKA_OFFSET_MS).toISOString().slice(0, 16).replace("T", " ") : "";
