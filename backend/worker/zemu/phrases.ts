import { comparable } from "../../../src/lib/words";

const LETTER = "[\\p{L}\\p{M}\\p{N}]";
const BETWEEN_WORDS = "[^\\p{L}\\p{M}\\p{N}]+";

/**
 * Normalises a text: one form per letter, no apostrophes ("What's" becomes "whats"), and "you" for
 * "u".
 */
export const plainText = (text: string): string =>
  comparable(text)
    .replace(/['’‘`]/g, "")
    .replace(/(?<![\p{L}\p{M}\p{N}.])u(?![\p{L}\p{M}\p{N}.])/gu, "you");

function wordPattern(word: string): string {
  const forms = word
    .split("|")
    .map((form) => form.replaceAll("_", BETWEEN_WORDS).replace(/\*$/, `${LETTER}*`));
  return `(?<!${LETTER})(?:${forms.join("|")})(?!${LETTER})`;
}

function phrasePattern(phrase: string): string {
  const [, start, words = "", end] = /^(\^?)(.*?)(\$?)$/.exec(plainText(phrase)) ?? [];
  const pattern = words
    .split(" ... ")
    .map((part) => part.split(" ").map(wordPattern).join(BETWEEN_WORDS))
    .join(".*?");
  return `${start && "^\\P{L}*"}${pattern}${end && "\\P{L}*$"}`;
}

/**
 * Builds one pattern from phrases. In a phrase, "a|b" means either word, "a_b|c" two words or
 * one, "deliver*" a word with any ending, " ... " any words in between, "^" the start of the
 * message and "$" its end.
 */
export const anyPhrase = (phrases: readonly string[]): RegExp =>
  new RegExp(phrases.map(phrasePattern).join("|"), "su");
