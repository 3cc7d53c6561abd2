import {
  collection,
  limit,
  orderBy,
  type Query,
  type QueryConstraint,
  query,
  where,
} from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { ITEM_QUESTION, type ItemQuestion } from "./item-question";
import { ITEM_REVIEW, type ItemReview } from "./item-review";

const SHOWN = 100;
const FOR_STAFF = 300;

const newest = (name: string, count: number, ...only: QueryConstraint[]): Query =>
  query(collection(db, name), ...only, orderBy("createdAt", "desc"), limit(count));

const readReview = documentOf(ITEM_REVIEW);
const readQuestion = documentOf(ITEM_QUESTION);

/** An item's published reviews, newest first. */
export const useItemReviews = (itemId: string): LiveList<ItemReview> =>
  useLiveQuery(
    newest("reviews", SHOWN, where("itemId", "==", itemId), where("status", "==", "published")),
    readReview,
    { tag: "[picks] useItemReviews failed:" },
  );

/** An item's answered questions, newest first. */
export const useAnsweredQuestions = (itemId: string): LiveList<ItemQuestion> =>
  useLiveQuery(
    newest("questions", SHOWN, where("itemId", "==", itemId), where("status", "==", "answered")),
    readQuestion,
    { tag: "[picks] useAnsweredQuestions failed:" },
  );

/** The newest reviews of all items, including hidden ones; for staff. */
export const useAllItemReviews = (): LiveList<ItemReview> =>
  useLiveQuery(newest("reviews", FOR_STAFF), readReview, {
    tag: "[picks] useAllItemReviews failed:",
  });

/** The newest questions about all items, in any status; for staff. */
export const useAllItemQuestions = (): LiveList<ItemQuestion> =>
  useLiveQuery(newest("questions", FOR_STAFF), readQuestion, {
    tag: "[picks] useAllItemQuestions failed:",
  });
