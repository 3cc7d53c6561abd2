/*
 * Takes a member's maximum for a lot, refuses it if a rule forbids it, and otherwise works out the
 * new leader and price. Reading and checking come first and are gathered in a Round; then one
 * write stores the maximum and either sells the lot at the buy-it-now price or lets the maximums
 * compete. The answer is built from the lot as that write leaves it. A repeated request is
 * recognised before the check that bidding is still open, since the first one may have ended it.
 */
import type { AuctionBid } from "../../../src/auction/auction-bid";
import type { AuctionListing } from "../../../src/auction/auction-listing";
import { AUCTION_EXTENSION_MINUTES } from "../../../src/auction/auction-schedule";
import { auctionNextMinimumBid } from "../../../src/auction/bid-steps";
import type { PlacedBid } from "../../../src/auction/operations";
import { formatTaka } from "../../../src/lib/money";
import { MINUTE_MS, SECOND_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { isSamePerson } from "../../same-person";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { maySell } from "../shop/sellers";
import { findLeaderAndPrice, type Maximum } from "./leader-and-price";
import { checkBidder } from "./may-bid";
import { sellLot } from "./sell-lot";
import {
  addBids,
  highestBidsOn,
  lotPath,
  maximumPath,
  maximumsOn,
  reserveOf,
  storedLot,
} from "./stored-lots";
import { leadingBid, visibleBids } from "./visible-bids";

/** Without a limit, two members with absurd bids could block a sale. */
const MOST_BDT = 100_000_000;

const EXTENSION_MS = AUCTION_EXTENSION_MINUTES * MINUTE_MS;

/**
 * Bids sent at the same time may arrive in any order. Within this time after a higher bid, lower
 * ones still count, because the price depends only on the maximums.
 */
const CROSSING_MS = 5 * SECOND_MS;

/** The state of the bidding when a member enters a maximum. */
type Round = {
  lot: AuctionListing;
  /** Bids that may have been sent at the same time, and the highest one before them. */
  bids: readonly AuctionBid[];
  /**
   * These are read before the new maximum is stored, so the member's earlier one may still be
   * among them.
   */
  maximums: readonly Maximum[];
  mine: Maximum;
  now: number;
};

const hasBegun = ({ status }: AuctionListing): boolean =>
  status !== "draft" && status !== "pending_review";

/** The answer to the member, according to the lot's current state. */
function resultFor(lot: AuctionListing, mine: Maximum, isRaise = false): PlacedBid {
  // A member who doesn't lead gets "outbid" whatever else is true, even when somebody else has
  // bought the lot.
  const leading = lot.currentBidderId === mine.bidderId;
  const outcome = lot.endedReason === "buy_now" ? "buy_now" : isRaise ? "raised_max" : "leading";
  return {
    outcome: leading ? outcome : "outbid",
    priceBdt: lot.currentBidBdt,
    leading,
    myMaxBdt: mine.maxBidBdt,
    reserveMet: lot.reserveMet,
  };
}

/**
 * Refuses a maximum that is too low. One equal to the member's own doesn't get here, because
 * placeBid has already answered it as a repeat.
 */
function checkAmount({ lot, bids, mine, now }: Round, own: Maximum | undefined): void {
  const { currentBidderId, currentBidBdt, startingBidBdt } = lot;
  if (own && own.maxBidBdt > mine.maxBidBdt) {
    const known = formatTaka(own.maxBidBdt);
    reject("failed-precondition", {
      en: `Your maximum is already ${known}. Enter a higher one.`,
      bn: `আপনার ম্যাক্স বিড আগেই ${known}। আরও বেশি লিখুন।`,
    });
  }
  // A leader who raises competes with nobody, so anything above their own maximum will do, without
  // a minimum step.
  if (own && currentBidderId === own.bidderId) return;
  // A bid younger than five seconds doesn't count against this one. With 2,000 and 2,050 listed a
  // moment ago on a new lot, seen is empty, seenBdt is 0 and 2,020 passes; five seconds later it
  // would be refused.
  const seen = bids.filter(({ createdAt }) => createdAt <= now - CROSSING_MS);
  const seenBdt = Math.max(0, ...seen.map(({ amountBdt }) => amountBdt));
  if (mine.maxBidBdt >= auctionNextMinimumBid(seen.length > 0, seenBdt, startingBidBdt)) return;
  // The error quotes the current price, newest bids included, and not the older one that the bid
  // was measured against.
  const least = auctionNextMinimumBid(bids.length > 0, currentBidBdt, startingBidBdt);
  const price = formatTaka(currentBidBdt);
  const [known, knownBn] =
    bids.length > 0 ? [`The price is now ${price}. `, `দাম এখন ${price}। `] : ["", ""];
  reject("failed-precondition", {
    en: `${known}Enter at least ${formatTaka(least)}.`,
    bn: `${knownBn}কমপক্ষে ${formatTaka(least)} লিখুন।`,
  });
}

function outbid(batch: Batch, store: Store, { lot, bids, maximums, mine, now }: Round): void {
  const { hasReserve, bidCount, autoExtend, closesAt } = lot;
  const reserveBdt = reserveOf(store, lot);
  // The new maximum replaces the member's earlier one. With both in the list, they would compete
  // against themselves.
  const others = maximums.filter(({ bidderId }) => bidderId !== mine.bidderId);
  const standing = findLeaderAndPrice([...others, mine], { ...lot, reserveBdt });
  const leader = maximums.find(({ bidderId }) => bidderId === lot.currentBidderId);
  const shown = visibleBids(lot, mine, leader, standing, { bids, now });
  // Without a new public bid, as when a leader raises, nothing is extended. The extension is added
  // to the old closing time: with one second left, the auction then ends in 5 minutes and 1
  // second.
  const isLate = autoExtend && shown.length > 0 && closesAt - now <= EXTENSION_MS;
  addBids(batch, lot.id, shown);
  batch.update(lotPath(lot.id), {
    currentBidBdt: standing.priceBdt,
    currentBidderId: standing.leaderId,
    bidCount: bidCount + shown.length,
    reserveMet: hasReserve && standing.priceBdt >= reserveBdt,
    ...(isLate && { closesAt: new Time(closesAt + EXTENSION_MS) }),
    updatedAt: new Time(now),
  });
}

/**
 * Sells the lot for mine.maxBidBdt, which placeBid has cut to the buy-it-now price. sellLot
 * doesn't write bidCount or reserveMet, so both are written here.
 */
function buyNow(batch: Batch, store: Store, { lot, mine, now }: Round): void {
  const sale = { bidderId: mine.bidderId, amountBdt: mine.maxBidBdt };
  addBids(batch, lot.id, [leadingBid({ ...sale, createdAt: now })]);
  const reserveMet = lot.hasReserve && sale.amountBdt >= reserveOf(store, lot);
  batch.update(lotPath(lot.id), { bidCount: lot.bidCount + 1, reserveMet });
  sellLot(batch, lot, sale, { now, endedReason: "buy_now" });
}

/** Stores a member's maximum and bids for them only as much of it as needed. */
export function placeBid(
  { listingId, maxBidBdt }: { listingId: string; maxBidBdt: number },
  { caller, store, now }: OperationContext,
): PlacedBid {
  const bidderId =
    caller.uid ?? reject("unauthenticated", { en: "Sign in to bid.", bn: "বিড করতে সাইন ইন করুন।" });
  if (!Number.isSafeInteger(maxBidBdt) || maxBidBdt <= 0) {
    reject("invalid-argument", {
      en: "Enter your bid as a whole number of Taka.",
      bn: "বিড টাকার পূর্ণ সংখ্যায় লিখুন।",
    });
  }
  if (maxBidBdt > MOST_BDT)
    reject("invalid-argument", {
      en: `Enter at most ${formatTaka(MOST_BDT)}.`,
      bn: `সর্বোচ্চ ${formatTaka(MOST_BDT)} লিখতে পারবেন।`,
    });
  const lot = storedLot(store, listingId);
  if (!lot || !hasBegun(lot))
    return reject("not-found", { en: "This lot could not be found.", bn: "লটটি পাওয়া যায়নি।" });
  if (lot.sellerId === bidderId) {
    reject("permission-denied", {
      en: "This is your own listing, so you can't bid on it.",
      bn: "এটি আপনার নিজের পণ্য, তাই এতে বিড করতে পারবেন না।",
    });
  }
  if (isSamePerson(store, lot.sellerId, bidderId)) {
    reject("permission-denied", {
      en: "Its seller has the same phone number or address as you, so you can't bid on it. Is that a mistake? Write to us.",
      bn: "বিক্রেতার আর আপনার ফোন নম্বর বা ঠিকানা একই, তাই এতে বিড করতে পারবেন না। ভুল মনে হলে আমাদের লিখুন।",
    });
  }
  const buyNowBdt = lot.buyNowPriceBdt ?? Number.POSITIVE_INFINITY;
  const isBought = maxBidBdt >= buyNowBdt;
  // A member who enters 20,000 on a lot with a buy-it-now price of 8,000 pays 8,000. Without such
  // a price, the minimum with infinity leaves the maximum as it is.
  const neededBdt = Math.min(maxBidBdt, buyNowBdt);
  const maximums = maximumsOn(store, lot.id);
  const own = maximums.find((maximum) => maximum.bidderId === bidderId);
  // The same request again: the first answer was lost.
  if (own?.maxBidBdt === neededBdt) return resultFor(lot, own);
  if (lot.status !== "open" || lot.closesAt <= now) {
    reject("failed-precondition", {
      en: "Bidding has ended on this lot.",
      bn: "এই লটে বিড করার সময় শেষ।",
    });
  }
  if (!maySell(store, lot.sellerId)) {
    reject("failed-precondition", {
      en: "Nobody can bid on this lot now.",
      bn: "এই লটে এখন বিড করা যাচ্ছে না।",
    });
  }
  checkBidder(caller, lot, store);

  // Numbers the maximums in the order they come in: 1 on a lot without any, then one above the
  // highest. A raise gets a new number, too.
  const seq = 1 + Math.max(0, ...maximums.map((maximum) => maximum.seq));
  const mine = { bidderId, maxBidBdt: neededBdt, seq };
  const bids = highestBidsOn(store, lot.id, now - CROSSING_MS);
  const round = { lot, bids, maximums, mine, now };
  if (!isBought) checkAmount(round, own);
  return store.write((batch) => {
    const updatedAt = new Time(now);
    batch.set(maximumPath(lot.id, bidderId), { ...mine, listingId: lot.id, updatedAt });
    if (isBought) buyNow(batch, store, round);
    else outbid(batch, store, round);
    // Here lot is still the state before the write, which tells whether the member already led.
    // The answer needs the new price and leader, so it reads the lot from the batch.
    const isRaise = own !== undefined && lot.currentBidderId === bidderId;
    return resultFor(storedLot(batch, lot.id) ?? lot, mine, isRaise);
  });
}
