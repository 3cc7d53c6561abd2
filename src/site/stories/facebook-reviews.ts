import { FACEBOOK_REVIEWS_PAGE_URL } from "../../base/contact-info";
import type { LiveDocument } from "../../platform/live";
import { useRequest } from "../../platform/use-request";
import { callWorker } from "../../platform/worker";

/** The reviews on the business's Facebook page. */
export type FacebookReviewsSummary = {
  available: boolean;
  /** The reason why they aren't available. */
  reason: string;
  /** From 1 to 5. */
  rating: number | null;
  ratingCount: number;
  recommend: number;
  notRecommend: number;
  /** `at` is a date as text, or empty. */
  reviews: { name: string; text: string; at: string }[];
  pageUrl: string;
  updatedAt: string;
};

const UNREACHABLE: FacebookReviewsSummary = {
  available: false,
  reason: "unreachable",
  rating: null,
  ratingCount: 0,
  recommend: 0,
  notRecommend: 0,
  reviews: [],
  pageUrl: FACEBOOK_REVIEWS_PAGE_URL,
  updatedAt: "",
};

/**
 * Loads the Facebook reviews. Errors are never shown: visitors can still open the Facebook page.
 */
export const useFacebookReviews = (): LiveDocument<FacebookReviewsSummary> =>
  useRequest("all", async () => {
    const answer = await callWorker<FacebookReviewsSummary>("/fb-reviews", { method: "GET" });
    return { ok: true, data: answer.ok ? answer.data : UNREACHABLE };
  });
