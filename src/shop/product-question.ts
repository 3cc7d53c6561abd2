import { asText } from "../lib/records";
import { toMillis } from "../lib/time";

export const MIN_QUESTION_LENGTH = 3;
export const MAX_QUESTION_LENGTH = 1_000;
export const MAX_ANSWER_LENGTH = 2_000;

/** What a buyer has asked a seller on a product's page, `v4ProductQuestions/{id}`. */
export type ProductQuestion = {
  id: string;
  productId: string;
  sellerId: string;
  askerId: string;
  question: string;
  /** Empty until somebody answers; from then on both are public. */
  answer: string;
  answered: boolean;
  /** Milliseconds; 0 until the server's time has come back. */
  createdAt: number;
  answeredAt: number;
};

export const toProductQuestion = (id: string, data: Record<string, unknown>): ProductQuestion => ({
  id,
  productId: asText(data.productId),
  sellerId: asText(data.sellerId),
  askerId: asText(data.askerId),
  question: asText(data.question),
  answer: asText(data.answer),
  answered: data.answered === true,
  createdAt: toMillis(data.createdAt),
  answeredAt: toMillis(data.answeredAt),
});

/** Why a text can't be sent as a question; null when it can. */
export function questionProblem(text: string): string | null {
  const { length } = text.trim();
  if (length < MIN_QUESTION_LENGTH) {
    return `Write your question (at least ${MIN_QUESTION_LENGTH} characters).`;
  }
  return length > MAX_QUESTION_LENGTH
    ? `Keep your question under ${MAX_QUESTION_LENGTH} characters.`
    : null;
}

export function answerProblem(text: string): string | null {
  const { length } = text.trim();
  if (length === 0) return "Write an answer first.";
  return length > MAX_ANSWER_LENGTH
    ? `Keep your answer under ${MAX_ANSWER_LENGTH} characters.`
    : null;
}
