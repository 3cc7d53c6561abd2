/*
 * Decides whether a member may bid on a seller's lot and throws at the first rule that is broken.
 * Blocks come first, then contact details, then ratings, which are added up only if the seller
 * limits them.
 */
import type { AuctionListing } from "../../../src/auction/auction-listing";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import type { Store } from "../../store";
import { ratingsOf } from "./ratings";

/**
 * The seller's id comes first; swapped, the same two ids name another block.
 */
export const blockPath = (sellerId: string, memberId: string): string =>
  `v4AuctionBlocks/${sellerId}__${memberId}`;

const MIN_RATINGS = 5;
const MAX_BAD_SHARE = 0.2;

/** Throws if the seller has blocked this member. */
export function checkBidder(
  { uid, emailVerified }: Visitor,
  { sellerId, bidderLimits }: AuctionListing,
  store: Store,
): void {
  const memberId = uid ?? "";
  if (store.get(blockPath(sellerId, memberId))) {
    reject("permission-denied", {
      en: "The seller does not accept bids from your account.",
      bn: "দুঃখিত, এই বিক্রেতা আপনার অ্যাকাউন্ট থেকে বিড নেন না।",
    });
  }
  // A lot without limits leaves all three undefined, so only the block applies.
  const { negativeScore, badRatio, verifiedOnly } = bidderLimits ?? {};
  if (verifiedOnly && !(emailVerified && store.get(`v4Users/${memberId}`)?.phone)) {
    reject("failed-precondition", {
      en: "The seller accepts only members with a confirmed email and a phone number. Add them on your profile page, then bid.",
      bn: "বিক্রেতা শুধু তাঁদের বিড নেন, যাঁদের ইমেইল কনফার্ম করা ও ফোন নম্বর দেওয়া আছে। প্রোফাইলে এগুলো দিয়ে আবার বিড করুন।",
    });
  }
  if (!negativeScore && !badRatio) return;
  const { good, neutral, bad } = ratingsOf(store, memberId).total;
  const count = good + neutral + bad;
  // A negative score needs no minimum: a single bad rating is enough. The share needs five: one
  // bad of five is 0.2 and passes, two are 0.4 and don't.
  const isRatedBadly =
    (negativeScore && good - bad < 0) ||
    (badRatio && count >= MIN_RATINGS && bad / count > MAX_BAD_SHARE);
  if (isRatedBadly) {
    reject("failed-precondition", {
      en: "The seller does not accept bids from members with your ratings.",
      bn: "দুঃখিত, আপনার রেটিংয়ের কারণে এই বিক্রেতা বিড নিচ্ছেন না।",
    });
  }
}
