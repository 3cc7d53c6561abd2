import {
  collection,
  doc,
  query,
  runTransaction,
  serverTimestamp,
  Timestamp,
  where,
} from "firebase/firestore";
import { documentOf } from "../lib/record-table";
import { attempt, messageOr, type Result } from "../lib/result";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { updateNow } from "../platform/write-now";
import { PRODUCTS } from "../shop/live-products";
import { PROMOTION, type Promotion } from "../shop/promotion";

const PROMOTIONS = "v4Promotions";

/** What a seller has put on sale, newest first. */
export const useSellerV4Promotions = (sellerId: string | null | undefined): LiveList<Promotion> =>
  useLiveQuery(
    sellerId && query(collection(db, PROMOTIONS), where("sellerId", "==", sellerId)),
    (document) => {
      const promotion = documentOf(PROMOTION)(document);
      // The server has not told yet when it was made.
      return { ...promotion, createdAt: promotion.createdAt || Date.now() };
    },
    { tag: "[v4 promotions] list failed", sort: newestFirst },
  );

export type NewPromotion = Pick<Promotion, "name" | "percentOff" | "startsAt" | "endsAt"> & {
  productIds: readonly string[];
};

/** A name for a promotion that is still to be started. */
export const newPromotionId = (): string => doc(collection(db, PROMOTIONS)).id;

/**
 * Puts products on sale, all or none; the shop follows the clock. A later sale replaces an earlier one.
 * Who gives the same `id` again, because the answer was lost, has one promotion, as it was sent last.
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
      fallback: messageOr("Could not start this promotion."),
    },
  );

/** Ends a promotion early, or before it began. The back end takes its products off the sale. */
export const endV4Promotion = ({ id }: Promotion): Promise<Result> =>
  attempt(
    () => updateNow(doc(db, PROMOTIONS, id), { cancelled: true, cancelledAt: serverTimestamp() }),
    {
      tag: "[v4 promotions] endV4Promotion failed:",
      fallback: messageOr("Could not end this promotion."),
    },
  );
