import { latinDigits } from "./numbers";
import type { Sentence } from "./sentence";

/** "1,200", "1,00,000" or "12 500". A comma in any other position may be a decimal point. */
const IN_GROUPS = /^\d{1,3}(?:[, ]\d{2,3})*[, ]\d{3}(?=\.|$)/;

/** Converts Japanese and Bengali digits and removes the separators between groups. */
const plainDigits = (typed: string): string =>
  latinDigits(typed.normalize("NFKC"))
    .trim()
    .replace(IN_GROUPS, (groups) => groups.replace(/\D/g, ""));

const MINUS = /^\s*[-−]/;

/** As in "0,5" or "1,25". With three digits after it, a comma separates thousands. */
const DECIMAL_COMMA = /^(0?),|,(?=\d{0,2}$)/;

/** Parses a typed number such as "1.5", "1,5", "-3" or "¥1,200"; null for any other text. */
export function parseTypedNumber(typed: string): number | null {
  const digits = latinDigits(
    typed
      .normalize("NFKC")
      .replace(MINUS, "")
      .replace(/[¥円৳%]/g, ""),
  );
  const text = plainDigits(digits.trim().replace(DECIMAL_COMMA, "$1."));
  if (!/^(?:\d+\.?\d*|\.\d+)$/.test(text)) return null;
  return MINUS.test(typed) ? -Number(text) : Number(text);
}

/** Returns null for ambiguous amounts such as "12.500": guessing could cost money. */
function readSum(typed: string, before: RegExp, after: RegExp): number | null {
  const text = typed.normalize("NFKC").trim().replace(before, "").replace(after, "");
  const [, digits] = /^(\d+)(?:\.0{0,2})?$/.exec(plainDigits(text)) ?? [];
  return digits && Number.isSafeInteger(Number(digits)) ? Number(digits) : null;
}

/**
 * Parses a typed price: "¥12,500", "12500.00", "１２５００円" or "১২৫০০"; null when it is ambiguous.
 */
export const parseTypedYen = (typed: string): number | null =>
  readSum(typed, /^¥\s*/, /\s*(?:円|yen)$/i);

/** As `parseTypedYen`, for "৳3,500", "3500 Tk" or "3500/-". */
export const parseTypedTaka = (typed: string): number | null =>
  readSum(typed, /^(?:৳|tk\.?|bdt)\s*/i, /\s*(?:৳|tk\.?|taka|টাকা|bdt|\/[-=])$/i);

/** As `parseTypedTaka`, but accepts negative amounts such as "-500". */
export function parseSignedTaka(typed: string): number | null {
  const sum = parseTypedTaka(typed.replace(MINUS, ""));
  return sum && MINUS.test(typed) ? -sum : sum;
}

export const UNCLEAR_YEN: Sentence = {
  en: "How much is that in whole yen? Write it in digits only, such as 12500.",
  bn: "পুরো ইয়েনে এটি কত? শুধু সংখ্যায় লিখুন, যেমন 12500।",
};

export const UNCLEAR_TAKA: Sentence = {
  en: "How much is that in whole Taka? Write it in digits only, such as 3500.",
  bn: "পুরো টাকায় এটি কত? শুধু সংখ্যায় লিখুন, যেমন 3500।",
};
