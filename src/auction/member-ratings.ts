import type { LiveDocument } from "../platform/live";
import { callOperation } from "../platform/operations";
import { useRequest } from "../platform/use-request";
import type { MemberRatings } from "./operations";

/** Kept for as long as the page lives. */
const known = new Map<string, MemberRatings>();

/** How a member's deals at auctions were rated. */
export function useAuctionRatings(uid: string | null | undefined): LiveDocument<MemberRatings> {
  const ratings = uid ? known.get(uid) : undefined;
  const answer = useRequest(ratings ? null : uid, async (asked) => {
    const result = await callOperation(
      "auctionRatings",
      { uid: asked },
      {
        tag: "[v4 auction] ratings failed:",
        fallback: "These ratings could not be loaded. Check your connection and reload.",
      },
    );
    if (result.ok) known.set(asked, result.data);
    return result;
  });
  return ratings ? { ...answer, value: ratings, loading: false, failed: false } : answer;
}

/** So that a reply is still there when its writer comes back to the page. */
export function rememberReply(uid: string, orderId: string, reply: string): void {
  const ratings = known.get(uid);
  if (!ratings) return;
  const recent = ratings.recent.map((rating) =>
    rating.id === orderId ? { ...rating, reply } : rating,
  );
  known.set(uid, { ...ratings, recent });
}
