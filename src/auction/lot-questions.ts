import { answerOn, askOn } from "../shop/change-questions";
import { type SellerQuestions, useQuestionsOn } from "../shop/live-questions";
import type { QuestionBoard } from "../shop/question-board";

const LOT_QUESTIONS: QuestionBoard = {
  collection: "v4AuctionQuestions",
  subject: "listingId",
  tag: "[v4 auction Q&A]",
  notSent: "Could not send your question. The auction may have ended.",
};

export const askAuctionQuestion = askOn(LOT_QUESTIONS);
export const answerAuctionQuestion = answerOn(LOT_QUESTIONS);

export const useLotQuestions = (
  listingId: string,
  userId: string | null,
  isSeller: boolean,
): SellerQuestions => useQuestionsOn(LOT_QUESTIONS, listingId, userId, isSeller);
