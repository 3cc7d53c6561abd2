/*
 * Searches the title first, then the start of the description. `??` moves on only after a search
 * has returned undefined, so a match in the title settles the category.
 */
import { BUILT_IN_CATEGORY_RULES } from "./category-rules";
import type { CategoryWords, MasterPricingConfig } from "./master-pricing";

const DESCRIPTION_LENGTH = 600;

/** Detects the category from a title, or else from the beginning of a description. */
export const detectCategory = (
  { categoryWords }: MasterPricingConfig,
  title?: string | null,
  description?: string | null,
): string =>
  categoryIn(title ?? "", categoryWords) ??
  categoryIn((description ?? "").slice(0, DESCRIPTION_LENGTH), categoryWords) ??
  "default";

function categoryIn(text: string, staffWords: readonly CategoryWords[]): string | undefined {
  if (!text) return undefined;
  const lowerCase = text.toLowerCase();
  // Only the text is lowered here, so the words must already be in lower case and not empty, as an
  // empty one would match every text.
  const row = staffWords.find(({ words }) => words.some((word) => lowerCase.includes(word)));
  if (row) return row.category;
  return BUILT_IN_CATEGORY_RULES.find(([, pattern]) => pattern.test(lowerCase))?.[0];
}
