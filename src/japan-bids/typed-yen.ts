import { latinDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";

const WHOLE_SUM = /^(\d+|\d{1,3}(?:[, ]\d{2,3})*[, ]\d{3})(?:\.0{0,2})?$/;

/** Null for what could stand for another sum too, such as "12.500": nobody guesses about money. */
function readSum(typed: string, before: RegExp, after: RegExp): number | null {
  const text = latinDigits(typed.normalize("NFKC")).trim();
  const [, digits] = WHOLE_SUM.exec(text.replace(before, "").replace(after, "")) ?? [];
  const sum = Number(digits?.replace(/\D/g, ""));
  return Number.isSafeInteger(sum) ? sum : null;
}

/** A price as people type it: "¥12,500", "12500.00", "１２５００円" or "১২৫০০"; null if it isn't clear. */
export const parseTypedYen = (typed: string): number | null =>
  readSum(typed, /^¥\s*/, /\s*(?:円|yen)$/i);

/** As `readYen`, for "৳3,500" or "3500 Tk". */
export const parseTypedTaka = (typed: string): number | null =>
  readSum(typed, /^৳\s*/, /\s*(?:৳|tk\.?|taka)$/i);

export const UNCLEAR_YEN: Sentence = {
  en: "How much is that in whole yen? Write it in digits only, such as 12500.",
  bn: "পুরো ইয়েনে এটি কত? শুধু সংখ্যায় লিখুন, যেমন 12500।",
};
