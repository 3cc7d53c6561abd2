import { contactProblem, publicText } from "../base/contact-details";
import { flag, type ReadBy, record, text, time } from "../lib/record-table";
import type { Sentence } from "../lib/sentence";

export const MIN_QUESTION_LENGTH = 3;
export const MAX_QUESTION_LENGTH = 1_000;
export const MAX_ANSWER_LENGTH = 2_000;

/** A question to the seller on the page of a product or lot. */
export const SELLER_QUESTION = record({
  sellerId: text(),
  askerId: text(),
  question: publicText(MAX_QUESTION_LENGTH),
  /** Empty until it is answered. Then question and answer are public. */
  answer: text(MAX_ANSWER_LENGTH),
  answered: flag,
  createdAt: time,
  answeredAt: time,
});

export type SellerQuestion = ReadBy<typeof SELLER_QUESTION> & { id: string };

/** A question about a product, `v4ProductQuestions/{id}`. */
export const PRODUCT_QUESTION = record({ ...SELLER_QUESTION.fields, productId: text() });

/** The problem with a question's text; null when it is valid. */
export function questionProblem(text: string): Sentence | null {
  const { length } = text.trim();
  if (length < MIN_QUESTION_LENGTH) {
    return {
      en: `Write your question (at least ${MIN_QUESTION_LENGTH} characters).`,
      bn: `আপনার প্রশ্নটি লিখুন (অন্তত ${MIN_QUESTION_LENGTH} অক্ষর)।`,
    };
  }
  return length > MAX_QUESTION_LENGTH
    ? {
        en: `Keep your question under ${MAX_QUESTION_LENGTH} characters.`,
        bn: `প্রশ্নটি ${MAX_QUESTION_LENGTH} অক্ষরের মধ্যে লিখুন।`,
      }
    : null;
}

export function answerProblem(text: string): string | null {
  const { length } = text.trim();
  if (length === 0) return "Write an answer first.";
  return length > MAX_ANSWER_LENGTH
    ? `Keep your answer under ${MAX_ANSWER_LENGTH} characters.`
    : null;
}

/** Only staff may publish an answer with contact details. */
export const sellerAnswerProblem = (text: string): Sentence | null =>
  answerProblem(text) ?? contactProblem(text);
