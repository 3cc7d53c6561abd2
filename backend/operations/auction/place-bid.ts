import type { AuctionListing } from "../../../src/auction/auction-listing";
import { AUCTION_EXTENSION_MINUTES } from "../../../src/auction/auction-schedule";
import { auctionNextMinimumBid } from "../../../src/auction/bid-steps";
import type { PlacedBid } from "../../../src/auction/operations";
import { formatTaka } from "../../../src/lib/money";
import { MINUTE_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { checkBidder } from "./may-bid";
import { sellLot } from "./sell-lot";
import { type Maximum, type Standing, standingOf } from "./standing";
import {
  addBids,
  lotPath,
  maximumPath,
  maximumsOn,
  type NewBid,
  reserveOf,
  storedLot,
} from "./stored-lots";

const EXTENSION_MS = AUCTION_EXTENSION_MINUTES * MINUTE_MS;

const hasBegun = ({ status }: AuctionListing): boolean =>
  status !== "draft" && status !== "pending_review";

/** What the member hears of a maximum, as the lot stands now. */
const placed = (lot: AuctionListing, mine: Maximum, isRaise = false): PlacedBid => {
  const leading = lot.currentBidderId === mine.bidderId;
  const outcome = lot.endedReason === "buy_now" ? "buy_now" : isRaise ? "raised_max" : "leading";
  return {
    outcome: leading ? outcome : "outbid",
    priceBdt: lot.currentBidBdt,
    leading,
    myMaxBdt: mine.maxBidBdt,
    reserveMet: lot.reserveMet,
  };
};

function checkAmount(lot: AuctionListing, { bidderId, maxBidBdt }: Maximum, own?: Maximum): void {
  const { bidCount, currentBidBdt, startingBidBdt } = lot;
  const isLeading = own !== undefined && lot.currentBidderId === bidderId;
  const least = isLeading
    ? own.maxBidBdt + 1
    : auctionNextMinimumBid(bidCount > 0, currentBidBdt, startingBidBdt);
  if (maxBidBdt >= least) return;
  const price = bidCount > 0 ? `The price is now ${formatTaka(currentBidBdt)}. ` : "";
  const why = isLeading ? `Your maximum is already ${formatTaka(own.maxBidBdt)}. ` : price;
  reject("failed-precondition", `${why}Enter at least ${formatTaka(least)}.`);
}

/** What everybody sees of a new maximum: who has outbid whom, and at what price. */
function visibleBids(
  lot: AuctionListing,
  { bidderId, maxBidBdt }: Maximum,
  leader: Maximum | undefined,
  { leaderId, priceBdt }: Standing,
): NewBid[] {
  const own = { bidderId, amountBdt: priceBdt, auto: false };
  if (leader?.bidderId === bidderId) {
    return priceBdt > lot.currentBidBdt ? [{ ...own, auto: true }] : [];
  }
  if (!leader) return [own];
  if (leaderId !== bidderId) {
    const answer = { bidderId: leader.bidderId, amountBdt: priceBdt, auto: true };
    return [{ ...own, amountBdt: maxBidBdt }, answer];
  }
  const last = { bidderId: leader.bidderId, amountBdt: leader.maxBidBdt, auto: true };
  return last.amountBdt > lot.currentBidBdt ? [last, own] : [own];
}

/** The price follows from all maximums together. */
function outbid(
  batch: Batch,
  store: Store,
  lot: AuctionListing,
  { mine, maximums, now }: { mine: Maximum; maximums: readonly Maximum[]; now: number },
): void {
  const { hasReserve, bidCount, autoExtend, closesAt } = lot;
  const reserveBdt = reserveOf(store, lot);
  const others = maximums.filter(({ bidderId }) => bidderId !== mine.bidderId);
  const standing = standingOf([...others, mine], { ...lot, reserveBdt });
  const leader = maximums.find(({ bidderId }) => bidderId === lot.currentBidderId);
  const bids = visibleBids(lot, mine, leader, standing);
  const isLate = autoExtend && bids.length > 0 && closesAt - now <= EXTENSION_MS;
  addBids(batch, lot.id, bids, { after: bidCount, now });
  batch.update(lotPath(lot.id), {
    currentBidBdt: standing.priceBdt,
    currentBidderId: standing.leaderId,
    bidCount: bidCount + bids.length,
    reserveMet: hasReserve && standing.priceBdt >= reserveBdt,
    ...(isLate && { closesAt: new Time(closesAt + EXTENSION_MS) }),
    updatedAt: new Time(now),
  });
}

function buyNow(batch: Batch, lot: AuctionListing, bidderId: string, now: number): void {
  const amountBdt = lot.buyNowPriceBdt ?? 0;
  const { bidCount } = lot;
  addBids(batch, lot.id, [{ bidderId, amountBdt, auto: false }], { after: bidCount, now });
  batch.update(lotPath(lot.id), { bidCount: bidCount + 1 });
  sellLot(batch, lot, { bidderId, amountBdt }, { now, endedReason: "buy_now" });
}

/** Takes the most that a member will pay for a lot, and bids for them as much of it as needed. */
export function placeBid(
  { listingId, maxBidBdt }: { listingId: string; maxBidBdt: number },
  { caller, store, now }: OperationContext,
): PlacedBid {
  const bidderId = caller.uid ?? reject("unauthenticated", "Sign in to bid.");
  if (!Number.isSafeInteger(maxBidBdt) || maxBidBdt <= 0) {
    reject("invalid-argument", "Enter your bid as a whole number of Taka.");
  }
  const lot = storedLot(store, listingId);
  if (!lot || !hasBegun(lot)) return reject("not-found", "This lot could not be found.");
  if (lot.sellerId === bidderId) {
    reject("permission-denied", "This is your own listing, so you can't bid on it.");
  }
  const maximums = maximumsOn(store, lot.id);
  const own = maximums.find((maximum) => maximum.bidderId === bidderId);
  // Sent again, because the answer was lost.
  if (own?.maxBidBdt === maxBidBdt) return placed(lot, own);
  if (lot.status !== "open" || lot.closesAt <= now) {
    reject("failed-precondition", "Bidding has ended on this lot.");
  }
  checkBidder(caller, lot, store);

  const buyNowBdt = lot.buyNowPriceBdt ?? Number.POSITIVE_INFINITY;
  const seq = 1 + Math.max(0, ...maximums.map((maximum) => maximum.seq));
  const mine = { bidderId, maxBidBdt: Math.min(maxBidBdt, buyNowBdt), seq };
  const isBought = maxBidBdt >= buyNowBdt;
  if (!isBought) checkAmount(lot, mine, own);
  const isRaise = own !== undefined && lot.currentBidderId === bidderId;
  return store.write((batch) => {
    const updatedAt = new Time(now);
    batch.set(maximumPath(lot.id, bidderId), { ...mine, listingId: lot.id, updatedAt });
    if (isBought) buyNow(batch, lot, bidderId, now);
    else outbid(batch, store, lot, { mine, maximums, now });
    return placed(storedLot(batch, lot.id) ?? lot, mine, isRaise);
  });
}
