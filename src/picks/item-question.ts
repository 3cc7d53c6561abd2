import { publicText } from "../base/contact-details";
import { oneOf, orNull, type ReadBy, record, text, time } from "../lib/record-table";

export const MAX_ASKER_NAME_LENGTH = 100;
export const MAX_ITEM_QUESTION_LENGTH = 1_000;

/** A visitor's question about an item from Japan, `questions/{id}`, answered by staff. */
export const ITEM_QUESTION = record({
  itemId: text(200),
  askerName: publicText(MAX_ASKER_NAME_LENGTH),
  questionText: publicText(MAX_ITEM_QUESTION_LENGTH),
  status: oneOf("pending", "answered", "hidden"),
  createdAt: time,
  /** Null until answered, as are the next two fields. */
  answerText: orNull(text()),
  answeredBy: orNull(text()),
  answeredAt: orNull(time),
});

export type ItemQuestion = ReadBy<typeof ITEM_QUESTION> & { id: string };
