import { addDoc, collection, doc, serverTimestamp, updateDoc } from "firebase/firestore";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { QUESTIONS } from "./live-questions";
import { answerProblem, questionProblem } from "./product-question";

export const askProductQuestion = (
  product: { id: string; sellerId: string },
  askerId: string,
  text: string,
): Promise<Result> =>
  attempt(
    async () => {
      const problem = questionProblem(text);
      if (problem) throw new Refused(problem);
      await addDoc(collection(db, QUESTIONS), {
        productId: product.id,
        sellerId: product.sellerId,
        askerId,
        question: text.trim(),
        answer: "",
        answered: false,
        createdAt: serverTimestamp(),
      });
    },
    {
      tag: "[v4 product Q&A] ask failed:",
      fallback: {
        en: "Could not send your question. Please try again.",
        bn: "প্রশ্নটি পাঠানো যায়নি। আবার চেষ্টা করুন।",
      },
    },
  );

export const answerProductQuestion = (questionId: string, text: string): Promise<Result> =>
  attempt(
    async () => {
      const problem = answerProblem(text);
      if (problem) throw new Refused(problem);
      await updateDoc(doc(db, QUESTIONS, questionId), {
        answer: text.trim(),
        answered: true,
        answeredAt: serverTimestamp(),
      });
    },
    {
      tag: "[v4 product Q&A] answer failed:",
      fallback: "Could not save your answer. Please try again.",
    },
  );
