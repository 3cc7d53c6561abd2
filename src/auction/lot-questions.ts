import { sendAnswer, sendQuestion } from "../shop/change-questions";
import { type SellerQuestions, useQuestionsAbout } from "../shop/live-questions";
import type { QuestionBoard } from "../shop/question-board";

export const LOT_QUESTIONS: QuestionBoard = {
  collection: "v4AuctionQuestions",
  subject: "listingId",
  tag: "[v4 auction Q&A]",
  notSent: "Could not send your question. The auction may have ended.",
};

export const askAuctionQuestion = sendQuestion(LOT_QUESTIONS);
export const answerAuctionQuestion = sendAnswer(LOT_QUESTIONS);

export const useLotQuestions = (
  listingId: string,
  userId: string | null,
  isSeller: boolean,
): SellerQuestions => useQuestionsAbout(LOT_QUESTIONS, listingId, userId, isSeller);
