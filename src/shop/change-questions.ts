/*
 * Writes questions to sellers, and their answers, to Firestore. Two factories take a board, which
 * supplies the collection, the log tag and the wording, and return the function that pages call.
 * Both check the text first and write afterwards, inside `attempt`, so callers receive a `Result`.
 */
import { collection, doc, serverTimestamp } from "firebase/firestore";
import { maskContactDetails } from "../base/contact-details";
import { attempt, Refused, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { addNow, updateNow } from "../platform/write-now";
import { questionProblem, sellerAnswerProblem } from "./product-question";
import { PRODUCT_QUESTIONS, type QuestionBoard } from "./question-board";

export type AskSeller = (
  thing: { id: string; sellerId: string },
  askerId: string,
  text: string,
) => Promise<Result>;

export type AnswerQuestion = (questionId: string, text: string) => Promise<Result>;

export const sendQuestion =
  ({ collection: questions, subject, tag, notSent }: QuestionBoard): AskSeller =>
  ({ id, sellerId }, askerId, text) =>
    attempt(
      async () => {
        const problem = questionProblem(text);
        // Thrown before the write, so a bad text stores nothing and its own reason is given
        // instead of the fallback.
        if (problem) throw new Refused(problem);
        // The id is stored under the field that the board names in `subject`. A new question
        // starts with an empty answer and `answered: false`, which `sendAnswer` later changes
        // together.
        await addNow(collection(db, questions), {
          [subject]: id,
          sellerId,
          askerId,
          question: maskContactDetails(text.trim()).text,
          answer: "",
          answered: false,
          createdAt: serverTimestamp(),
        });
      },
      { tag: `${tag} ask failed:`, fallback: notSent },
    );

export const sendAnswer =
  ({ collection: questions, tag }: QuestionBoard): AnswerQuestion =>
  (questionId, text) =>
    attempt(
      async () => {
        const problem = sellerAnswerProblem(text);
        if (problem) throw new Refused(problem);
        // Updates an existing question. Answering again replaces the text and the time.
        await updateNow(doc(db, questions, questionId), {
          answer: text.trim(),
          answered: true,
          answeredAt: serverTimestamp(),
        });
      },
      {
        tag: `${tag} answer failed:`,
        fallback: {
          en: "Could not save your answer. Please try again.",
          bn: "আপনার উত্তর সেভ হয়নি। আবার চেষ্টা করুন।",
        },
      },
    );

export const askProductQuestion = sendQuestion(PRODUCT_QUESTIONS);
export const answerProductQuestion = sendAnswer(PRODUCT_QUESTIONS);
