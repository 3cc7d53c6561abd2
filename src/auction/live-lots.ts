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

/** The lots that one can bid on, those that close soonest first. */
export const useOpenAuctionListings = (): LiveList<AuctionListing> =>
  useLiveQuery(
    lotsWith(where("status", "==", "open"), orderBy("closesAt", "asc")),
    readLot,
    tagOf("useOpenAuctionListings"),
  );

/** All lots of a seller, newest first. Only the seller may ask; others see `useSellerPublicListings`. */
export const useSellerAuctionListings = (
  sellerId: string | null | undefined,
): LiveList<AuctionListing> =>
  useLiveQuery(
    sellerId && lotsWith(where("sellerId", "==", sellerId), orderBy("createdAt", "desc")),
    readLot,
    tagOf("useSellerAuctionListings"),
  );

/** What a seller has up for auction and has sold, newest first. */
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

/** The lots that wait for staff, the oldest first. */
export const useAdminPendingAuctionListings = (listening = true): LiveList<AuctionListing> =>
  useLiveQuery(listening && lotsWith(where("status", "==", "pending_review")), readLot, {
    ...tagOf("useAdminPendingAuctionListings"),
    sort: oldestFirst,
  });

/** Every lot of every seller, for staff. */
export const useAdminAuctionListings = (): LiveList<AuctionListing> =>
  useLiveQuery(lotsWith(), readLot, tagOf("useAdminAuctionListings"));

/** Titles of lots that are mentioned elsewhere. */
export const useAuctionListingsById = documentsById(LOTS, readLot);

export const useAuctionListing = (id: string | null | undefined): LiveDocument<AuctionListing> =>
  useLiveDocument(documentRefOrNull(LOTS, id), readLot, tagOf("useAuctionListing"));

/** All bids on a lot, the latest first. */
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

/** The most that a member will pay for a lot. Nobody else can read it. */
export const useMyAuctionMaxBid = (
  listingId: string,
  memberId: string | null | undefined,
): LiveDocument<number | null> =>
  useLiveDocument(
    documentRefOrNull("v4AuctionMaxBids", memberId && `${listingId}__${memberId}`),
    sumIn("maxBidBdt"),
    tagOf("useMyAuctionMaxBid"),
  );

/** The hidden price below which a lot isn't sold. Only its seller can read it. */
export const useAuctionReservePrice = (
  listingId: string | null | undefined,
  maySee: boolean,
): LiveDocument<number | null> =>
  useLiveDocument(
    documentRefOrNull("v4AuctionReserves", maySee && listingId),
    sumIn("reservePriceBdt"),
    tagOf("useAuctionReservePrice"),
  );

/** The categories that staff offer; those of the tree until they have chosen others. */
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
