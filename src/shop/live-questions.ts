import { collection, query, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { oldestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { joinStates, type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import { PRODUCT_QUESTION, type ProductQuestion } from "./product-question";

export const QUESTIONS = "v4ProductQuestions";

/** A product's questions with one value in one field, oldest first. */
const useQuestionsWith = (
  productId: string,
  field: "answered" | "askerId" | "sellerId",
  value: string | boolean | null,
): LiveList<ProductQuestion> =>
  useLiveQuery(
    productId &&
      value &&
      query(
        collection(db, QUESTIONS),
        where("productId", "==", productId),
        where(field, "==", value),
      ),
    documentOf(PRODUCT_QUESTION),
    { tag: `[v4 product Q&A] ${field} query failed:`, sort: oldestFirst },
  );

/**
 * The answered questions, which everybody sees, and those that wait: all of them for the seller, for
 * others their own.
 */
export function useProductQuestions(
  productId: string,
  userId: string | null,
  isSeller: boolean,
): LiveState & { answered: ProductQuestion[]; pending: ProductQuestion[] } {
  const answered = useQuestionsWith(productId, "answered", true);
  const own = useQuestionsWith(productId, isSeller ? "sellerId" : "askerId", userId);
  return {
    answered: answered.rows,
    pending: own.rows.filter((question) => !question.answered),
    ...joinStates(answered, own),
  };
}
