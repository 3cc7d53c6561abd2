/*
 * Compares a lot before and after a stored change and tells the seller and the bidders what it
 * means for them. `notifyOfLot` reads both states, `noticesOf` picks a builder by the change of
 * status, and the builder returns notices without writing them. Old "outbid" notices are then
 * deleted before the new ones go to `notifyUsers`. The limit on letters is the only state kept
 * between calls.
 */
import {
  type AuctionListing,
  requestedChange,
  toAuctionListing,
} from "../../../src/auction/auction-listing";
import { accountPaths, auctionPaths, sellerPaths } from "../../../src/base/paths";
import { formatBstDateTime, formatDayMonthClock } from "../../../src/lib/dhaka-dates";
import { formatTaka } from "../../../src/lib/money";
import { joinSentences } from "../../../src/lib/sentence";
import { HOUR_MS } from "../../../src/lib/time";
import { endSentence } from "../../../src/lib/words";
import { orderRef } from "../../../src/order/order-ref";
import { createRateLimit } from "../../rate-limits";
import type { Store, StoredChange } from "../../store";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import { biddersOn } from "./stored-lots";

type Words = Omit<StoredNotice, "userId" | "link">;

/**
 * Links to the lot by default. A builder that needs another page spreads the result and sets
 * `link` after it.
 */
const about = (lot: AuctionListing, userId: string, words: Words): StoredNotice => ({
  link: auctionPaths.lot(lot.id),
  ...words,
  userId,
});

const nameOf = ({ title }: AuctionListing): string => `"${title || "Untitled lot"}"`;

/** At most one such letter per hour. */
const outbidLetters = createRateLimit(1, HOUR_MS);

function outbidNotices(lot: AuctionListing, bidderId: string): StoredNotice {
  // The key holds both lot and member, so being outbid on a second lot still brings a letter
  // within the hour.
  const key = `${lot.id} ${bidderId}`;
  const now = Date.now();
  const byLetter = !outbidLetters.isReached(key, now);
  // Only a letter that is really due is counted, so notices without one don't use up the limit.
  // Because this counts while building, call the function only for a notice that will be sent.
  if (byLetter) outbidLetters.count(key, now);
  const [name, price] = [nameOf(lot), formatTaka(lot.currentBidBdt)];
  const [end, endBn] = [formatDayMonthClock(lot.closesAt), formatDayMonthClock(lot.closesAt, true)];
  const body = {
    en: `${name} is now at ${price}. To take the lead, bid again with a higher maximum by ${end}.`,
    bn: `${name}: এখন ${price}। এগিয়ে যেতে ${endBn}-এর মধ্যে আরও বেশি ম্যাক্স বিড দিন।`,
  };
  return about(lot, bidderId, { type: "auction_outbid", body, byLetter });
}

function biddingNotices(lot: AuctionListing, earlier: AuctionListing): StoredNotice[] {
  const { bidCount, sellerId, currentBidderId, closesAt } = lot;
  const name = nameOf(lot);
  // A relisted lot is open both before and after the change, so only the higher count gives it
  // away. This comes before the check of bids, which would return nothing for a lot without any.
  if (lot.relistCount > earlier.relistCount) {
    const title = { en: "Your lot was put up again", bn: "আপনার লট আবার নিলামে উঠেছে" };
    const body = {
      en: `Nobody bid on ${name}. It is open again until ${formatBstDateTime(closesAt)}.`,
      bn: `${name}: কেউ বিড করেননি। আবার বিড করা যাবে ${formatBstDateTime(closesAt, true)} পর্যন্ত।`,
    };
    return [about(lot, sellerId, { type: "auction_ended", title, body })];
  }
  // Other changes to an open lot, such as a new end time, concern nobody here.
  if (bidCount <= earlier.bidCount) return [];
  const leader = earlier.currentBidderId;
  const price = formatTaka(lot.currentBidBdt);
  const first = {
    en: `${name} has its first bid: ${price}.`,
    bn: `${name}: প্রথম বিড এসেছে, ${price}।`,
  };
  // Someone is outbid only if the lead changes hands. If Mina leads with 3,000 and Rafi enters
  // 2,000, the price rises but she still leads, so neither gets a notice. The seller hears only of
  // the first bid.
  return [
    ...(leader && leader !== currentBidderId ? [outbidNotices(lot, leader)] : []),
    ...(earlier.bidCount === 0
      ? [about(lot, sellerId, { type: "auction_bid_placed", body: first })]
      : []),
  ];
}

