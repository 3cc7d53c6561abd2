import {
  AGENT_UNANSWERED,
  toUnansweredQuestion,
  type UnansweredQuestion,
} from "../../../src/chat/inbox/knowledge";
import { cutText } from "../../../src/lib/words";
import { englishFor, plainWords } from "../../../src/site/help/bengali-words";
import type { Store } from "../../store";
import { helpWords } from "../zemu/help-words";

const MOST_EXAMPLES = 10;

/** How similar two questions must be to count as the same one. */
const ALIKE = 0.6;

/** The significant words of a question, in either language. */
const tellingWords = (text: string): Set<string> =>
  helpWords(
    plainWords(text)
      .flatMap((word) => englishFor(word)[0] ?? word)
      .join(" "),
  );

function likeness(one: ReadonlySet<string>, other: ReadonlySet<string>): number {
  const shared = [...one].filter((word) => other.has(word)).length;
  return shared / (new Set([...one, ...other]).size || 1);
}

/** Groups questions that ask the same in different words, and keeps their order. */
export function groupQuestions<Row extends { question: string }>(rows: readonly Row[]): Row[][] {
  const groups: { words: ReadonlySet<string>; rows: Row[] }[] = [];
  for (const row of rows) {
    const words = tellingWords(row.question);
    if (words.size === 0) continue;
    const group = groups.find((one) => likeness(one.words, words) >= ALIKE);
    if (group) group.rows.push(row);
    else groups.push({ words, rows: [row] });
  }
  return groups.map((group) => group.rows);
}

const isSame = ({ question, examples }: UnansweredQuestion, text: string): boolean => {
  const asked = tellingWords(text);
  return [question, ...examples].some(
    (known) => known === text || likeness(asked, tellingWords(known)) >= ALIKE,
  );
};

/** Stores a question that nobody could answer, or counts it with an earlier similar one. */
export function countUnanswered(store: Store, question: string, threadId: string, now: number) {
  const text = cutText(question.trim(), 300);
  const known = store
    .find({ collection: AGENT_UNANSWERED })
    .map(({ id, data }) => toUnansweredQuestion({ id, data: () => data }))
    .find((one) => isSame(one, text));
  // A team member has dismissed this question.
  if (!text || known?.status === "dismissed") return;
  const last = { lastAt: now, lastThreadId: threadId };
  store.write((batch) => {
    if (!known) {
      const fields = { question: text, count: 1, examples: [text], status: "open" };
      return batch.add(AGENT_UNANSWERED, { ...fields, ...last });
    }
    const examples = [...new Set([...known.examples, text])].slice(0, MOST_EXAMPLES);
    return batch.update(`${AGENT_UNANSWERED}/${known.id}`, {
      count: known.count + 1,
      examples,
      ...last,
    });
  });
}
