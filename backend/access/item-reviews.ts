import { MAX_ASKER_NAME_LENGTH, MAX_ITEM_QUESTION_LENGTH } from "../../src/picks/item-question";
import {
  type AccessTable,
  all,
  type Change,
  changesOnly,
  isNow,
  moves,
  staff,
  where,
} from "./rules";

const isText = (value: unknown, longest: number): boolean =>
  typeof value === "string" && value.trim() !== "" && value.length <= longest;

const asks = all(
  changesOnly("itemId", "askerName", "questionText", "status", "createdAt"),
  ({ after }: Change) =>
    isText(after.itemId, 200) &&
    isText(after.askerName, MAX_ASKER_NAME_LENGTH) &&
    isText(after.questionText, MAX_ITEM_QUESTION_LENGTH) &&
    after.status === "pending" &&
    isNow(after.createdAt),
);

const moderates = staff("reviews", "manage");

/** Reviews of items from Japan, which the worker alone writes, and questions about them. */
export const itemReviewsAccess: AccessTable = {
  reviews: {
    read: [where("status", "published"), staff("reviews")],
    update: [
      all(
        moderates,
        changesOnly("status"),
        moves("status", [undefined, "published", "hidden"], ["published", "hidden"]),
      ),
    ],
  },
  questions: {
    read: [where("status", "answered"), staff("reviews")],
    create: [asks],
    update: [
      all(
        moderates,
        changesOnly("status", "answerText", "answeredBy", "answeredAt"),
        moves("status", [undefined, "pending", "answered", "hidden"], ["answered", "hidden"]),
      ),
    ],
  },
};
