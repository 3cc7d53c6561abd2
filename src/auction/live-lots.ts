import {
  collection,
  type DocumentSnapshot,
  doc,
  orderBy,
  type QueryConstraint,
  query,
  where,
} from "firebase/firestore";
import { asNumber, asTexts } from "../lib/records";
import { oldestFirst } from "../lib/time";
import { documentsById } from "../platform/documents-by-id";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  type LiveState,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { AUCTION_BID, type AuctionBid, latestBidFirst } from "./auction-bid";
import { type AuctionListing, toAuctionListing } from "./auction-listing";
import { DEFAULT_AUCTION_CATEGORIES } from "./categories";

export const LOTS = "v4AuctionListings";
export const CATEGORIES = "config/rudEzizuzeCategories";

const readLot = (document: DocumentSnapshot): AuctionListing =>
  toAuctionListing(document.id, document.data());

const lotsWith = (...constraints: QueryConstraint[]) => query(collection(db, LOTS), ...constraints);

const tagOf = (hook: string): { tag: string } => ({ tag: `[v4 auction] ${hook} failed:` });

/** The lots open for bids; those that close soonest come first. */
export const useOpenAuctionListings = (): LiveList<AuctionListing> =>
  useLiveQuery(
    lotsWith(where("status", "==", "open"), orderBy("closesAt", "asc")),
    readLot,
    tagOf("useOpenAuctionListings"),
  );

/**
 * All of a seller's lots, newest first. Only the seller can read them; for others use
 * `useSellerPublicListings`.
 */
export const useSellerAuctionListings = (
  sellerId: string | null | undefined,
): LiveList<AuctionListing> =>
  useLiveQuery(
    sellerId && lotsWith(where("sellerId", "==", sellerId), orderBy("createdAt", "desc")),
    readLot,
    tagOf("useSellerAuctionListings"),
  );

/** A seller's open and sold lots, newest first. */
export const useSellerPublicListings = (
  sellerId: string | null | undefined,
): LiveList<AuctionListing> =>
  useLiveQuery(
    sellerId &&
      lotsWith(
        where("sellerId", "==", sellerId),
        where("status", "in", ["open", "sold"]),
        orderBy("createdAt", "desc"),
      ),
    readLot,
    tagOf("useSellerPublicListings"),
  );

/** The lots waiting for staff, oldest first. */
export const useAdminPendingAuctionListings = (listening = true): LiveList<AuctionListing> =>
  useLiveQuery(listening && lotsWith(where("status", "==", "pending_review")), readLot, {
    ...tagOf("useAdminPendingAuctionListings"),
    sort: oldestFirst,
  });

/** The titles of lots that other records refer to. */
export const useAuctionListingsById = documentsById(LOTS, readLot);

export const useAuctionListing = (id: string | null | undefined): LiveDocument<AuctionListing> =>
  useLiveDocument(documentRefOrNull(LOTS, id), readLot, tagOf("useAuctionListing"));

/** All bids on a lot, latest first. */
export const useV4ListingBids = (listingId: string | null | undefined): LiveList<AuctionBid> =>
  useLiveQuery(
    listingId && query(collection(db, "v4AuctionBids"), where("listingId", "==", listingId)),
    (document) => ({ ...AUCTION_BID(document.data()), id: document.id }),
    { ...tagOf("useV4ListingBids"), sort: latestBidFirst },
  );

const sumIn =
  (field: string) =>
  (document: DocumentSnapshot): number | null =>
    asNumber(document.get(field)) > 0 ? asNumber(document.get(field)) : null;

/** The member's maximum bid on a lot. Nobody else can read it. */
export const useMyAuctionMaxBid = (
  listingId: string,
  memberId: string | null | undefined,
): LiveDocument<number | null> =>
  useLiveDocument(
    documentRefOrNull("v4AuctionMaxBids", memberId && `${listingId}__${memberId}`),
    sumIn("maxBidBdt"),
    tagOf("useMyAuctionMaxBid"),
  );

/** The reserve price, below which the lot isn't sold. Only its seller can read it. */
export const useAuctionReservePrice = (
  listingId: string | null | undefined,
  maySee: boolean,
): LiveDocument<number | null> =>
  useLiveDocument(
    documentRefOrNull("v4AuctionReserves", maySee && listingId),
    sumIn("reservePriceBdt"),
    tagOf("useAuctionReservePrice"),
  );

/** The categories selected by staff, or all of them when none were selected. */
export function offeredCategories(document: DocumentSnapshot): readonly string[] {
  const chosen = asTexts(document.get("categories")).filter((name) => name.trim());
  return chosen.length > 0 ? chosen : DEFAULT_AUCTION_CATEGORIES;
}

export function useV4AuctionCategories(): { categories: readonly string[] } & LiveState {
  const { value, ...state } = useLiveDocument(
    doc(db, CATEGORIES),
    offeredCategories,
    tagOf("useV4AuctionCategories"),
  );
  return { categories: value ?? DEFAULT_AUCTION_CATEGORIES, ...state };
}
