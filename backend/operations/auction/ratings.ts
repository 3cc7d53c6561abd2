/*
 * Collects the auction ratings that a member has received and turns them into counts, a score, a
 * percentage and a list of recent ones with the member's replies. They come from two collections,
 * one for deals as a seller and one for deals as a buyer, and are brought to one shape before they
 * are counted. The sums are worked out from the ratings on each call.
 */
import type { MemberRating, MemberRatings } from "../../../src/auction/operations";
import { goodRatingPercent, type RatingCounts } from "../../../src/auction/rating-counts";
import { asNumber, asText } from "../../../src/lib/records";
import { DAY_MS, toMillis } from "../../../src/lib/time";
import { reviewerName } from "../../../src/order/order-review";
import { RATING_LEVELS, ratingLevelOf } from "../../../src/order/rating-levels";
import type { Filter } from "../../platform/query";
import type { Store, StoredRow } from "../../store";
import type { OperationContext } from "../handlers";

const WINDOWS = [
  { label: { en: "Last 30 days", bn: "গত ৩০ দিন" }, days: 30 },
  { label: { en: "Last 6 months", bn: "গত ৬ মাস" }, days: 182 },
  { label: { en: "Last 12 months", bn: "গত ১২ মাস" }, days: 365 },
];

const MOST_RECENT = 50;

type Rating = Omit<MemberRating, "reply">;

const countsOf = (ratings: readonly Rating[]): RatingCounts => {
  // This relies on RATING_LEVELS holding good, neutral and bad in this order.
  const [good, neutral, bad] = RATING_LEVELS.map(
    (level) => ratings.filter((rating) => rating.level === level).length,
  );
  return { good: good ?? 0, neutral: neutral ?? 0, bad: bad ?? 0 };
};

const toRating = ({ id, data }: StoredRow): Rating => ({
  id,
  level: ratingLevelOf(asNumber(data.rating)),
  atMs: toMillis(data.createdAt),
  comment: asText(data.comment),
  itemTitle: asText(data.itemTitle),
});

const isOf = (field: string, value: string): Filter => ({ field, op: "==", value });

/** Ratings that a member received, as a seller and as a buyer. */
function findRatings(store: Store, uid: string): { asSeller: Rating[]; asBuyer: Rating[] } {
  const ofSeller = store.find({
    collection: "v4Reviews",
    where: [isOf("sellerId", uid), isOf("kind", "auction")],
  });
  // A buyer's rating has the same id as its order, and the order tells whether the deal was an
  // auction. If the order isn't found, the rating is left out.
  const ofBuyer = store.find({ collection: "v4BuyerRatings", where: [isOf("buyerId", uid)] });
  return {
    asSeller: ofSeller.filter(({ data }) => data.hidden !== true).map(toRating),
    asBuyer: ofBuyer
      .filter(({ id }) => store.get(`v4Orders/${id}`)?.kind === "auction")
      .map(toRating),
  };
}

export function ratingsOf(store: Store, uid: string): { total: RatingCounts } {
  const { asSeller, asBuyer } = findRatings(store, uid);
  return { total: countsOf([...asSeller, ...asBuyer]) };
}

/**
 * The member's id is part of the path, so both sides of one deal can reply, each to their own
 * rating.
 */
export const replyPath = (orderId: string, uid: string): string =>
  `v4RatingReplies/${orderId}__${uid}`;

export function auctionRatings(
  { uid: asked }: { uid: string },
  { store, now }: OperationContext,
): MemberRatings {
  const uid = asText(asked);
  const { asSeller, asBuyer } = findRatings(store, uid);
  // The newest come first, so that the recent list can be cut from the front. The counts use the
  // whole list, not just those 50.
  const all = [...asSeller, ...asBuyer].sort((a, b) => b.atMs - a.atMs);
  const total = countsOf(all);
  const shop = store.get(`v4SellerStores/${uid}`);
  // A store that isn't published, or has no name, gives an empty text here, and the member's own
  // name is used instead.
  const storeName = shop?.status === "published" ? asText(shop.displayName) : "";
  return {
    name: storeName || reviewerName(asText(store.get(`v4Users/${uid}`)?.fullName)),
    summary: {
      score: total.good - total.bad,
      goodPct: goodRatingPercent(total),
      total,
      asSeller: countsOf(asSeller),
      asBuyer: countsOf(asBuyer),
      windows: WINDOWS.map(({ label, days }) => ({
        label,
        counts: countsOf(all.filter(({ atMs }) => now - atMs <= days * DAY_MS)),
      })),
    },
    recent: all.slice(0, MOST_RECENT).map((rating) => ({
      ...rating,
      reply: asText(store.get(replyPath(rating.id, uid))?.text),
    })),
  };
}
