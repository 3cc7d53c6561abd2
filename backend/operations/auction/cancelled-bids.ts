/*
 * Tells the people concerned when a seller cancels bids on a lot: the member whose bids are gone,
 * the leader whose maximum was revealed, and staff. Each function builds its text from the lot it
 * is given and sends it straight away, with a link to the lot. Nothing here changes bids or
 * prices.
 */
import type { AuctionListing } from "../../../src/auction/auction-listing";
import { auctionPaths } from "../../../src/base/paths";
import { formatTaka } from "../../../src/lib/money";
import type { Store } from "../../store";
import { notifyUsers } from "../account/notify-users";
import { alertStaff } from "../staff/alert-staff";

/** Needed because the bids also disappear from the member's own list. */
export function notifyOfCancelledBids(
  { id, title: name }: AuctionListing,
  userId: string,
  isBlocked: boolean,
  store: Store,
): void {
  // This sentence ends the message in both languages, so the member knows whether bidding again is
  // possible.
  const next = isBlocked
    ? {
        en: "The seller takes no more bids from your account.",
        bn: "বিক্রেতা আপনার অ্যাকাউন্ট থেকে আর বিড নেবেন না।",
      }
    : { en: "You can bid on it again.", bn: "আপনি আবার বিড করতে পারেন।" };
  const title = { en: "Your bids were cancelled", bn: "আপনার বিড বাতিল হয়েছে" };
  const body = {
    en: `The seller of "${name}" cancelled your bids, so they don't count any more. ${next.en}`,
    bn: `"${name}": বিক্রেতা আপনার বিডগুলো বাতিল করেছেন, তাই সেগুলো আর ধরা হবে না। ${next.bn}`,
  };
  // as const keeps the type as the exact word "auction_cancelled" instead of widening it to any
  // string.
  const news = {
    userId,
    type: "auction_cancelled",
    title,
    body,
    link: auctionPaths.lot(id),
  } as const;
  notifyUsers([{ ...news, byLetter: true }], store);
}

/** Asks the leader to enter their maximum again, because others have seen it. */
export function notifyOfRevealedMaximum(
  { id, title, currentBidBdt }: AuctionListing,
  userId: string,
  store: Store,
): void {
  // The price is read from the lot passed in. For "You lead at" to be true, that lot must already
  // have the price recalculated without the cancelled bids.
  const price = formatTaka(currentBidBdt);
  const body = {
    en: `The seller cancelled a bid on "${title}" that had shown how much you would pay. You lead at ${price}, and we bid no more for you until you enter your maximum again.`,
    bn: `"${title}": বিক্রেতা একটি বিড বাতিল করেছেন, যেটি থেকে আপনার ম্যাক্স বিড বোঝা যাচ্ছিল। আপনি ${price} দিয়ে এগিয়ে আছেন। ম্যাক্স বিড আবার না দিলে আপনার হয়ে আর বিড করব না।`,
  };
  const news = { userId, type: "auction_max_shown", body, link: auctionPaths.lot(id) } as const;
  notifyUsers([{ ...news, byLetter: true }], store);
}

/** Alerts staff: sellers who do this often may be bidding on their own lots. */
export function alertOfCancelledLeader(
  { id, title, currentBidBdt }: AuctionListing,
  after: AuctionListing,
  store: Store,
): void {
  // The lot is needed in two states, because the body shows the fall in price: a bid of 500 that
  // drops to 300 appears as the first amount, an arrow and the second. The tag contains the lot's
  // id, so repeated alerts about one lot share a tag and those about different lots don't.
  alertStaff(store, "marketplace", {
    title: "A seller cancelled the leading bid",
    body: `${title} · ${formatTaka(currentBidBdt)} → ${formatTaka(after.currentBidBdt)}`,
    link: auctionPaths.lot(id),
    tag: `cancelled-leader-${id}`,
  });
}
