import { doc, serverTimestamp, updateDoc } from "firebase/firestore";
import { db } from "../platform/handles";
import type { ItemQuestion } from "./item-question";
import type { ItemReview } from "./item-review";

// What staff do with reviews and questions. A failure reaches their page.

export const setReviewStatus = (id: string, status: ItemReview["status"]): Promise<void> =>
  updateDoc(doc(db, "reviews", id), { status });

export const answerQuestion = (id: string, answer: string): Promise<void> =>
  updateDoc(doc(db, "questions", id), {
    answerText: answer.trim(),
    answeredBy: "Zemora",
    answeredAt: serverTimestamp(),
    status: "answered",
  });

export const setQuestionStatus = (id: string, status: ItemQuestion["status"]): Promise<void> =>
  updateDoc(doc(db, "questions", id), { status });
