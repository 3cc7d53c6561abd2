import type { Sentence } from "../lib/sentence";

/** Where the questions about one kind of thing lie. */
export type QuestionBoard = {
  collection: string;
  /** The field that names what a question is about. */
  subject: "productId" | "listingId";
  /** Opens the lines that failures write. */
  tag: string;
  notSent: Sentence;
};

export const PRODUCT_QUESTIONS: QuestionBoard = {
  collection: "v4ProductQuestions",
  subject: "productId",
  tag: "[v4 product Q&A]",
  notSent: {
    en: "Could not send your question. Please try again.",
    bn: "প্রশ্নটি পাঠানো যায়নি। আবার চেষ্টা করুন।",
  },
};
