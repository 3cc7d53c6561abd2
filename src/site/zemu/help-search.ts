/*
 * Ranks FAQ entries against a typed text. searchHelp splits the text into words, adds the forms
 * from englishFor to each, scores the entries by where these occur and keeps the best; commonHelp
 * picks a fixed list instead, for when there is no search.
 */
import { sumOf } from "../../lib/numbers";
import { comparable, wordsOf } from "../../lib/words";
import { englishFor } from "../help/bengali-words";
import type { FaqEntry } from "../help/faq";

/**
 * Must equal the entries' q letter for letter; the order here is the order shown.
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

/** Returns the best matches; null when the text is too short to search. */
export function searchHelp(entries: readonly FaqEntry[], text: string): FaqEntry[] | null {
  const query = comparable(text.trim());
  if (query.length < 2) return null;
  const words = wordsOf(query).map((word) => [word, ...englishFor(word)]);
  const scoreOf = ({ q, a }: FaqEntry) => {
    const question = q.toLowerCase();
    const whole = `${question} ${a.toLowerCase()}`;
    // Parts of words count too, so pay finds payment.
    const holds = (place: string, forms: string[]) => forms.some((form) => place.includes(form));
    // Each word counts once, by its best place: 3 in the question, 1 in the answer alone. Its
    // forms are alternatives, so a second one that matches adds nothing.
    const points = (forms: string[]) => (holds(question, forms) ? 3 : holds(whole, forms) ? 1 : 0);
    return sumOf(words, points);
  };
  return entries
    .map((entry) => ({ entry, score: scoreOf(entry) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .slice(0, MOST_RESULTS)
    .map(({ entry }) => entry);
}
