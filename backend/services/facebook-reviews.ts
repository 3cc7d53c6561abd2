/*
 * Reads the rating and reviews of the business's Facebook page and keeps a summary in one document
 * of the store. `readFacebookReviews` asks for the page's totals, then gathers the reviews page by
 * page, and writes once at the end, so an error on the way leaves the previous reading untouched.
 * `facebookReviewsProblem` looks only at whether that document exists, not at its age.
 */
import { asList, asNumber, asRecord, asText } from "../../src/lib/records";
import { DAY_MS, toMillis } from "../../src/lib/time";
import { IS_LOCAL } from "../../src/platform/settings";
import { SOCIAL_ACCOUNTS } from "../../src/platform/team-accounts";
import type { Store } from "../store";
import { askMeta, type MetaSender, metaSender } from "./meta";

/** The latest reviews read from the business's Facebook page. */
export const FACEBOOK_READING = "socialReviews/facebook";

/** Meta sends at most 100 reviews at once. */
const MOST_PAGES = 10;
/**
 * Limits only the stored texts. The counts of recommendations cover all reviews fetched, at most
 * 10 × 100 = 1,000.
 */
const SHOWN = 30;

async function fetchReviews(sender: MetaSender) {
  const page = SOCIAL_ACCOUNTS.facebookId;
  const fields = "recommendation_type,review_text,created_time,reviewer{name}";
  const reviews: Record<string, unknown>[] = [];
  let after = "";
  for (let read = 0; read < MOST_PAGES; read++) {
    // `after` is empty in the first round, which leaves the parameter out and starts at the first
    // page.
    const path = `${page}/ratings?limit=100&fields=${fields}${after && `&after=${after}`}`;
    const { data, paging } = await askMeta(sender, path);
    reviews.push(...asList(data).map(asRecord));
    // The last page can still carry a cursor, so the cursor is used only if there is also a
    // `next`; otherwise `after` becomes empty and the loop ends.
    after = asText(asRecord(paging).next) && asText(asRecord(asRecord(paging).cursors).after);
    if (!after) break;
  }
  return reviews;
}

/** Reads the reviews of the Facebook page once a day. */
export async function readFacebookReviews(
  store: Store,
  now = Date.now(),
  sender = metaSender(store),
): Promise<void> {
  const { updatedAt } = asRecord(store.get(FACEBOOK_READING));
  // `updatedAt` changes only with a complete reading, so a failed one can be tried again at the
  // next call, without waiting a day.
  if (!sender.token || now - toMillis(updatedAt) < DAY_MS) return;
  const { overall_star_rating, rating_count } = await askMeta(
    sender,
    `${SOCIAL_ACCOUNTS.facebookId}?fields=overall_star_rating,rating_count`,
  );
  const reviews = await fetchReviews(sender);
  const count = (type: string) =>
    reviews.filter(({ recommendation_type }) => recommendation_type === type).length;
  store.write((batch) =>
    batch.set(FACEBOOK_READING, {
      rating: asNumber(overall_star_rating) || null,
      ratingCount: asNumber(rating_count),
      recommend: count("positive"),
      notRecommend: count("negative"),
      reviews: reviews
        .filter(({ review_text }) => asText(review_text))
        .slice(0, SHOWN)
        .map(({ reviewer, review_text, created_time }) => ({
          name: asText(asRecord(reviewer).name),
          text: asText(review_text),
          at: asText(created_time),
        })),
      updatedAt: new Date(now).toISOString(),
    }),
  );
}

/** Why the site shows no reviews from Facebook; empty if it does. */
export function facebookReviewsProblem(store: Pick<Store, "get">): string {
  if (IS_LOCAL || store.get(FACEBOOK_READING)) return "";
  return "They have not been read yet. This needs META_ACCESS_TOKEN and VITE_FACEBOOK_PAGE_ID.";
}
