import {
  AGENT_KNOWLEDGE,
  ALWAYS_TAG,
  type KnowledgeContent,
  normalizeKnowledgeEntry,
} from "../../../src/chat/inbox/knowledge";
import type { Store } from "../../store";
import { helpWords } from "./find-help";
import { isBengali } from "./language";
import { plainText } from "./phrases";
import type { Question } from "./topic";

type Entry = ReturnType<typeof normalizeKnowledgeEntry>;

/** What the assistant may tell at this moment. */
export const liveKnowledge = ({ find }: Pick<Store, "find">): Entry[] =>
  find({
    collection: AGENT_KNOWLEDGE,
    where: [{ field: "status", op: "==", value: "active" }],
  }).map(({ id, data }) => normalizeKnowledgeEntry({ id, data: () => data }));

const wordsIn = (text: string): string[] => plainText(text).match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** Whether a text has the words of a tag one after the other; the last may have any ending. */
function hasTag(words: readonly string[], tag: string): boolean {
  const wanted = wordsIn(tag);
  const last = wanted.length - 1;
  const isWord = (word: string | undefined, at: number) =>
    word === wanted[at] ||
    (at === last && (wanted[at]?.length ?? 0) >= 4 && word?.startsWith(wanted[at] ?? "") === true);
  return (
    last >= 0 && words.some((_, from) => wanted.every((_word, at) => isWord(words[from + at], at)))
  );
}

/** How much of what a title names is asked for. */
function sharedWith(title: string, asked: ReadonlySet<string>): number {
  const telling = [...helpWords(title)];
  const shared = telling.filter((word) => asked.has(word)).length;
  return shared >= 2 || shared === telling.length ? shared / (telling.length || 1) : 0;
}

/** A title that names most of a question answers it. */
const CLOSE = 0.6;

/** Beside other words, one that every customer uses says little. */
const COMMON = 0.4;

/**
 * The entry that answers a question; null when none does. `isCommon` tells which words everybody uses,
 * such as "delivery".
 */
export function findKnowledge(
  { text, store, knowledge = liveKnowledge(store) }: Question,
  isCommon: (tag: string) => boolean,
): KnowledgeContent | null {
  const words = wordsIn(text);
  const asked = helpWords(text);
  let best: { score: number; entry: KnowledgeContent | null } = { score: 0, entry: null };
  for (const entry of knowledge) {
    const tags = entry.tags.filter((tag) => tag !== ALWAYS_TAG && hasTag(words, tag));
    const told = tags.reduce((sum, tag) => sum + (isCommon(tag) ? COMMON : 1), 0);
    const named = sharedWith(entry.title, asked);
    const score = told + (named >= CLOSE ? 1 + named : 0);
    if (score >= 1 && score > best.score) best = { score, entry };
  }
  return best.entry;
}

const IN_ENGLISH = "আমাদের টিম এটি ইংরেজিতে লিখে রেখেছে:";

/** What an entry says to somebody who reads this language: the lines in it, if there are any. */
export function knowledgeText({ body }: KnowledgeContent, bengali: boolean): string {
  const lines = body.split(/\n+/).filter((line) => line.trim());
  const own = lines.filter((line) => isBengali(line) === bengali);
  if (own.length > 0) return own.join("\n");
  return bengali ? `${IN_ENGLISH}\n${body}` : body;
}
