import { useEffect, useState } from "react";
import { FACEBOOK_REVIEWS_PAGE_URL } from "../../base/contact-info";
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

/** Asked for once; null until the answer has come. */
export function useFacebookReviews(): FacebookReviewsSummary | null {
  const [summary, setSummary] = useState<FacebookReviewsSummary | null>(null);
  useEffect(() => {
    const asked = new AbortController();
    askWorker<FacebookReviewsSummary>("/fb-reviews", {
      method: "GET",
      signal: asked.signal,
    }).then((answer) => {
      if (!asked.signal.aborted) setSummary(answer.ok ? answer.data : UNREACHABLE);
    });
    return () => asked.abort();
  }, []);
  return summary;
}
