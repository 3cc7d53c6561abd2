/*
 * Picks help entries from the list it is given: a fixed choice to start with, or a ranked search
 * for typed text.
 */
import type { FaqEntry } from "../../site/pages/faq";

/**
 * Each must equal an entry's `q` to the letter; one that matches none is left out without an
 * error.
 */
export const COMMON_HELP_QUESTIONS = [
  "How does Zemora Shop work?",
  "Which marketplaces can I order from?",
  "How is the price calculated?",
  "What payment methods are accepted?",
  "How do I track my shop order?",
  "What items are prohibited?",
  "Where is the Dhaka office?",
  "What if the item arrives damaged?",
];

const MOST_RESULTS = 6;

export const commonHelp = (entries: readonly FaqEntry[]): FaqEntry[] =>
  COMMON_HELP_QUESTIONS.flatMap((question) => entries.find(({ q }) => q === question) ?? []);

/** The entries that fit best; null while there is too little to search for. */
export function searchHelp(entries: readonly FaqEntry[], text: string): FaqEntry[] | null {
  const query = text.trim().toLowerCase();
  if (query.length < 2) return null;
  const words = query.split(/\s+/);
  const scoreOf = ({ q, a }: FaqEntry) => {
    const question = q.toLowerCase();
    const whole = `${question} ${a.toLowerCase()}`;
    // A word counts once per entry, and parts of words match: with "track order", finding "track"
    // in the question and "order" only in the answer gives 3 + 1 = 4.
    const points = (word: string) => (question.includes(word) ? 3 : whole.includes(word) ? 1 : 0);
    return words.reduce((score, word) => score + points(word), 0);
  };
  // Sorting is stable, so equal scores keep the order of the list.
  return entries
    .map((entry) => ({ entry, score: scoreOf(entry) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .slice(0, MOST_RESULTS)
    .map(({ entry }) => entry);
}
