import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { type BidRequest, parseBidRequest } from "./bid-request";

export const BID_REQUESTS = "v4BidRequests";

const read = (document: DocumentSnapshot): BidRequest =>
  parseBidRequest(document.id, document.data());

/** A customer's bid requests, newest first. */
export const useMyBidRequests = (uid: string | null | undefined): LiveList<BidRequest> =>
  useLiveQuery(uid && query(collection(db, BID_REQUESTS), where("buyerId", "==", uid)), read, {
    tag: "[bid requests] useMyBidRequests failed:",
    sort: newestFirst,
  });

/** One request; null also for people who may not see it. */
export const useBidRequest = (requestId: string | null | undefined): LiveDocument<BidRequest> =>
  useLiveDocument(documentRefOrNull(BID_REQUESTS, requestId), read, {
    tag: "[bid requests] useBidRequest failed:",
  });

export const useAllBidRequests = (listening = true): LiveList<BidRequest> =>
  useLiveQuery(listening && collection(db, BID_REQUESTS), read, {
    tag: "[bid requests] useAllBidRequests failed:",
  });
