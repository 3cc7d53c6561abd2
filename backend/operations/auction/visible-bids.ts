import type { AuctionBid } from "../../../src/auction/auction-bid";
import type { AuctionListing } from "../../../src/auction/auction-listing";
import type { LeaderAndPrice, Maximum } from "./leader-and-price";

/** The public part of a bid. */
export type VisibleBid = Pick<AuctionBid, "bidderId" | "amountBdt" | "auto" | "createdAt" | "seq">;

/**
 * Sorts bids by amount, because prices only rise. Of two equal bids, the leading one is higher.
 */
const seqOf = (amountBdt: number, leads: boolean): number => 2 * amountBdt + (leads ? 1 : 0);

type NewBid = Omit<VisibleBid, "seq" | "auto">;

/** A bid that leads. */
export const leadingBid = (bid: NewBid, auto = false): VisibleBid => ({
  ...bid,
  auto,
  seq: seqOf(bid.amountBdt, true),
});

const beatenBid = (bid: NewBid, auto = false): VisibleBid => ({
  ...bid,
  auto,
  seq: seqOf(bid.amountBdt, false),
});

/** The new public bids that a new maximum causes, with their prices. */
export function visibleBids(
  lot: Pick<AuctionListing, "currentBidBdt">,
  { bidderId, maxBidBdt }: Maximum,
  leader: Maximum | undefined,
  { leaderId, priceBdt }: LeaderAndPrice,
  { bids, now: createdAt }: { bids: readonly VisibleBid[]; now: number },
): VisibleBid[] {
  const isHigher = priceBdt > lot.currentBidBdt;
  if (leaderId === bidderId) {
    const isRaise = leader?.bidderId === bidderId;
    if (isRaise && !isHigher) return [];
    const own = leadingBid({ bidderId, amountBdt: priceBdt, createdAt }, isRaise);
    if (!leader || isRaise || leader.maxBidBdt <= lot.currentBidBdt) return [own];
    const { bidderId: beatenId, maxBidBdt: amountBdt } = leader;
    return [beatenBid({ bidderId: beatenId, amountBdt, createdAt }, true), own];
  }
  // If a higher bid arrived first, this one is listed right below it.
  const crossed = bids.filter(({ amountBdt }) => amountBdt >= maxBidBdt);
  const before = Math.min(createdAt, ...crossed.map((bid) => bid.createdAt));
  const own = beatenBid({ bidderId, amountBdt: maxBidBdt, createdAt: before });
  if (!isHigher) return [own];
  return [own, leadingBid({ bidderId: leaderId ?? "", amountBdt: priceBdt, createdAt }, true)];
}
