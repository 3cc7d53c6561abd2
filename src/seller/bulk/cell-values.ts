import { latinDigits, parseDecimal, parseWholeNumber } from "../../lib/numbers";

const MAX_HEADER = 500;

/** Simplifies a column name: "Price (BDT) *" becomes "price". */
export const normalizeHeader = (header: string): string =>
  header
    .slice(0, MAX_HEADER)
    .trim()
    .toLowerCase()
    .replaceAll("*", "")
    .replace(/\([^)]*\)/g, "")
    .trim()
    .replace(/[\s\-/.]+/g, "_")
    .replace(/[^a-z0-9_]/g, "")
    .replace(/^_+|_+$/g, "");

/** Reads whole Taka or pieces, such as "৳ 1,200.00"; null for any other text. */
export const parseWholeTaka = (text: string): number | null =>
  parseWholeNumber(
    latinDigits(text)
      .replace(/[৳,\s]/g, "")
      .replace(/^tk/i, "")
      .replace(/\.0+$/, ""),
  );

/** Keeps a size or weight as typed; null when it isn't a number. */
export const parseDecimalText = (text: string): string | null =>
  text === "" || parseDecimal(text) !== null ? latinDigits(text) : null;

const ANSWERS = {
  "": [""],
  Yes: ["yes", "y", "true", "1"],
  No: ["no", "n", "false", "0"],
  Unsure: ["unsure", "not sure", "?", "unknown"],
};

export function parseYesNoUnsure(text: string): string | null {
  const word = text.toLowerCase();
  return Object.entries(ANSWERS).find(([, words]) => words.includes(word))?.[0] ?? null;
}
