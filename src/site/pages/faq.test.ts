/*
 * Guards the shape of the FAQ list and its link to the assistant's suggested questions.
 */
import { expect, test } from "vitest";
import { COMMON_HELP_QUESTIONS } from "../../chrome/zemu/help-search";
import { ALL_FAQS, FAQ_CATEGORIES } from "./faq";

test("there are ten questions in each category, each asked once", () => {
  // Compares order as well as number: ten entries of the first category, then ten of the second,
  // and so on.
  expect(ALL_FAQS.map(({ category }) => category)).toEqual(
    FAQ_CATEGORIES.flatMap((category) => Array(10).fill(category)),
  );
  expect(FAQ_CATEGORIES).toHaveLength(10);
  expect(new Set(ALL_FAQS.map(({ q }) => q)).size).toBe(100);
});

test("the assistant's common questions have their answers here", () => {
  const questions = ALL_FAQS.map(({ q }) => q);
  const missing = COMMON_HELP_QUESTIONS.filter((question) => !questions.includes(question));
  // The one accepted exception. The test also fails once this question gets an entry, so the list
  // stays exact.
  expect(missing).toEqual(["How does Zemora Shop work?"]);
});
