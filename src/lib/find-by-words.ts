import { respell, vocabularyOf } from "./spelling";
import { comparable, matchesAllWords } from "./words";

/** The records whose texts hold every word of a search, or what was most likely meant by it. */
export function findByWords<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  query: string,
): Item[] {
  const texts = items.map((item) => comparable(textOf(item)));
  const meant = respell(
    comparable(query.trim()),
    (word) => texts.some((text) => text.includes(word)),
    () => vocabularyOf(texts.join(" ")),
  );
  return meant ? items.filter((_, at) => matchesAllWords(texts[at] ?? "", meant)) : [];
}