function soldNotices(lot: AuctionListing, bidders: string[]): StoredNotice[] {
  const [name, price] = [nameOf(lot), formatTaka(lot.finalPriceBdt)];
  const winner = lot.currentBidderId ?? "";
  const won = {
    en: `${name} is yours for ${price}. Enter your delivery details and pay within 3 days.`,
    bn: `${name}: ${price} দামে আপনি জিতেছেন। ডেলিভারি ঠিকানা দিয়ে ৩ দিনের মধ্যে পেমেন্ট করুন।`,
  };
  const sold = {
    en: `${name} was sold for ${price}. Wait with the parcel until Zemora has confirmed the payment.`,
    bn: `${name}: ${price} দামে বিক্রি হয়েছে। Zemora পেমেন্ট কনফার্ম না করা পর্যন্ত পাঠাবেন না।`,
  };
  const lost = {
    en: `${name} went to another bidder for ${price}.`,
    bn: `${name}: ${price} দামে অন্য একজন জিতেছেন।`,
  };
  // The order has the same id as the lot, so `lot.id` serves for the reference and both links.
  // Winner and seller go to the deal instead of the lot, and only these two notices ask for a
  // letter.
  return [
    {
      ...about(lot, winner, { type: "auction_won", body: won, byLetter: true }),
      ref: orderRef(lot.id),
      link: accountPaths.deal(lot.id),
    },
    {
      ...about(lot, lot.sellerId, { type: "auction_sold", body: sold, byLetter: true }),
      ref: orderRef(lot.id),
      link: sellerPaths.order(lot.id),
    },
    ...bidders
      .filter((bidderId) => bidderId !== winner)
      .map((bidderId) => about(lot, bidderId, { type: "auction_lost", body: lost })),
  ];
}

function unsoldNotices(lot: AuctionListing, bidders: string[]): StoredNotice[] {
  const name = nameOf(lot);
  // Any other reason than the reserve reads as an end without bids.
  const why =
    lot.endedReason === "reserve_not_met"
      ? { en: "ended below your reserve price", bn: "আপনার রিজার্ভ দামের নিচে শেষ হয়েছে" }
      : { en: "ended without bids", bn: "কেউ বিড করেননি" };
  const body = {
    en: `${name} ${why.en}. You can list it again from your auction listings.`,
    bn: `${name}: ${why.bn}। আপনার লটের লিস্ট থেকে আবার নিলামে দিতে পারেন।`,
  };
  const toSeller = about(lot, lot.sellerId, { type: "auction_ended", body, byLetter: true });
  // Without bids the list of bidders is empty, so this text only reaches people whose bids stayed
  // below the reserve.
  const text = {
    en: `${name} ended below the seller's reserve price, so it was not sold.`,
    bn: `${name}: বিক্রেতার রিজার্ভ দামের নিচে শেষ হয়েছে, তাই বিক্রি হয়নি।`,
  };
  return [
    { ...toSeller, link: accountPaths.selling },
    ...bidders.map((bidderId) => about(lot, bidderId, { type: "auction_ended", body: text })),
  ];
}

