import { createContext, type ReactNode, useContext } from "react";
import { useV4Review, useV4ReviewsByBuyer } from "../../order/live-reviews";
import type { OrderReview } from "../../order/order-review";
import type { LiveDocument, LiveList } from "../../platform/live";

const OwnReviews = createContext<LiveList<OrderReview> | null>(null);

/**
 * Reads all reviews of a buyer at once, for a page with many orders: the platform limits how many
 * documents a page can follow.
 */
export function OwnReviewsProvider({ uid, children }: { uid: string; children: ReactNode }) {
  return <OwnReviews value={useV4ReviewsByBuyer(uid)}>{children}</OwnReviews>;
}

/** The buyer's review of an order. */
export function useOwnReview(orderId: string): LiveDocument<OrderReview> {
  const all = useContext(OwnReviews);
  const single = useV4Review(all ? "" : orderId);
  if (!all) return single;
  const { rows, ...state } = all;
  return { ...state, value: rows.find((review) => review.orderId === orderId) ?? null };
}
