/*
 * Reads reviews live from the database: a single one by its order's id, or lists by item, seller,
 * buyer or age. `readReview` turns each document into an `OrderReview`. The lists for items and
 * sellers always pass through `withoutHidden`, which works on rows already read, while a buyer's
 * own list doesn't.
 */
import {
  collection,
  type DocumentSnapshot,
  limit,
  orderBy,
  query,
  where,
} from "firebase/firestore";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { type OrderReview, toOrderReview } from "./order-review";

export const REVIEWS = "v4Reviews";

/**
 * `data()` gives undefined for a document that doesn't exist; `toOrderReview` gets an empty object
 * instead.
 */
const readReview = (document: DocumentSnapshot): OrderReview =>
  toOrderReview(document.id, document.data() ?? {});

export const useV4Review = (orderId: string): LiveDocument<OrderReview> =>
  useLiveDocument(documentRefOrNull(REVIEWS, orderId), readReview, {
    tag: "[v4 reviews] useV4Review failed:",
  });

/**
 * Replaces only the rows; the list's other fields, such as `loading`, stay as they are.
 */
const withoutHidden = (list: LiveList<OrderReview>): LiveList<OrderReview> => ({
  ...list,
  rows: list.rows.filter(({ hidden }) => !hidden),
});

/**
 * For an empty id this returns the empty string, so no query is built.
 */
const reviewsWith = (field: "itemId" | "sellerId" | "buyerId", id: string) =>
  id && query(collection(db, REVIEWS), where(field, "==", id));

export const useV4ReviewsForItem = (itemId: string): LiveList<OrderReview> =>
  withoutHidden(
    useLiveQuery(reviewsWith("itemId", itemId), readReview, {
      tag: "[v4 reviews] useV4ReviewsForItem failed:",
    }),
  );

export const useV4ReviewsForSeller = (sellerId: string): LiveList<OrderReview> =>
  withoutHidden(
    useLiveQuery(reviewsWith("sellerId", sellerId), readReview, {
      tag: "[v4 reviews] useV4ReviewsForSeller failed:",
    }),
  );

/** Also those that staff have hidden from others. */
export const useV4ReviewsByBuyer = (buyerId: string): LiveList<OrderReview> =>
  useLiveQuery(reviewsWith("buyerId", buyerId), readReview, {
    tag: "[v4 reviews] useV4ReviewsByBuyer failed:",
  });

/** The newest reviews; fewer than `count` when some are hidden. */
export function useRecentV4Reviews(count = 60, includeHidden = false): LiveList<OrderReview> {
  const list = useLiveQuery(
    query(collection(db, REVIEWS), orderBy("createdAt", "desc"), limit(count)),
    readReview,
    { tag: "[v4 reviews] useRecentV4Reviews failed:" },
  );
  // Hidden rows have already used up part of the limit: of 60 reviews read with 3 hidden, 57
  // remain.
  return includeHidden ? list : withoutHidden(list);
}
