import { asText } from "../lib/records";
import { toMillis, toMillisOrNull } from "../lib/time";

export const MAX_ASKER_NAME_LENGTH = 100;
export const MAX_ITEM_QUESTION_LENGTH = 1_000;

/** What somebody wants to know of an item from Japan, `questions/{id}`. Staff answer. */
export type ItemQuestion = {
  id: string;
  itemId: string;
  askerName: string;
  questionText: string;
  status: "pending" | "answered" | "hidden";
  createdAt: number;
  /** Null until it is answered, like the two after it. */
  answerText: string | null;
  answeredBy: string | null;
  answeredAt: number | null;
};

export const toItemQuestion = (id: string, data: Record<string, unknown>): ItemQuestion => ({
  id,
  itemId: asText(data.itemId),
  askerName: asText(data.askerName),
  questionText: asText(data.questionText),
  status: (asText(data.status) || "pending") as ItemQuestion["status"],
  createdAt: toMillis(data.createdAt),
  answerText: asText(data.answerText) || null,
  answeredBy: asText(data.answeredBy) || null,
  answeredAt: toMillisOrNull(data.answeredAt),
});
