import type { AuctionListing } from "../../../src/auction/auction-listing";
import { isPaidFor } from "../../../src/order/order-money";
import { isAt, UNPAID_ORDER_STATUSES } from "../../../src/order/status";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import type { Store } from "../../store";
import { findOrders } from "../order/stored-orders";
import { ratingsOf } from "./ratings";
import { findLots } from "./stored-lots";

export const blockPath = (sellerId: string, memberId: string): string =>
  `v4AuctionBlocks/${sellerId}__${memberId}`;

const MIN_RATINGS = 5;
const MAX_BAD_SHARE = 0.2;

/**
 * The most lots that a member can lead or have won before their first payment. Otherwise one
 * account could take all lots from the other bidders.
 */
const MAX_BEFORE_FIRST_PAYMENT = 5;

/** The same after a win that they didn't pay for. */
const MAX_AFTER_MISSED_PAYMENT = 2;

function checkUnpaidWins(store: Store, memberId: string, lotId: string): void {
  const own = findOrders(store, { field: "buyerId", op: "==", value: memberId });
  if (own.some(isPaidFor)) return;
  const hasMissed = own.some(({ cancelReason }) => cancelReason === "payment_overdue");
  const most = hasMissed ? MAX_AFTER_MISSED_PAYMENT : MAX_BEFORE_FIRST_PAYMENT;
  const won = own.filter((order) => order.kind === "auction" && isAt(UNPAID_ORDER_STATUSES, order));
  const led = findLots(store, { field: "currentBidderId", op: "==", value: memberId }).filter(
    ({ id, status }) => status === "open" && id !== lotId,
  );
  if (won.length + led.length < most) return;
  reject("failed-precondition", {
    en: `Until your first payment, you can lead or win up to ${most} lots at a time. Pay for one that you have won, then bid here.`,
    bn: `প্রথম পেমেন্টের আগে একসাথে সর্বোচ্চ ${most}টি লটে এগিয়ে থাকা বা জেতা যায়। জেতা একটি লটের পেমেন্ট করে এখানে বিড করুন।`,
  });
}

/** Throws if this member can't bid on the lot, because of its seller's wishes or unpaid wins. */
export function checkBidder(
  { uid, emailVerified }: Visitor,
  { id, sellerId, bidderLimits }: AuctionListing,
  store: Store,
): void {
  const memberId = uid ?? "";
  checkUnpaidWins(store, memberId, id);
  if (store.get(blockPath(sellerId, memberId))) {
    reject("permission-denied", {
      en: "The seller does not accept bids from your account.",
      bn: "দুঃখিত, এই বিক্রেতা আপনার অ্যাকাউন্ট থেকে বিড নেন না।",
    });
  }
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
