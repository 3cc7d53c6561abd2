import type { Sentence } from "../lib/sentence";

/** Where the questions about one kind of item are stored. */
export type QuestionBoard = {
  collection: string;
  /** The field with the id of the item. */
  subject: "productId" | "listingId";
  /** The prefix of error logs. */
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
