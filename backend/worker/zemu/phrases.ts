import { comparable } from "../../../src/lib/words";

const LETTER = "[\\p{L}\\p{M}\\p{N}]";
const BETWEEN_WORDS = "[^\\p{L}\\p{M}\\p{N}]+";

/** One form for each letter, however it was typed, and no apostrophes: "What's" reads "whats". */
export const plainText = (text: string): string => comparable(text).replace(/['’‘`]/g, "");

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
 * One pattern for phrases as people write them. In a phrase "a|b" is either word, "a_b|c" two words
 * or one, "deliver*" a word with any ending, " ... " whatever stands between, "^" the start of the
 * message and "$" its end.
 */
export const anyPhrase = (phrases: readonly string[]): RegExp =>
  new RegExp(phrases.map(phrasePattern).join("|"), "su");
