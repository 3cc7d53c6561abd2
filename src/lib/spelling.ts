import { bengaliWordFor, soundOfLetter } from "./bengali-sounds";
import { BRAND_NAMES } from "./brand-names";

/** Maps each word to the number of times it occurs. */
export type Vocabulary = ReadonlyMap<string, number>;

/** White space and punctuation. */
const BETWEEN_WORDS = /[\s!-/:-@[-`{-~।–—]+/;
const WORD = /[^\s!-/:-@[-`{-~।–—]+/g;

/** Counts the words of a `comparable` text. */
export function vocabularyOf(text: string): Vocabulary {
  const counts = new Map<string, number>();
  for (const word of text.split(BETWEEN_WORDS)) counts.set(word, (counts.get(word) ?? 0) + 1);
  return counts;
}

const LONGEST_WORD = 40;

/** Returns how many letters may be wrong, missing, extra or swapped. */
const toleranceFor = (typed: string): number =>
  typed.length > LONGEST_WORD ? 0 : Math.min(3, Math.floor(typed.length / 3));

/**
 * Rows of the table below. They are reused because each key press compares thousands of words.
 */
const lines = [0, 1, 2].map(() => new Uint8Array(LONGEST_WORD + 8));

/**
 * The start of `word` that is most like what was typed, and how many letters differ; null when those
 * are more than `limit`. The table's cell (row, at) compares the first `row` letters typed with the
 * first `at` letters of the word; cells further than `limit` from the diagonal can't matter.
 */
function closestStart(typed: string, word: string, limit: number) {
  const length = Math.min(word.length, typed.length + limit);
  let [before, last, current] = lines as [Uint8Array, Uint8Array, Uint8Array];
  for (let at = 0; at <= length; at++) last[at] = at;

  for (let row = 1; row <= typed.length; row++) {
    current.fill(limit + 1);
    current[0] = row;
    let least = row;
    for (let at = Math.max(1, row - limit); at <= Math.min(length, row + limit); at++) {
      const isSame = typed[row - 1] === word[at - 1];
      const isSwapped = typed[row - 1] === word[at - 2] && typed[row - 2] === word[at - 1];
      const changed = (last[at - 1] as number) + (isSame ? 0 : 1);
      const missing = (current[at - 1] as number) + 1;
      const tooMany = (last[at] as number) + 1;
      const swapped = isSwapped ? (before[at - 2] as number) + 1 : changed;
      const differences = Math.min(changed, missing, tooMany, swapped);
      current[at] = differences;
      least = Math.min(least, differences);
    }
    if (least > limit) return null;
    [before, last, current] = [last, current, before];
  }

  const row = last.subarray(0, length + 1);
  const differences = Math.min(...row);
  return { start: word.slice(0, row.lastIndexOf(differences)), differences };
}

/** Returns the most similar word, or beginning of a word; null when none is similar enough. */
function closestWord(typed: string, vocabulary: Vocabulary): string | null {
  let least = toleranceFor(typed);
  if (least === 0) return null;
  let starts = new Set<string>();
  const firstSound = soundOfLetter(typed[0]);
  for (const word of vocabulary.keys()) {
    // Bengali words are short, so the first sound must match: a search for a sari (শাড়ি) isn't
    // one for a car (গাড়ি).
    if (soundOfLetter(word[0]) !== firstSound) continue;
    const found = closestStart(typed, word, least);
    if (!found) continue;
    if (found.differences < least) starts = new Set();
    least = found.differences;
    starts.add(found.start);
  }

  const commonness = (start: string) => {
    let count = 0;
    for (const [word, times] of vocabulary) if (word.startsWith(start)) count += times;
    return count;
  };
  // Prefers whole words; without one, the last word may be unfinished.
  const whole = [...starts].filter((start) => vocabulary.has(start));
  const [best] = (whole.length > 0 ? whole : [...starts])
    .map((start) => ({ start, count: commonness(start) }))
    .sort((a, b) => b.count - a.count);
  return best?.start ?? null;
}

type FindWord = (typed: string, vocabulary: Vocabulary) => string | null;

/** Replaces each word that `isKnown` rejects. Brands and words without a similar one stay. */
const replacing =
  (find: FindWord) =>
  (query: string, isKnown: (word: string) => boolean, vocabulary: () => Vocabulary): string =>
    query.replace(/\S+/g, (typed) => {
      if (isKnown(typed) || BRAND_NAMES.has(typed)) return typed;
      return typed.replace(WORD, (word) =>
        BRAND_NAMES.has(word) || (word !== typed && isKnown(word))
          ? word
          : (find(word, vocabulary()) ?? word),
      );
    });

/** Rewrites Bengali words typed on an English keyboard in Bengali letters. */
export const toBengaliLetters = replacing(bengaliWordFor);

/**
 * Corrects the spelling of a search. Only suggest the result, never search for it unasked: a
 * brand without products must not show those of a similar word.
 */
export const correctSpelling = replacing(
  (typed, vocabulary) => bengaliWordFor(typed, vocabulary) ?? closestWord(typed, vocabulary),
);
