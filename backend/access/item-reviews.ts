/*
 * Controls who sees and moderates item reviews and the questions asked about items. Visitors can
 * read published reviews and answered questions, and may add a question that starts as pending.
 * Staff with the right to manage reviews then move its status.
 */
import { asText } from "../../src/lib/records";
import { ITEM_QUESTION } from "../../src/picks/item-question";
import {
  type AccessTable,
  all,
  changesOnly,
  isCreatedNow,
  moves,
  staff,
  validFields,
  where,
} from "./rules";

/**
 * The listed fields leave out the answer, so a visitor can't supply one. `trim` makes a name or
 * question of spaces count as empty.
 */
const asks = all(
  validFields(ITEM_QUESTION, "itemId", "askerName", "questionText", "status", "createdAt"),
  isCreatedNow,
  ({ after }) =>
    after.status === "pending" &&
    [after.itemId, after.askerName, after.questionText].every((text) => asText(text).trim()),
);

/**
 * Needed for updates alone; reading hidden or pending entries takes just `staff("reviews")`.
 */
const moderates = staff("reviews", "manage");

/** Reviews of items from Japan, which only the worker writes, and questions about these items. */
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
        validFields(ITEM_QUESTION, "status", "answerText", "answeredBy", "answeredAt"),
        moves(
          "status",
          [undefined, "pending", "answered", "hidden"],
          ["pending", "answered", "hidden"],
        ),
      ),
    ],
  },
};
