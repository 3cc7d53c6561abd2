import { collection, orderBy, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { type AuctionListing, toAuctionListing } from "./auction-listing";

/** The lots that one can bid on, live, those that close soonest first. */
export const useOpenAuctionListings = (): AuctionListing[] => useOpenLots().rows;

/** The same lots, for those who have to know whether all are there. */
export const useOpenLots = (): LiveList<AuctionListing> =>
  useLiveQuery(
    query(
      collection(db, "v4AuctionListings"),
      where("status", "==", "open"),
      orderBy("closesAt", "asc"),
    ),
    (document) => toAuctionListing(document.id, document.data()),
    { tag: "[v4 auction] useOpenAuctionListings failed:" },
  );
