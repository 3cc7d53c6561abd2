import { correctSpelling, toBengaliLetters, vocabularyOf } from "./spelling";
import { comparable, matchesAllWords } from "./words";

/** Corrects the words of a search that don't occur in these texts. */
const readBeside = (
  read: typeof correctSpelling,
  texts: readonly string[],
  query: string,
): string =>
  read(
    comparable(query.trim()),
    (word) => texts.some((text) => text.includes(word)),
    () => vocabularyOf(texts.join(" ")),
  );

/** Returns the records whose texts contain every word of a search. */
export function findByWords<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  query: string,
): Item[] {
  const texts = items.map((item) => comparable(textOf(item)));
  const words = readBeside(toBengaliLetters, texts, query);
  return words ? items.filter((_, at) => matchesAllWords(texts[at] ?? "", words)) : [];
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
