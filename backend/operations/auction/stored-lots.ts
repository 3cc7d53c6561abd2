/*
 * Keeps the paths, queries and conversions for auction lots, their public bids and the members'
 * maximums in one place. The readers take just the store function that they need and turn rows
 * into typed values, while the writers add to a batch that the caller owns. Public bids and
 * maximums lie in separate collections, both tied to a lot by `listingId`.
 */
import { AUCTION_BID, type AuctionBid } from "../../../src/auction/auction-bid";
import { type AuctionListing, toAuctionListing } from "../../../src/auction/auction-listing";
import { asNumber, asText } from "../../../src/lib/records";
import type { Filter } from "../../platform/query";
import { Time } from "../../platform/values";
import type { Batch, Store, StoredRow } from "../../store";
import type { Maximum } from "./leader-and-price";
import type { VisibleBid } from "./visible-bids";

const LOTS = "v4AuctionListings";
const BIDS = "v4AuctionBids";
const MAXIMUMS = "v4AuctionMaxBids";

export const lotPath = (id: string): string => `${LOTS}/${id}`;
/**
 * The path is made of lot and bidder, so a member has one maximum per lot at this address.
 */
export const maximumPath = (lotId: string, bidderId: string): string =>
  `${MAXIMUMS}/${lotId}__${bidderId}`;

/**
 * The id may come straight from a request. An empty one or one with a slash, which would lead to
 * another path, gives null just like a lot that doesn't exist.
 */
export function storedLot({ get }: Pick<Store, "get">, id: unknown): AuctionListing | null {
  const data = asText(id) && !asText(id).includes("/") ? get(lotPath(asText(id))) : null;
  return data && toAuctionListing(asText(id), data);
}

export const findLots = ({ find }: Pick<Store, "find">, ...where: Filter[]): AuctionListing[] =>
  find({ collection: LOTS, where }).map(({ id, data }) => toAuctionListing(id, data));

const ofLot = (id: string): Filter[] => [{ field: "listingId", op: "==", value: id }];

/**
 * The id comes last, so that the row's own id wins over a field of that name.
 */
const toBid = ({ id, data }: StoredRow): AuctionBid => ({ ...AUCTION_BID(data), id });

export const bidsOn = ({ find }: Pick<Store, "find">, lotId: string): AuctionBid[] =>
  find({ collection: BIDS, where: ofLot(lotId) }).map(toBid);

/** The highest bids on a lot: enough to include the highest one that existed at `thereAt`. */
export function highestBidsOn(
  { find }: Pick<Store, "find">,
  lotId: string,
  thereAt: number,
): AuctionBid[] {
  const isLater: Filter = { field: "createdAt", op: ">", value: new Time(thereAt) };
  const later = find({ collection: BIDS, where: [...ofLot(lotId), isLater] });
  // With 3 later bids, the 4 highest are read. At most 3 of them can be later, so at least one was
  // there at `thereAt`, if the lot had any by then.
  return find({
    collection: BIDS,
    where: ofLot(lotId),
    orderBy: [{ field: "amountBdt", direction: "desc" }],
    limit: later.length + 1,
  }).map(toBid);
}

export const biddersOn = (store: Pick<Store, "find">, lotId: string): string[] => [
  ...new Set(bidsOn(store, lotId).map(({ bidderId }) => bidderId)),
];

export const maximumsOn = ({ find }: Pick<Store, "find">, lotId: string): Maximum[] =>
  find({ collection: MAXIMUMS, where: ofLot(lotId) }).map(({ data }) => ({
    bidderId: asText(data.bidderId),
    maxBidBdt: asNumber(data.maxBidBdt),
    seq: asNumber(data.seq),
  }));

/** 0 for a lot without a reserve price. */
export const reserveOf = (
  { get }: Pick<Store, "get">,
  { id, hasReserve }: Pick<AuctionListing, "id" | "hasReserve">,
): number => (hasReserve ? asNumber(get(`v4AuctionReserves/${id}`)?.reservePriceBdt) : 0);

export function addBids(batch: Batch, listingId: string, bids: readonly VisibleBid[]): void {
  for (const bid of bids) {
    // The time goes from milliseconds to a Time, the type that `highestBidsOn` compares with.
    batch.add(BIDS, { ...bid, listingId, createdAt: new Time(bid.createdAt) });
  }
}

export const deleteBid = (batch: Batch, { id }: Pick<AuctionBid, "id">): void =>
  batch.delete(`${BIDS}/${id}`);
