/*
 * Runs the help search over the site's real questions, so a rewording there can fail a case here.
 * English searches are compared with exact results, Bengali ones with one question they must
 * include.
 */
import { expect, test } from "vitest";
import { ALL_FAQS } from "./faq";
import { findAnswers } from "./find-answers";
import { ALL_ANSWERS } from "./help-center";

const questionsFor = (typed: string, entries = ALL_ANSWERS) =>
  findAnswers(entries, typed).map(({ q }) => q);

test("an English text is found as it was typed, in any case, in questions and answers", () => {
  const rakuten = ALL_FAQS.filter(({ q, a }) => /rakuten/i.test(q + a));
  expect(findAnswers(ALL_FAQS, "RAKUTEN")).toEqual(rakuten);
  // Both words occur in the texts, but English is matched as one unbroken run, not word by word.
  expect(questionsFor("order track")).toEqual([]);
  // A space is not an empty search: it goes through the filter and matches every entry that
  // contains one. 160 is the whole list, so it changes with each added question.
  expect(questionsFor(" ")).toHaveLength(160);
  expect(questionsFor("")).toHaveLength(160);
  expect(questionsFor("qwertz")).toEqual([]);
});

test.each([
  ["ফেরত", "How do I get a refund?"],
  ["ফের", "How do I get a refund?"],
  ["ferot", "How do I get a refund?"],
  ["কাস্টমসের", "What happens if customs confiscates an item?"],
  ["অফিস কোথায়", "Where is the Dhaka office?"],
  ["অফিস কই", "Where is the Dhaka office?"],
  ["thikana", "Where is the Dhaka office?"],
  ["কুপন", "How do I use a coupon?"],
  ["বিকাশ", "What payment methods are accepted?"],
  ["টাকা তুলতে", "How do I withdraw money from my wallet?"],
  ["taka tulbo kivabe", "How do I withdraw money from my wallet?"],
  ["বন্ধুকে", "Can I send Zem Lite to a friend?"],
  ["নিষিদ্ধ", "What items are prohibited?"],
  ["ওষুধ আনা যায়?", "Can I order supplements or medicine?"],
  ["অর্ডার বাতিল", "Can I cancel an order after I have placed it?"],
  ["নষ্ট", "What if the item arrives damaged?"],
  ["mercari asol naki nokol", "Are branded items on Mercari authentic?"],
])("“%s” finds “%s”", (typed, question) => {
  // The letter য় can be one code point or two. NFC gives two, because Unicode excludes the single
  // one from composition, and the replacement gives one. Each spelling has to find the same
  // question.
  for (const form of [typed, typed.normalize("NFC"), typed.replaceAll("য\u09bc", "\u09df")]) {
    expect(questionsFor(form)).toContain(question);
  }
  // Keeps a search from passing merely because it returns nearly everything.
  expect(questionsFor(typed).length).toBeLessThan(60);
});
