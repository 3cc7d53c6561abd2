/*
 * Checks the help texts as data, without rendering them: how many there are, their order, their
 * form, and that no two collide. Changing the number of questions or the wording of some of them
 * therefore means changing the numbers or texts here. Several tests compare a list of offenders
 * with an expected list, so that a failure prints the questions concerned.
 */
import { expect, test } from "vitest";
import { COMMON_HELP_QUESTIONS } from "../zemu/help-search";
import { ALL_FAQS, FAQ_CATEGORIES } from "./faq";
import { ALL_ANSWERS, HELP_CENTER_FAQS, HELP_TOPICS } from "./help-center";
import { answerId } from "./QuestionBrowser";

test("the FAQ has ten questions in each category, in the order of the categories", () => {
  expect(FAQ_CATEGORIES).toHaveLength(10);
  // Compares the whole sequence of categories, ten of the first, then ten of the second and so on.
  // A question in the wrong place fails as much as a missing one.
  expect(ALL_FAQS.map(({ category }) => category)).toEqual(
    FAQ_CATEGORIES.flatMap((category) => Array(10).fill(category)),
  );
});

test("the help centre adds sixty more, each topic's in their own number", () => {
  const countOf = (topic: string) =>
    HELP_CENTER_FAQS.filter(({ category }) => category === topic).length;
  // The numbers follow the order of HELP_TOPICS and add up to 60, which together with the 100 of
  // the FAQ makes the 160 checked below.
  expect(HELP_TOPICS.map(countOf)).toEqual([10, 8, 8, 9, 10, 4, 3, 8]);
  // Shows that the entries are not grouped in the order of HELP_TOPICS. If they were, the first
  // six topics would fill 10 + 8 + 8 + 9 + 10 + 4 = 49 places, and places 49 to 51 would all
  // belong to the seventh.
  expect(HELP_CENTER_FAQS.slice(49, 52).map(({ category }) => category)).toEqual([
    "Account",
    "Account",
    "Zem Shop",
  ]);
});

test("every question is asked once, is short, and has an address of its own", () => {
  const asked = ALL_ANSWERS.map(({ q }) => q);
  // Compared in lower case, so the same question with other capitals counts as a repetition.
  expect(new Set(asked.map((q) => q.toLowerCase())).size).toBe(160);
  // Stricter than the check before: two questions that differ only in punctuation or apostrophes
  // would get the same id, and with it the same link and the same open state.
  expect(new Set(ALL_ANSWERS.map(answerId)).size).toBe(160);
  expect(asked.filter((q) => !q.endsWith("?"))).toEqual([]);
  // A figure that does not exist would appear in a template text as the word "undefined", which
  // this finds. The same word is therefore not allowed in an ordinary answer.
  expect(ALL_ANSWERS.filter(({ a }) => a.length > 450 || a.includes("undefined"))).toEqual([]);
});

test("the assistant's common questions have their answers here", () => {
  const questions = ALL_FAQS.map(({ q }) => q);
  // Compares the questions letter for letter, so rewording one in the FAQ has to be repeated in
  // COMMON_HELP_QUESTIONS.
  const missing = COMMON_HELP_QUESTIONS.filter((question) => !questions.includes(question));
  // One common question is expected to be absent from ALL_FAQS. Adding it there makes this test
  // fail until the expected list is emptied.
  expect(missing).toEqual(["How does Zemora Shop work?"]);
});
