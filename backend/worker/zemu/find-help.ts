import type { FaqEntry } from "../../../src/site/help/faq";

/** Words without meaning for the search. */
export const SMALL_WORDS: ReadonlySet<string> = new Set(
  "a about after all am an and any are as at be by can could do does for from get give happen happens has have hello help hey hi how i if in into is it its just know let like list me much my need of on or our please should so some take takes tell than that the their them there these they this to us want was we what when which will with would you your zemora".split(
    " ",
  ),
);

/** Synonyms. */
const SAME: Record<string, string> = {
  agent: "deliver",
  arriv: "deliver",
  bangla: "bangladesh",
  buy: "order",
  carri: "deliver",
  charge: "cost",
  clos: "end",
  day: "long",
  duti: "customs",
  fee: "cost",
  finish: "end",
  parcel: "order",
  pay: "payment",
  price: "cost",
  product: "item",
  purchas: "order",
  send: "ship",
  shipp: "ship",
  tax: "customs",
  time: "long",
  week: "long",
};

const stem = (word: string): string => {
  const short = word.replace(/(ies|ing|ed|es|s|y|e)$/, (end) => (end === "ies" ? "i" : ""));
  const root = short.length >= 3 ? short : word;
  return SAME[root] ?? SAME[word] ?? root;
};

/** The words of a text without its small words. */
export const helpWords = (text: string): Set<string> =>
  new Set(
    (text.toLowerCase().match(/[a-z0-9]+/g) ?? [])
      .filter((word) => !SMALL_WORDS.has(word))
      .map(stem),
  );

/** How much better another question must match to replace the most common one. */
const USUAL = 0.15;

/** The answer whose question shares the most significant words with `text`, or null. */
export function findHelp(
  text: string,
  entries: readonly FaqEntry[],
  usualQuestion?: string,
): FaqEntry | null {
  const asked = [...helpWords(text)];
  const known = entries.map((entry) => ({
    entry,
    question: helpWords(entry.q),
    answer: helpWords(entry.a),
    bonus: entry.q === usualQuestion ? USUAL : 0,
  }));
  /** Rare words count more. */
  const weightOf = (word: string) => {
    const holders = known.filter(({ question, answer }) => question.has(word) || answer.has(word));
    return Math.log(1 + known.length / (holders.length || 1));
  };
  const weights = new Map(asked.map((word) => [word, weightOf(word)]));
  const weigh = (words: string[]) => words.reduce((sum, word) => sum + (weights.get(word) ?? 0), 0);

  const most = weigh(asked);
  let best: { score: number; entry: FaqEntry | null } = { score: 0, entry: null };
  for (const { question, answer, entry, bonus } of known) {
    const shared = asked.filter((word) => question.has(word));
    const mentioned = asked.filter((word) => !question.has(word) && answer.has(word));
    // One word in common, such as "now", makes no question about the same thing.
    if (asked.length > 1 && shared.length + mentioned.length < 2) continue;
    // If two questions match equally, the shorter one wins.
    const score = (weigh(shared) + weigh(mentioned) * 0.4) / most - question.size * 0.01 + bonus;
    if (score > best.score) best = { score, entry };
  }
  return best.score >= 0.55 ? best.entry : null;
}
