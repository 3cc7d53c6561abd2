/*
 * Checks the ranking, the shortest query and the result limit of searchHelp, and that commonHelp
 * skips absent questions.
 */
import { expect, test } from "vitest";
import { commonHelp, searchHelp } from "./help-search";

const entry = (q: string, a = "") => ({ category: "", q, a });
const faqs = [
  entry("Where?", "A refund goes to your bKash account."),
  entry("How do I get a refund?", "By bKash."),
  entry("Where is the Dhaka office?"),
  entry("Can a bKash payment be a refund?"),
];

test("words in the question count more than words in the answer", () => {
  // Entry 3 scores 3 + 3 = 6, entry 1 scores 1 + 3 = 4 and entry 0 scores 1 + 1 = 2; entry 2
  // scores 0 and drops out.
  expect(searchHelp(faqs, " bkash  REFUND ")).toEqual([faqs[3], faqs[1], faqs[0]]);
  expect(searchHelp(faqs, "customs")).toEqual([]);
  expect(searchHelp(faqs, " b ")).toBeNull();
  expect(searchHelp(Array(10).fill(entry("bKash?")), "bkash")).toHaveLength(6);
});

test("common questions without an entry are left out", () => {
  expect(commonHelp(faqs)).toEqual([faqs[2]]);
});
