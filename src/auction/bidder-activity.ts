import { collection, query, where } from "firebase/firestore";
import { groupBy } from "../lib/group-by";
import { db } from "../platform/handles";
import { combineStates, type LiveList, useLiveQuery } from "../platform/live";
import { useLiveDocuments } from "../platform/live-documents";
import { AUCTION_BID, type AuctionBid } from "./auction-bid";
import { type AuctionListing, toAuctionListing } from "./auction-listing";

type OwnBid = Pick<AuctionBid, "listingId" | "bidderId" | "amountBdt" | "createdAt">;

export type BidPosition = "won" | "lost" | "leading" | "outbid" | "unknown";

/** A lot that a member has bid on, with the member's position. */
export type AuctionActivityRow = {
  listingId: string;
  /** Null when the lot no longer exists. */
  listing: AuctionListing | null;
  /** The member's highest bid. */
  yourBidBdt: number;
  yourBidCount: number;
  lastBidAt: number;
  position: BidPosition;
};

function positionOf(listing: AuctionListing | null, bidderId: string): BidPosition {
  const isAhead = listing?.currentBidderId === bidderId;
  if (listing?.status === "sold") return isAhead ? "won" : "lost";
  if (listing?.status === "open") return isAhead ? "leading" : "outbid";
  return "unknown";
}

/** Groups a member's bids by lot; the lot with the latest bid comes first. */
export function toActivity(
  bids: readonly OwnBid[],
  listingOf: (id: string) => AuctionListing | null,
): AuctionActivityRow[] {
  return [...groupBy(bids, ({ listingId }) => listingId)]
    .map(([listingId, own]) => {
      const listing = listingOf(listingId);
      return {
        listingId,
        listing,
        yourBidBdt: Math.max(...own.map(({ amountBdt }) => amountBdt)),
        yourBidCount: own.length,
        lastBidAt: Math.max(...own.map(({ createdAt }) => createdAt)),
        position: positionOf(listing, own[0]?.bidderId ?? ""),
      };
    })
    .sort((a, b) => b.lastBidAt - a.lastBidAt);
}

/** A page can't follow thousands of lots. */
export const FOLLOWED_LOTS = 100;

/** The lots with the member's latest bids. */
export function useMyAuctionActivity(
  bidderId: string | null | undefined,
): LiveList<AuctionActivityRow> {
  const bids = useLiveQuery(
    bidderId && query(collection(db, "v4AuctionBids"), where("bidderId", "==", bidderId)),
    (document) => AUCTION_BID(document.data()),
    { tag: "[v4 auction] useMyAuctionActivity (bids) failed:" },
  );
  const latest = toActivity(bids.rows, () => null).slice(0, FOLLOWED_LOTS);
  const ids = latest.map(({ listingId }) => listingId);
  const listingOf = useLiveDocuments(
    "v4AuctionListings",
    ids,
    (document) => toAuctionListing(document.id, document.data()),
    { tag: "[v4 auction] useMyAuctionActivity (listing) failed:" },
  );
  // A lot that can't be read is shown without its name.
  const listings = ids.map((id) => ({ ...listingOf(id), failed: false }));
  return {
    rows: toActivity(bids.rows, (id) => listingOf(id).value).slice(0, FOLLOWED_LOTS),
    ...combineStates(bids, ...listings),
  };
}
