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

/** Takes a member out of the bidding, as if the others had bid alone. */
export function cancelBidder(
  batch: Batch,
  store: Store,
  lot: AuctionListing,
  { bidderId, now }: { bidderId: string; now: number },
): void {
  const reserveBdt = reserveOf(store, lot);
  const maximums = maximumsOn(store, lot.id).filter((maximum) => maximum.bidderId !== bidderId);
  const { leaderId, priceBdt } = standingOf(maximums, { ...lot, reserveBdt });

  const bids = bidsOn(store, lot.id);
  // Some were only needed against this member.
  const kept = bids.filter((bid) => bid.bidderId !== bidderId && bid.amountBdt <= priceBdt);
  for (const bid of bids) if (!kept.includes(bid)) deleteBid(batch, bid);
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
}
