import { latinDigits } from "../lib/numbers";
import type { Sentence } from "../lib/sentence";

/**
 * A price as people type it: "¥12,500", "12500.00", "１２５００円" or "১২৫০০". Null for what could
 * stand for another price too, such as "12.500": a highest price is binding, so nobody guesses.
 */
export function readYen(typed: string): number | null {
  const text = latinDigits(typed.normalize("NFKC")).trim();
  const [, digits] =
    /^¥?\s*(\d+|\d{1,3}(?:[, ]\d{2,3})*[, ]\d{3})(?:\.0{0,2})?\s*(?:円|yen)?$/i.exec(text) ?? [];
  const yen = Number(digits?.replace(/\D/g, ""));
  return Number.isSafeInteger(yen) ? yen : null;
}

export const UNCLEAR_YEN: Sentence = {
  en: "How much is that in whole yen? Write it in digits only, such as 12500.",
  bn: "পুরো ইয়েনে এটি কত? শুধু সংখ্যায় লিখুন, যেমন 12500।",
};
