/*
 * Combines two live queries about one item into a single result: the answered questions, and those
 * the current user may follow up on. Which field the second query compares depends on whether the
 * user is the seller.
 */
import { collection, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { oldestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { combineStates, type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import { SELLER_QUESTION, type SellerQuestion } from "./product-question";
import { PRODUCT_QUESTIONS, type QuestionBoard } from "./question-board";

/** The questions about one item that match a field's value, oldest first. */
const useQuestionsWith = (
  { collection: questions, subject, tag }: QuestionBoard,
  id: string,
  field: "answered" | "askerId" | "sellerId",
  value: string | boolean | null,
): LiveList<SellerQuestion> =>
  useLiveQuery(
    id &&
      value &&
      query(collection(db, questions), where(subject, "==", id), where(field, "==", value)),
    documentOf(SELLER_QUESTION),
    { tag: `${tag} ${field} query failed:`, sort: oldestFirst },
  );

export type SellerQuestions = LiveState & {
  /**
   * Comes from a query of its own, which doesn't depend on who is looking.
   */
  answered: SellerQuestion[];
  pending: SellerQuestion[];
};

/**
 * The answered questions, which are public, and the unanswered ones: all of them for the seller,
 * only their own for others.
 */
export function useQuestionsAbout(
  board: QuestionBoard,
  id: string,
  userId: string | null,
  isSeller: boolean,
): SellerQuestions {
  const answered = useQuestionsWith(board, id, "answered", true);
  // The same user id is compared with a different field for a seller than for an asker. Without a
  // user the value is null, so no query is built.
  const own = useQuestionsWith(board, id, isSeller ? "sellerId" : "askerId", userId);
  // The second query also returns questions that have been answered. They are dropped here, or
  // they would appear in both lists.
  return {
    answered: answered.rows,
    pending: own.rows.filter((question) => !question.answered),
    ...combineStates(answered, own),
  };
}

export const useProductQuestions = (
  productId: string,
  userId: string | null,
  isSeller: boolean,
): SellerQuestions => useQuestionsAbout(PRODUCT_QUESTIONS, productId, userId, isSeller);
