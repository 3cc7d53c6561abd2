import {
  collection,
  type DocumentSnapshot,
  doc,
  limit,
  orderBy,
  query,
  where,
} from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveList, useLiveDocument, useLiveQuery } from "../platform/live";
import { type OrderReview, toOrderReview } from "./order-review";

export const REVIEWS = "v4Reviews";

const readReview = (document: DocumentSnapshot): OrderReview =>
  toOrderReview(document.id, document.data() ?? {});

/** The review of one order, live; null while there is none. */
export function useV4Review(orderId: string): { review: OrderReview | null; loading: boolean } {
  const { value, loading } = useLiveDocument(orderId && doc(db, REVIEWS, orderId), readReview, {
    tag: "[v4 reviews] useV4Review failed:",
  });
  return { review: value, loading };
}

const withoutHidden = (list: LiveList<OrderReview>): OrderReview[] =>
  list.rows.filter(({ hidden }) => !hidden);

export const useV4ReviewsForItem = (itemId: string): OrderReview[] =>
  withoutHidden(
    useLiveQuery(
      itemId && query(collection(db, REVIEWS), where("itemId", "==", itemId)),
      readReview,
      { tag: "[v4 reviews] useV4ReviewsForItem failed:" },
    ),
  );

export const useV4ReviewsForSeller = (sellerId: string): OrderReview[] =>
  withoutHidden(
    useLiveQuery(
      sellerId && query(collection(db, REVIEWS), where("sellerId", "==", sellerId)),
      readReview,
      { tag: "[v4 reviews] useV4ReviewsForSeller failed:" },
    ),
  );

/** The newest reviews; fewer than `count` when some of them are hidden. */
export function useRecentV4Reviews(count = 60, includeHidden = false): OrderReview[] {
  const list = useLiveQuery(
    query(collection(db, REVIEWS), orderBy("createdAt", "desc"), limit(count)),
    readReview,
    { tag: "[v4 reviews] useRecentV4Reviews failed:" },
  );
  return includeHidden ? list.rows : withoutHidden(list);
}
