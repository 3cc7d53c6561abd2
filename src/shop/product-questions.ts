/*
 * Writes questions and answers about products to one Firestore collection and reads them back
 * live. Both writers validate the text before they touch the database and report failure as a
 * returned WriteResult, so callers check `ok` instead of catching errors. The reading hook needs
 * no refresh after a write, because its queries are live.
 */
import {
  addDoc,
  collection,
  doc,
  query,
  serverTimestamp,
  updateDoc,
  where,
} from "firebase/firestore";
import { oldestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { joinStates, type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import type { WriteResult } from "./change-products";
import {
  answerProblem,
  type ProductQuestion,
  questionProblem,
  toProductQuestion,
} from "./product-question";

/**
 * The writers and the live queries share this name; if they differed, new questions would never
 * show up.
 */
const QUESTIONS = "v4ProductQuestions";
const TAG = "[v4 product Q&A]";

const refuse = (reason: string): WriteResult => ({ ok: false, reason });

export async function askProductQuestion(
  product: { id: string; sellerId: string },
  askerId: string,
  text: string,
): Promise<WriteResult> {
  const problem = questionProblem(text);
  if (problem) return refuse(problem);
  try {
    // The seller's id is copied into the question, which lets the seller's pending questions be
    // found by a query on this collection alone.
    await addDoc(collection(db, QUESTIONS), {
      productId: product.id,
      sellerId: product.sellerId,
      askerId,
      question: text.trim(),
      answer: "",
      answered: false,
      createdAt: serverTimestamp(),
    });
    return { ok: true };
  } catch (error) {
    console.error(`${TAG} ask failed:`, error);
    return refuse("Could not send your question. Please try again.");
  }
}

export async function answerProductQuestion(
  questionId: string,
  text: string,
): Promise<WriteResult> {
  const problem = answerProblem(text);
  if (problem) return refuse(problem);
  try {
    // Text and flag change in one update, so no reader sees a question marked as answered without
    // its answer. updateDoc fails when the document doesn't exist, which ends in the catch below.
    await updateDoc(doc(db, QUESTIONS, questionId), {
      answer: text.trim(),
      answered: true,
      answeredAt: serverTimestamp(),
    });
    return { ok: true };
  } catch (error) {
    console.error(`${TAG} answer failed:`, error);
    return refuse("Could not save your answer. Please try again.");
  }
}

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
    (document) => toProductQuestion(document.id, document.data()),
    { tag: `${TAG} ${field} query failed:`, sort: oldestFirst },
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
  // Signed out, `userId` is null and no query is built for this half.
  const own = useQuestionsWith(productId, isSeller ? "sellerId" : "askerId", userId);
  // An asker's own answered question is in both results; the filter keeps it out of `pending`, so
  // it isn't listed twice.
  return {
    answered: answered.rows,
    pending: own.rows.filter((question) => !question.answered),
    ...joinStates(answered, own),
  };
}
