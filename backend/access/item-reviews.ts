import { asText } from "../../src/lib/records";
import { ITEM_QUESTION } from "../../src/picks/item-question";
import { type AccessTable, all, changesOnly, fits, moves, staff, startsNow, where } from "./rules";

const asks = all(
  fits(ITEM_QUESTION, "itemId", "askerName", "questionText", "status", "createdAt"),
  startsNow,
  ({ after }) =>
    after.status === "pending" &&
    [after.itemId, after.askerName, after.questionText].every((text) => asText(text).trim()),
);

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
        fits(ITEM_QUESTION, "status", "answerText", "answeredBy", "answeredAt"),
        moves(
          "status",
          [undefined, "pending", "answered", "hidden"],
          ["pending", "answered", "hidden"],
        ),
      ),
    ],
  },
};