/** Only Zemora's cancellations need a notice: sellers can't cancel a lot with bids. */
function cancelledNotices(lot: AuctionListing, bidders: string[]): StoredNotice[] {
  if (lot.cancelledBy !== "admin") return [];
  const [name, reason] = [nameOf(lot), endSentence(lot.cancelReason)];
  // The reason is a sentence of its own, added only if there is one. Without a Bangla reason, the
  // Bangla text shows the English one.
  const body = joinSentences(
    { en: `Zemora cancelled the auction of ${name}.`, bn: `${name}: Zemora নিলামটি বাতিল করেছে।` },
    reason && { en: `Reason: ${reason}`, bn: `কারণ: ${lot.cancelReasonBn || reason}` },
  );
  // Only bidders are told that their bids are void; the seller gets the shorter text.
  const toBidder = joinSentences(body, {
    en: "Your bids on it are void.",
    bn: "আপনার বিডগুলো আর ধরা হবে না।",
  });
  const words: Words = { type: "auction_cancelled", body, byLetter: true };
  return [
    about(lot, lot.sellerId, words),
    ...bidders.map((bidderId) => about(lot, bidderId, { ...words, body: toBidder })),
  ];
}

function reviewedNotices(lot: AuctionListing, earlier: AuctionListing): StoredNotice[] {
  const { askSeller, sellerId, closesAt } = lot;
  const name = nameOf(lot);
  if (lot.status === "open") {
    const body = {
      en: `${name} is open for bidding until ${formatBstDateTime(closesAt)}.`,
      bn: `${name}: বিড করা যাবে ${formatBstDateTime(closesAt, true)} পর্যন্ত।`,
    };
    return [about(lot, sellerId, { type: "auction_approved", body, byLetter: true })];
  }
  // A request from an earlier round can still be stored with the lot. Only one with a new time
  // counts, or the seller would be asked for the same change again.
  const isAsked = askSeller && askSeller.atMs !== earlier.askSeller?.atMs;
  const body = isAsked
    ? joinSentences(
        {
          en: `Before ${name} can go live, please change this:`,
          bn: `${name}: নিলামে ওঠার আগে এটি বদলান:`,
        },
        requestedChange(lot),
      )
    : joinSentences(
        {
          en: `Zemora has put ${name} back among your drafts.`,
          bn: `${name}: Zemora এটি আপনার ড্রাফটে ফেরত দিয়েছে।`,
        },
        lot.heldBecause,
      );
  const news = about(lot, sellerId, { type: "auction_changes_needed", body, byLetter: true });
  return [{ ...news, link: accountPaths.selling }];
}

function noticesOf(lot: AuctionListing, earlier: AuctionListing, store: Store): StoredNotice[] {
  if (lot.status === earlier.status)
    return lot.status === "open" ? biddingNotices(lot, earlier) : [];
  // A lot cancelled during its review goes past this to `cancelledNotices`, with no bidders to
  // tell.
  if (earlier.status === "pending_review" && lot.status !== "cancelled") {
    return reviewedNotices(lot, earlier);
  }
  // For an unpaid lot, the bidders already know that it was sold.
  const bidders = earlier.status === "open" ? biddersOn(store, lot.id) : [];
  if (lot.status === "sold") return soldNotices(lot, bidders);
  if (lot.status === "expired_unsold") return unsoldNotices(lot, bidders);
  // A move to any other status, such as from an ended lot to a draft, sends nothing.
  return lot.status === "cancelled" ? cancelledNotices(lot, bidders) : [];
}

/** Deletes unread "outbid" notices, so that only the latest remains. */
function deleteUnreadOutbid({ userId, link }: StoredNotice, store: Store): void {
  // The link stands for the lot, so notices about other lots stay, and so do those already read.
  const where = Object.entries({ userId, link, type: "auction_outbid", read: false });
  const unread = store.find({
    collection: "v4Notifications",
    where: where.map(([field, value]) => ({ field, op: "==", value })),
  });
  store.write((batch) => {
    for (const { path } of unread) batch.delete(path);
  });
}

/** Notifies everyone involved about a change to a lot. */
export function notifyOfLot({ id, before, data }: StoredChange, store: Store): void {
  const news = noticesOf(toAuctionListing(id, data), toAuctionListing(id, before), store);
  // Has to run before `notifyUsers`: afterwards the same search would also find the new notice and
  // delete it.
  for (const one of news) if (one.type === "auction_outbid") deleteUnreadOutbid(one, store);
  notifyUsers(news, store);
}
