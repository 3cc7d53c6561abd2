import { latinDigits } from "../../../src/lib/numbers";
import { comparable } from "../../../src/lib/words";

// Unicode classes such as \p{L} would take seconds to compile.
const LETTERS = "a-z\\u0980-\\u09ff";
const LETTER = `[${LETTERS}\\d]`;
const BETWEEN_WORDS = `[^${LETTERS}\\d]+`;

/** Usual short forms and misspellings. */
const SPELLINGS: Record<string, string> = {
  u: "you",
  ur: "your",
  "u guys": "you",
  "you guys": "you",
  payed: "paid",
  oder: "order",
  odr: "order",
  tnks: "thanks",
  koydin: "koto din",
  koidin: "koto din",
  koyekdin: "koto din",
  kodin: "koto din",
  kato: "koto",
  kotto: "koto",
  kmne: "kemne",
  "ki vabe": "kivabe",
  "ki bhabe": "kivabe",
  kibabe: "kivabe",
  kivave: "kivabe",
  kibhave: "kivabe",
  কয়দিন: "কত দিন",
  কয়দিনে: "কত দিনে",
};
const MISSPELT = new RegExp(
  `(?<![\\p{L}\\p{M}\\p{N}.])(?:${Object.keys(SPELLINGS).map(comparable).join("|")})(?![\\p{L}\\p{M}\\p{N}.])`,
  "gu",
);
const spelled = new Map(
  Object.entries(SPELLINGS).map(([typed, meant]) => [comparable(typed), comparable(meant)]),
);

/**
 * Normalises a text: one form per letter, no apostrophes ("What's" becomes "whats"), and the full
 * form of usual short forms, such as "you" for "u" and "2 kg" for "2kg".
 */
export const plainText = (text: string): string =>
  comparable(text)
    .replace(/['’‘`]/g, "")
    .replace(/(?<=\d)(?=(?:kg|pcs|taka|tk)(?![a-z]))/g, " ")
    .replace(MISSPELT, (word) => spelled.get(word) ?? word);

const THOUSANDS = /(\d[\d,]*) ?(?:k(?![a-z])|hajar|hazar|thousand|হাজার)/gu;

/** The same with all amounts in Latin digits, such as 3000 for "3k", "3 hajar" and "৩ হাজার". */
export const withDigits = (text: string): string =>
  latinDigits(plainText(text)).replace(THOUSANDS, (_, count: string) =>
    String(Number(count.replaceAll(",", "")) * 1_000),
  );

export const wordsIn = (text: string): string[] =>
  plainText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

function wordPattern(word: string): string {
  const forms = word
    .split("|")
    .map((form) => form.replaceAll("_", BETWEEN_WORDS).replace(/\*$/, `${LETTER}*`));
  return `(?<!${LETTER})(?:${forms.join("|")})(?!${LETTER})`;
}

function phrasePattern(phrase: string): string {
  const [, start, words = "", end] = /^(\^?)(.*?)(\$?)$/.exec(plainText(phrase)) ?? [];
  const parts = words
    .split(" ... ")
    .map((part) => part.split(" ").map(wordPattern).join(BETWEEN_WORDS));
  if (parts.length > 1 && !start && !end) {
    return `^${parts.map((part) => `(?=.*?${part})`).join("")}`;
  }
  const pattern = parts.join(".*?");
  return `${start && `^[^${LETTERS}]*`}${pattern}${end && `[^${LETTERS}]*$`}`;
}

/**
 * Builds one pattern from phrases. In a phrase, "a|b" means either word, "a_b|c" two words or
 * one, "deliver*" a word with any ending, " ... " any words in between, in either order. "^" is the
 * start of the message and "$" its end; with one of them, the order counts.
 */
export const anyPhrase = (phrases: readonly string[]): RegExp =>
  new RegExp(phrases.map(phrasePattern).join("|"), "s");
