import { BUILT_IN_CATEGORY_RULES } from "./category-rules";
import type { CategoryWords } from "./master-pricing";

const DESCRIPTION_LENGTH = 600;

let staffWords: CategoryWords[] = [];

export function applyCategoryWords(rows: readonly CategoryWords[]): void {
  staffWords = rows
    .map(({ words, category }) => ({
      words: words.map((word) => word.toLowerCase()).filter((word) => word.length >= 2),
      category,
    }))
    .filter(({ words }) => words.length > 0);
}

/** The category that a title, or else the beginning of a description, speaks of. */
export const detectCategory = (title?: string | null, description?: string | null): string =>
  categoryIn(title ?? "") ??
  categoryIn((description ?? "").slice(0, DESCRIPTION_LENGTH)) ??
  "default";

function categoryIn(text: string): string | undefined {
  if (!text) return undefined;
  const lowerCase = text.toLowerCase();
  const row = staffWords.find(({ words }) => words.some((word) => lowerCase.includes(word)));
  if (row) return row.category;
  return BUILT_IN_CATEGORY_RULES.find(([, pattern]) => pattern.test(lowerCase))?.[0];
}
