import { containsWord } from "./goods-in-bengali";
import { firstThose } from "./sort";
import { correctSpelling, toBengaliLetters, vocabularyOf } from "./spelling";
import { comparable, wordsOf } from "./words";

/** Corrects the words of a search that don't occur in these texts. */
const readBeside = (
  read: typeof correctSpelling,
  texts: readonly string[],
  query: string,
): string =>
  read(
    comparable(query.trim()),
    (word) => texts.some((text) => containsWord(text, word)),
    () => vocabularyOf(texts.join(" ")),
  );

/**
 * Returns the records whose texts contain every word of a search. With `nameOf`, those whose names
 * contain them come first.
 */
export function findByWords<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  query: string,
  nameOf?: (item: Item) => string,
): Item[] {
  const texts = items.map((item) => comparable(textOf(item)));
  const words = wordsOf(readBeside(toBengaliLetters, texts, query));
  if (words.length === 0) return [];
  const hasAll = (text: string) => words.every((word) => containsWord(text, word));
  const found = items.filter((_, at) => hasAll(texts[at] ?? ""));
  return nameOf ? found.sort(firstThose((item) => hasAll(comparable(nameOf(item))))) : found;
}

/** Suggests a corrected search when nothing was found. */
export function suggestSearch<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  query: string,
): string | null {
  const texts = items.map((item) => comparable(textOf(item)));
  const meant = readBeside(correctSpelling, texts, query);
  return meant === comparable(query.trim()) ? null : meant;
}
