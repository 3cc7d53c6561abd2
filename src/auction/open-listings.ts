import { collection, orderBy, query, where } from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { type AuctionListing, toAuctionListing } from "./auction-listing";

/** The lots that one can bid on, those that close soonest first. */
export const useOpenAuctionListings = (): LiveList<AuctionListing> =>
  useLiveQuery(
    query(
      collection(db, "v4AuctionListings"),
      where("status", "==", "open"),
      orderBy("closesAt", "asc"),
    ),
    (document) => toAuctionListing(document.id, document.data()),
    { tag: "[v4 auction] useOpenAuctionListings failed:" },
  );
