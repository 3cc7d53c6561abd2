import type { AuctionListing } from "../../../src/auction/auction-listing";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { standingOf } from "./standing";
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
 * Takes a member out of the bidding, as if the others had bid alone. Answers who leads now with a maximum
 * that this member's bids have laid open: no more than the present price is bid for them until they name
 * one again, or a seller could find out by a friend's bid how much there is to get.
 */
export function cancelBidder(
  batch: Batch,
  store: Store,
  lot: AuctionListing,
  { bidderId, now }: { bidderId: string; now: number },
): string | null {
  const reserveBdt = reserveOf(store, lot);
  const maximums = maximumsOn(store, lot.id).filter((maximum) => maximum.bidderId !== bidderId);
  const { leaderId, priceBdt } = standingOf(maximums, { ...lot, reserveBdt });

  const bids = bidsOn(store, lot.id);
  // Some were only needed against this member.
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
