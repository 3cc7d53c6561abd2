import { FACEBOOK_REVIEWS_PAGE_URL } from "../../base/contact-info";
import type { LiveDocument } from "../../platform/live";
import { useRequest } from "../../platform/use-request";
import { askWorker } from "../../platform/worker";

/** What people say of the business on its Facebook page. */
export type FacebookReviewsSummary = {
  available: boolean;
  /** Why it is not available. */
  reason: string;
  /** Out of 5. */
  rating: number | null;
  ratingCount: number;
  recommend: number;
  notRecommend: number;
  /** `at` is a date as a text, or empty. */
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

/** Never fails: without an answer the page itself can still be opened. */
export const useFacebookReviews = (): LiveDocument<FacebookReviewsSummary> =>
  useRequest("all", async () => {
    const answer = await askWorker<FacebookReviewsSummary>("/fb-reviews", { method: "GET" });
    return { ok: true, data: answer.ok ? answer.data : UNREACHABLE };
  });
