/*
 * Ties the shop's shared question functions to one board, so that asking, answering and reading
 * all work with the same collection and subject field.
 */
import { sendAnswer, sendQuestion } from "../shop/change-questions";
import { type SellerQuestions, useQuestionsAbout } from "../shop/live-questions";
import type { QuestionBoard } from "../shop/question-board";

export const LOT_QUESTIONS: QuestionBoard = {
  collection: "v4AuctionQuestions",
  subject: "listingId",
  tag: "[v4 auction Q&A]",
  notSent: {
    en: "Could not send your question. The auction may have ended.",
    bn: "প্রশ্নটি পাঠানো যায়নি। নিলাম হয়তো শেষ হয়ে গেছে।",
  },
};

/**
 * `sendQuestion` runs once, on import; the function it returns is what callers use.
 */
export const askAuctionQuestion = sendQuestion(LOT_QUESTIONS);
export const answerAuctionQuestion = sendAnswer(LOT_QUESTIONS);

export const useLotQuestions = (
  listingId: string,
  userId: string | null,
  isSeller: boolean,
): SellerQuestions => useQuestionsAbout(LOT_QUESTIONS, listingId, userId, isSeller);
