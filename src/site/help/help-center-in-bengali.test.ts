/*
 * Checks that the Bengali texts pair up with the English answers, whose questions serve as their
 * keys, and that a search finds the wording a Bengali reader sees.
 */
import { expect, test } from "vitest";
import { findAnswers } from "./find-answers";
import { ALL_ANSWERS } from "./help-center";
import { ANSWERS_IN_BENGALI } from "./help-center-in-bengali";

test("every answer is there in Bengali, in the English order", () => {
  const asked = ALL_ANSWERS.map(({ q }) => q);
  expect(Object.keys(ANSWERS_IN_BENGALI)).toEqual(asked);
  const texts = Object.values(ANSWERS_IN_BENGALI);
  expect(new Set(texts.map(([question]) => question)).size).toBe(asked.length);
  expect(texts.filter(([question]) => !question.endsWith("?"))).toEqual([]);
  // Catches a figure that was undefined when its text was built, and ASCII digits next to a
  // currency sign or a unit, where Bengali numerals belong.
  expect(
    texts.filter(([, answer]) => /undefined|[৳¥][0-9]|[0-9](%|টি| দিন| ঘণ্টা| মিনিট)/.test(answer)),
  ).toEqual([]);
});

test("what a Bengali reader sees is found as it stands there", () => {
  const shown = ({ q }: { q: string }) => {
    const [question = "", answer = ""] = ANSWERS_IN_BENGALI[q] ?? [];
    return { q: question, a: answer };
  };
  const found = findAnswers(ALL_ANSWERS, "পার্সেল কোথায় আছে", shown).map(({ q }) => q);
  expect(found).toContain("Where can I see how far my parcel has come?");
});
