import { inOwnLetters, respell, vocabularyOf } from "./spelling";
import { comparable, matchesAllWords } from "./words";

/** How a search is read beside these texts; the words of all of them are counted when one is missing. */
const readBeside = (read: typeof respell, texts: readonly string[], query: string): string =>
  read(
    comparable(query.trim()),
    (word) => texts.some((text) => text.includes(word)),
    () => vocabularyOf(texts.join(" ")),
  );

/** The records whose texts hold every word of a search. */
export function findByWords<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  query: string,
): Item[] {
  const texts = items.map((item) => comparable(textOf(item)));
  const words = readBeside(inOwnLetters, texts, query);
  return words ? items.filter((_, at) => matchesAllWords(texts[at] ?? "", words)) : [];
}

/** What to offer to whoever has found nothing: the search as it was most likely meant. */
export function offeredSearch<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  query: string,
): string | null {
  const texts = items.map((item) => comparable(textOf(item)));
  const meant = readBeside(respell, texts, query);
  return meant === comparable(query.trim()) ? null : meant;
}
