import {
  AGENT_KNOWLEDGE,
  ALWAYS_TAG,
  type KnowledgeContent,
  normalizeKnowledgeEntry,
} from "../../../src/chat/inbox/knowledge";
import type { Store } from "../../store";
import { EXAMPLE_QUESTIONS } from "./example-questions";
import { type Found, findTopic } from "./find-topic";
import { helpWords } from "./help-words";
import { isBengali } from "./language";
import { plainText, wordsIn } from "./phrases";
import { remember } from "./recognise";
import type { Question } from "./topic";

type Entry = ReturnType<typeof normalizeKnowledgeEntry>;

/** The knowledge entries that are live now. */
export const liveKnowledge = ({ find }: Pick<Store, "find">): Entry[] =>
  find({
    collection: AGENT_KNOWLEDGE,
    where: [{ field: "status", op: "==", value: "active" }],
  }).map(({ id, data }) => normalizeKnowledgeEntry({ id, data: () => data }));

/** Whether a text contains the words of a tag in order. The last word may have any ending. */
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

/** The share of the title's words that the question contains. */
function sharedWith(title: string, asked: ReadonlySet<string>): number {
  const telling = [...helpWords(title)];
  const shared = telling.filter((word) => asked.has(word)).length;
  return shared >= 2 || shared === telling.length ? shared / (telling.length || 1) : 0;
}

/** A title answers the question if it matches at least this share of it. */
const CLOSE = 0.6;

/** Weight of a word that many customers use, such as "delivery". */
const COMMON = 0.4;
const MANY = 15;

let examples: string | undefined;

const isCommon = remember((tag: string): boolean => {
  examples ??= plainText(Object.values(EXAMPLE_QUESTIONS).join("\n"));
  return examples.split(plainText(tag)).length > MANY;
});

/** What an entry is about, by its title and tags. */
const subjectOf = remember((words: string) => findTopic({ text: words, earlier: "" }));

/**
 * The entry that answers a question, or null. `about` is what the question is about, and `isOpen`
 * means that the assistant has no answer of its own to that.
 */
export function findKnowledge(
  { text, store, knowledge = liveKnowledge(store) }: Question,
  about: Found,
  isOpen: boolean,
): KnowledgeContent | null {
  const words = wordsIn(text);
  const asked = helpWords(text);
  let best: { score: number; entry: KnowledgeContent | null } = { score: 0, entry: null };
  for (const entry of knowledge) {
    const own = subjectOf([entry.title, ...entry.tags].join(" "));
    const named = sharedWith(entry.title, asked);
    const isNamed = named >= CLOSE;
    // "A present for my sister abroad" is no question about gift wrapping.
    if (!isNamed && about.topic && own.subject && own.subject !== about.subject) continue;
    const tags = entry.tags.filter((tag) => tag !== ALWAYS_TAG && hasTag(words, tag));
    const told = tags.reduce((sum, tag) => sum + (isCommon(tag) ? COMMON : 1), 0);
    const isSame = isOpen && about.topic !== null && own.topic === about.topic;
    const score = told + (isNamed ? 1 + named : 0) + (isSame ? 1 : 0);
    if (score >= 1 && score > best.score) best = { score, entry };
  }
  return best.entry;
}

const IN_ENGLISH = "আমাদের টিম এটি ইংরেজিতে লিখে রেখেছে:";

/** The lines of an entry in this language, or all lines if it has none. */
export function knowledgeText({ body }: KnowledgeContent, bengali: boolean): string {
  const lines = body.split(/\n+/).filter((line) => line.trim());
  const own = lines.filter((line) => isBengali(line) === bengali);
  if (own.length > 0) return own.join("\n");
  return bengali ? `${IN_ENGLISH}\n${body}` : body;
}
