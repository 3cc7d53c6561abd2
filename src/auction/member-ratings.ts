import type { LiveDocument } from "../platform/live";
import { callOperation } from "../platform/operations";
import { useRequest } from "../platform/use-request";
import type { MemberRatings } from "./operations";

/** Cached until the page is closed. */
const known = new Map<string, MemberRatings>();

/** A member's ratings from auction deals. */
export function useAuctionRatings(uid: string | null | undefined): LiveDocument<MemberRatings> {
  const ratings = uid ? known.get(uid) : undefined;
  const answer = useRequest(ratings ? null : uid, async (asked) => {
    const result = await callOperation(
      "auctionRatings",
      { uid: asked },
      {
        tag: "[v4 auction] ratings failed:",
        fallback: {
          en: "These ratings could not be loaded. Check your connection and reload.",
          bn: "রেটিং লোড হয়নি। ইন্টারনেট সংযোগ দেখে পেজটি আবার লোড করুন।",
        },
        isRead: true,
      },
    );
    if (result.ok) known.set(asked, result.data);
    return result;
  });
  return ratings ? { ...answer, value: ratings, loading: false, failed: false } : answer;
}

/**
 * Updates the cache, so that a new reply is still visible when its author returns to the page.
 */
export function rememberReply(uid: string, orderId: string, reply: string): void {
  const ratings = known.get(uid);
  if (!ratings) return;
  const recent = ratings.recent.map((rating) =>
    rating.id === orderId ? { ...rating, reply } : rating,
  );
  known.set(uid, { ...ratings, recent });
}
