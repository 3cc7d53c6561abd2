import type { AuctionListing } from "../../../src/auction/auction-listing";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { findLeaderAndPrice } from "./leader-and-price";
import {
  addBids,
  bidsOn,
  deleteBid,
  lotPath,
  maximumPath,
  maximumsOn,
  reserveOf,
} from "./stored-lots";
import { leadingBid } from "./visible-bids";

/**
 * Removes a member from the bidding and recalculates the price without their bids. If those bids
 * revealed part of the leader's maximum, the leader's maximum is reset to the current price and
 * the leader's id is returned. Otherwise a seller could find out how much the leader would pay
 * with a friend's bids.
 */
export function cancelBidder(
  batch: Batch,
  store: Store,
  lot: AuctionListing,
  { bidderId, now }: { bidderId: string; now: number },
): string | null {
  const reserveBdt = reserveOf(store, lot);
  const maximums = maximumsOn(store, lot.id).filter((maximum) => maximum.bidderId !== bidderId);
  const { leaderId, priceBdt } = findLeaderAndPrice(maximums, { ...lot, reserveBdt });

  const bids = bidsOn(store, lot.id);
  // The leader's higher bids only answered the removed member.
  const kept = bids.filter((bid) => bid.bidderId !== bidderId && bid.amountBdt <= priceBdt);
  const gone = bids.filter((bid) => !kept.includes(bid));
  for (const bid of gone) deleteBid(batch, bid);
  const isShown = kept.some((bid) => bid.bidderId === leaderId && bid.amountBdt === priceBdt);
  const missing =
    leaderId && !isShown
      ? [leadingBid({ bidderId: leaderId, amountBdt: priceBdt, createdAt: now }, true)]
      : [];
  addBids(batch, lot.id, missing);

  batch.delete(maximumPath(lot.id, bidderId));
  batch.update(lotPath(lot.id), {
    currentBidBdt: priceBdt,
    currentBidderId: leaderId,
    bidCount: kept.length + missing.length,
    reserveMet: lot.hasReserve && leaderId !== null && priceBdt >= reserveBdt,
    updatedAt: new Time(now),
  });

  if (!leaderId || !gone.some((bid) => bid.bidderId === leaderId)) return null;
  const agreed = { maxBidBdt: priceBdt, updatedAt: new Time(now) };
  batch.update(maximumPath(lot.id, leaderId), agreed);
  return leaderId;
}
