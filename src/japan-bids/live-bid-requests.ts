import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import {
  type LiveDocument,
  type LiveList,
  recordAt,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { type BidRequest, parseBidRequest } from "./bid-request";

export const BID_REQUESTS = "v4BidRequests";

const read = (document: DocumentSnapshot): BidRequest =>
  parseBidRequest(document.id, document.data());

/** What a customer has asked Zemora to bid for, newest first. */
export const useMyBidRequests = (uid: string | null | undefined): LiveList<BidRequest> =>
  useLiveQuery(uid && query(collection(db, BID_REQUESTS), where("buyerId", "==", uid)), read, {
    tag: "[bid requests] useMyBidRequests failed:",
    sort: newestFirst,
  });

/** One request; its value is null for those who may not see it, too. */
export const useBidRequest = (requestId: string | null | undefined): LiveDocument<BidRequest> =>
  useLiveDocument(recordAt(BID_REQUESTS, requestId), read, {
    tag: "[bid requests] useBidRequest failed:",
  });

/** Every request, for staff. */
export const useAllBidRequests = (listening = true): LiveList<BidRequest> =>
  useLiveQuery(listening && collection(db, BID_REQUESTS), read, {
    tag: "[bid requests] useAllBidRequests failed:",
  });
