/*
 * Reads and stores a seller's rating of a buyer, with one document per order under the order's id.
 * Submitting first refuses what the given order already rules out, then looks for a stored rating
 * and writes the new one in a single transaction. The hook follows that same document live.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, Refused, type Result, refuse } from "../lib/result";
import { cutText } from "../lib/words";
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
  if (sellerId !== uid)
    return refuse({
      en: "Only the seller can rate this buyer.",
      bn: "শুধু বিক্রেতা এই ক্রেতাকে রেটিং দিতে পারেন।",
    });
  if (status !== "completed") {
    return refuse({
      en: "You can rate the buyer once they confirm they received the item.",
      bn: "ক্রেতা পণ্য পেয়েছেন জানালে তাঁকে রেটিং দিতে পারবেন।",
    });
  }
  if (!buyerId)
    return refuse({
      en: "This order has no buyer account to rate.",
      bn: "এই অর্ডারের ক্রেতার অ্যাকাউন্ট নেই, তাই রেটিং দেওয়া যাবে না।",
    });
  return attempt(
    () =>
      runTransaction(db, async (transaction) => {
        // The order's id as the document id is what limits an order to one rating; a generated id
        // would let a second send create another document.
        const record = doc(db, RATINGS, id);
        // Trimmed and cut before the comparison below, because the stored comment went through the
        // same steps. Comparing the raw text would make a repeat of a padded or overlong comment
        // look like a different rating.
        const said = { rating, comment: cutText(comment.trim(), MAX_BUYER_COMMENT) };
        // Firestore transactions need their reads before their writes, so this stays above `set`.
        const stored = (await transaction.get(record)).data();
        // The same rating was sent again, because the answer got lost.
        if (stored?.rating === said.rating && stored.comment === said.comment) return;
        // Reached only when the stored rating differs: with 5 stored, sending 4 is refused, while
        // the same 5 with the same comment has already returned above without a write.
        if (stored)
          throw new Refused({
            en: "You already rated this buyer.",
            bn: "এই ক্রেতাকে আগেই রেটিং দিয়েছেন।",
          });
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
      fallback: {
        en: "Could not save your rating. Refresh and try again.",
        bn: "রেটিং সেভ করা যায়নি। পেজটি আবার লোড করে চেষ্টা করুন।",
      },
    },
  );
}
