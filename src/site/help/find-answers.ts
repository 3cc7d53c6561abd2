import { comparable } from "../../lib/words";
import { englishFor, plainWords } from "./bengali-words";
import type { FaqEntry } from "./faq";

const textOf = ({ q, a }: FaqEntry): string => `${q}\n${a}`.toLowerCase();

/** Returns the entries that match most words of a Bengali search; none for an English text. */
function findByBengali(entries: readonly FaqEntry[], typed: string): Set<FaqEntry> {
  const words = plainWords(typed).map((word) => ({ word, english: englishFor(word) }));
  if (words.every(({ english }) => english.length === 0)) return new Set();
  // Bengali searches may contain names and English words. Short ones are ignored.
  const wanted = words.flatMap(({ word, english }) => {
    if (english.length > 0) return [english];
    return word.length > 3 ? [[word]] : [];
  });
  const scores = entries.map((entry) => {
    const text = textOf(entry);
    return wanted.filter((forms) => forms.some((form) => text.includes(form))).length;
  });
  const most = Math.max(1, ...scores);
  return new Set(entries.filter((_, at) => scores[at] === most));
}

/**
 * Returns the entries that contain the text, in English or as `shown`, and those that match it as
 * a Bengali search.
 */
export function findAnswers(
  entries: readonly FaqEntry[],
  typed: string,
  shown: (entry: FaqEntry) => Pick<FaqEntry, "q" | "a"> = (entry) => entry,
): readonly FaqEntry[] {
  if (!typed) return entries;
  const isShown = (entry: FaqEntry) => {
    const { q, a } = shown(entry);
    return comparable(`${q}\n${a}`).includes(comparable(typed));
  };
  const wanted = typed.toLowerCase();
  const inBengali = findByBengali(entries, typed);
  return entries.filter(
    (entry) =>
      entry.q.toLowerCase().includes(wanted) ||
      entry.a.toLowerCase().includes(wanted) ||
      isShown(entry) ||
      inBengali.has(entry),
  );
}
