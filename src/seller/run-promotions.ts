import { collection, doc, query, serverTimestamp, Timestamp, where } from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { attempt, messageOr, type Result } from "../lib/result";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { runTransaction } from "../platform/transaction";
import { updateNow } from "../platform/write-now";
import { PRODUCTS } from "../shop/live-products";
import { PROMOTION, type Promotion } from "../shop/promotion";

const PROMOTIONS = "v4Promotions";

/** A seller's promotions, newest first. */
export const useSellerV4Promotions = (sellerId: string | null | undefined): LiveList<Promotion> =>
  useLiveQuery(
    sellerId && query(collection(db, PROMOTIONS), where("sellerId", "==", sellerId)),
    (document) => {
      const promotion = documentOf(PROMOTION)(document);
      // A promotion that was just created has no server time yet.
      return { ...promotion, createdAt: promotion.createdAt || Date.now() };
    },
    { tag: "[v4 promotions] list failed", sort: newestFirst },
  );

export type NewPromotion = Pick<Promotion, "name" | "percentOff" | "startsAt" | "endsAt"> & {
  productIds: readonly string[];
};

/** Creates an id before the promotion is saved. */
export const newPromotionId = (): string => doc(collection(db, PROMOTIONS)).id;

/**
 * Starts a promotion for all its products or for none. The shop applies it by its start and end
 * times. A later promotion replaces an earlier one. Sending the same `id` again, after a lost
 * answer, doesn't create a second promotion.
 */
export const startV4Promotion = (
  sellerId: string,
  id: string,
  { name, percentOff, productIds, ...times }: NewPromotion,
): Promise<Result> =>
  attempt(
    () => {
      const label = name.trim();
      const offer = {
        percentOff,
        startsAt: Timestamp.fromMillis(times.startsAt),
        endsAt: Timestamp.fromMillis(times.endsAt),
      };
      const sale = { ...offer, promotionId: id, label };
      return runTransaction(db, async (transaction) => {
        const promotion = await transaction.get(doc(db, PROMOTIONS, id));
        const leftOut = PROMOTION(promotion.data()).productIds.filter(
          (product) => !productIds.includes(product),
        );
        const products = await Promise.all(
          leftOut.map((product) => transaction.get(doc(db, PRODUCTS, product))),
        );
        const updatedAt = serverTimestamp();
        transaction.set(promotion.ref, {
          sellerId,
          name: label,
          ...offer,
          productIds,
          cancelled: false,
          createdAt: updatedAt,
        });
        for (const product of products) {
          const isHeld = product.get("sale.promotionId") === id;
          if (isHeld) transaction.update(product.ref, { sale: null, updatedAt });
        }
        for (const product of productIds) {
          transaction.update(doc(db, PRODUCTS, product), { sale, updatedAt });
        }
      });
    },
    {
      tag: "[v4 promotions] startV4Promotion failed:",
      fallback: messageOr({ en: "Could not start this promotion.", bn: "অফারটি শুরু করা যায়নি।" }),
    },
  );

/**
 * Ends a promotion early, or cancels it before its start. The back end then removes the
 * discounts.
 */
export const endV4Promotion = ({ id }: Promotion): Promise<Result> =>
  attempt(
    () => updateNow(doc(db, PROMOTIONS, id), { cancelled: true, cancelledAt: serverTimestamp() }),
    {
      tag: "[v4 promotions] endV4Promotion failed:",
      fallback: messageOr({ en: "Could not end this promotion.", bn: "অফারটি শেষ করা যায়নি।" }),
    },
  );
