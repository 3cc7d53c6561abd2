/*
 * Watches two question collections, for shop products and for auction lots, and merges them into
 * one count and one link. Each live query keeps its own rows; they are joined and sorted again on
 * every render, while combineStates folds the two query states into one.
 */
import { collection, query, where } from "firebase/firestore";
import { AUCTION_QUESTION } from "../../auction/auction-question";
import { LOT_QUESTIONS } from "../../auction/lot-questions";
import { auctionPaths, shopPaths } from "../../base/paths";
import { documentOf } from "../../lib/record-table";
import { oldestFirst } from "../../lib/time";
import { db } from "../../platform/handles";
import { combineStates, type LiveState, useLiveQuery } from "../../platform/live";
import { PRODUCT_QUESTION } from "../../shop/product-question";
import { PRODUCT_QUESTIONS, type QuestionBoard } from "../../shop/question-board";

/**
 * Without a uid this returns the falsy uid itself, so no query is built until the seller is known.
 */
const unanswered = (uid: string | undefined, { collection: questions }: QuestionBoard) =>
  uid &&
  query(collection(db, questions), where("sellerId", "==", uid), where("answered", "==", false));

const toProductQuestion = documentOf(PRODUCT_QUESTION);
const toLotQuestion = documentOf(AUCTION_QUESTION);

/** The questions that a seller hasn't answered, and where to answer the oldest one. */
export function useOpenQuestions(uid: string | undefined): LiveState & {
  count: number;
  answerAt: string;
} {
  const products = useLiveQuery(unanswered(uid, PRODUCT_QUESTIONS), toProductQuestion, {
    tag: `${PRODUCT_QUESTIONS.tag} open questions failed:`,
  });
  const lots = useLiveQuery(unanswered(uid, LOT_QUESTIONS), toLotQuestion, {
    tag: `${LOT_QUESTIONS.tag} open questions failed:`,
  });
  // Both kinds are reduced to the same shape so that one sort can rank them together. A lot
  // question older than every product question therefore supplies the link.
  const questions = [
    ...products.rows.map(({ createdAt, productId }) => ({
      createdAt,
      link: `${shopPaths.product(productId)}#product-questions`,
    })),
    ...lots.rows.map(({ createdAt, listingId }) => ({
      createdAt,
      link: `${auctionPaths.lot(listingId)}#lot-questions`,
    })),
  ].sort(oldestFirst);
  // With no questions there is no first entry, so the count is 0 and answerAt takes its fallback.
  return {
    ...combineStates(products, lots),
    count: questions.length,
    answerAt: questions[0]?.link ?? "",
  };
}
