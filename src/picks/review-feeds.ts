import {
  collection,
  limit,
  onSnapshot,
  orderBy,
  type Query,
  type QueryConstraint,
  query,
  where,
} from "firebase/firestore";
import { db } from "../platform/handles";
import { type ItemQuestion, toItemQuestion } from "./item-question";
import { type ItemReview, toItemReview } from "./item-review";

const SHOWN = 100;
const FOR_STAFF = 300;

const newest = (name: string, count: number, ...only: QueryConstraint[]): Query =>
  query(collection(db, name), ...only, orderBy("createdAt", "desc"), limit(count));

/** Hands every new state of a list to the callback, an empty one when it can't be read. */
const follow = <T>(
  source: Query,
  read: (id: string, data: Record<string, unknown>) => T,
  callback: (rows: T[]) => void,
): (() => void) =>
  onSnapshot(
    source,
    ({ docs }) => callback(docs.map((document) => read(document.id, document.data()))),
    () => callback([]),
  );

type Listener<T> = (rows: T[]) => void;

/** An item's published reviews, newest first; answers the way to stop. */
export const subscribeItemReviews = (itemId: string, callback: Listener<ItemReview>) =>
  follow(
    newest("reviews", SHOWN, where("itemId", "==", itemId), where("status", "==", "published")),
    toItemReview,
    callback,
  );

/** An item's answered questions, newest first; answers the way to stop. */
export const subscribeAnsweredQuestions = (itemId: string, callback: Listener<ItemQuestion>) =>
  follow(
    newest("questions", SHOWN, where("itemId", "==", itemId), where("status", "==", "answered")),
    toItemQuestion,
    callback,
  );

/** The newest reviews of all items, the hidden ones too; for staff. */
export const subscribeAllReviews = (callback: Listener<ItemReview>) =>
  follow(newest("reviews", FOR_STAFF), toItemReview, callback);

/** The newest questions about all items, whatever became of them; for staff. */
export const subscribeAllQuestions = (callback: Listener<ItemQuestion>) =>
  follow(newest("questions", FOR_STAFF), toItemQuestion, callback);
