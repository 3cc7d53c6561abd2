/*
 * Answers with the last stored reading of the Facebook reviews, without contacting Facebook
 * itself. Each field is brought to its expected type, so the page gets the same shape whether or
 * not a reading exists.
 */
import { FACEBOOK_REVIEWS_PAGE_URL } from "../../src/base/contact-info";
import { asList, asNumber, asRecord, asText } from "../../src/lib/records";
import type { FacebookReviewsSummary } from "../../src/site/stories/facebook-reviews";
import { FACEBOOK_READING } from "../services/facebook-reviews";
import type { Endpoint } from "./endpoint";

export const socialReviewEndpoints: Record<string, Endpoint> = {
  "GET /fb-reviews"(_input, { store }) {
    const reading = store.get(FACEBOOK_READING);
    const { rating, ratingCount, recommend, notRecommend, reviews, updatedAt } = asRecord(reading);
    // Without a reading, available is false and reason says why. A rating of 0 becomes null,
    // meaning that there is none, whereas counts may be 0.
    const summary: FacebookReviewsSummary = {
      available: reading !== null,
      reason: reading ? "" : "not_read",
      rating: asNumber(rating) || null,
      ratingCount: asNumber(ratingCount),
      recommend: asNumber(recommend),
      notRecommend: asNumber(notRecommend),
      reviews: asList(reviews)
        .map(asRecord)
        .map(({ name, text, at }) => ({ name: asText(name), text: asText(text), at: asText(at) })),
      pageUrl: FACEBOOK_REVIEWS_PAGE_URL,
      updatedAt: asText(updatedAt),
    };
    return { body: summary };
  },
};
