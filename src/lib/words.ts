/**
 * Normalizes a text for comparison: lower case, one form of each Bengali letter, no invisible
 * joiners.
 */
export const comparable = (text: string): string =>
  text
    .normalize("NFKC")
    .replace(/[\u200c\u200d]/g, "")
    .toLowerCase();

export const wordsOf = (text: string): string[] => text.split(/\s+/).filter(Boolean);

/** True when the text contains each word of the query. Both must be `comparable`. */
export const matchesAllWords = (text: string, query: string): boolean =>
  wordsOf(query).every((word) => text.includes(word));

/** "red, green or blue" */
export const eitherOf = (names: readonly string[], or = "or"): string =>
  names.length < 2 ? names.join() : `${names.slice(0, -1).join(", ")} ${or} ${names.at(-1)}`;

/** "red, green and blue" */
export const allOf = (names: readonly string[]): string => eitherOf(names, "and");

/** "1 photo" or "3 photos" */
export const counted = (count: number, unit: string): string =>
  `${count} ${unit}${count === 1 ? "" : "s"}`;

/** Adds the full stop that somebody didn't type. */
export const endSentence = (text: string): string =>
  !text || /[.!?।]$/.test(text) ? text : `${text}.`;

/** Cuts a text without splitting an emoji. */
export const cutText = (text: string, length: number): string =>
  text.length > length ? text.slice(0, length).replace(/[\uD800-\uDBFF]$/, "") : text;

/**
 * Removes halves of emojis. They come from texts that were cut in the middle of one, and
 * `encodeURIComponent` throws for them.
 */
export const wellFormed = (text: string): string => text.replace(/\p{Cs}/gu, "");

/** Encodes a text that somebody has typed, for use in an address. */
export const encodeTyped = (text: string): string => encodeURIComponent(wellFormed(text));

/** Shortens a long text and ends it with "…". */
export function clipText(text: string, length: number): string {
  const letters = [...text];
  return letters.length > length
    ? `${letters
        .slice(0, length - 1)
        .join("")
        .trimEnd()}…`
    : text;
}
