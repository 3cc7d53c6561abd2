/*
 * Updates one review or question document per call. The exports share a helper that turns a failed
 * write into a refused Result, so callers check that instead of catching.
 */
import { type DocumentData, doc, serverTimestamp } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { updateNow } from "../platform/write-now";
import type { ItemQuestion } from "./item-question";
import type { ItemReview } from "./item-review";

// Staff actions on reviews and questions.

const change = (path: string, changes: DocumentData): Promise<Result<void>> =>
  attempt(() => updateNow(doc(db, path), changes), {
    tag: `[picks] change of ${path} failed:`,
    fallback: "Could not save. Please try again.",
  });

export const setReviewStatus = (id: string, status: ItemReview["status"]) =>
  change(`reviews/${id}`, { status });

/**
 * The text and the status go into one update, so the question can't show up in
 * subscribeAnsweredQuestions without its answer.
 */
export const answerQuestion = (id: string, answer: string) =>
  change(`questions/${id}`, {
    answerText: answer.trim(),
    answeredBy: "Zemora",
    answeredAt: serverTimestamp(),
    status: "answered",
  });

export const setQuestionStatus = (id: string, status: ItemQuestion["status"]) =>
  change(`questions/${id}`, { status });
