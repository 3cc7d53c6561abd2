import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result, refuse } from "../lib/result";
import { db } from "../platform/handles";
import { documentRefOrNull, type LiveDocument, useLiveDocument } from "../platform/live";
import { runTransaction } from "../platform/transaction";
import { BUYER_RATING, type BuyerRating, MAX_BUYER_COMMENT } from "./buyer-rating";
import type { Order } from "./order";

const RATINGS = "v4BuyerRatings";

export const useV4BuyerRating = (orderId: string | null | undefined): LiveDocument<BuyerRating> =>
  useLiveDocument(
    documentRefOrNull(RATINGS, orderId),
    (document) => BUYER_RATING(document.data()),
    {
      tag: "[v4 buyer ratings] useV4BuyerRating failed:",
    },
  );

export type RateableOrder = Pick<Order, "id" | "sellerId" | "buyerId" | "status" | "itemTitle">;

/** Stores a seller's rating of the buyer; it can't be changed later. */
export async function submitV4BuyerRating(
  { uid }: { uid: string },
  { id, sellerId, buyerId, status, itemTitle }: RateableOrder,
  rating: number,
  comment: string,
): Promise<Result> {
  if (sellerId !== uid) return refuse("Only the seller can rate this buyer.");
  if (status !== "completed") {
    return refuse("You can rate the buyer once they confirm they received the item.");
  }
  if (!buyerId) return refuse("This order has no buyer account to rate.");
  return attempt(
    () =>
      runTransaction(db, async (transaction) => {
        const record = doc(db, RATINGS, id);
        const said = { rating, comment: comment.trim().slice(0, MAX_BUYER_COMMENT) };
        const stored = (await transaction.get(record)).data();
        // The same rating was sent again, because the answer got lost.
        if (stored?.rating === said.rating && stored.comment === said.comment) return;
        if (stored) throw new Refused("You already rated this buyer.");
        transaction.set(record, {
          orderId: id,
          sellerId,
          buyerId,
          itemTitle,
          ...said,
          createdAt: serverTimestamp(),
        });
      }),
    {
      tag: "[v4 buyer ratings] submitV4BuyerRating failed:",
      fallback: "Could not save your rating. Refresh and try again.",
    },
  );
}
