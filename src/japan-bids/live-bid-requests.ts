import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { useMemo } from "react";
import { newestFirst } from "../lib/time";
import { uniqueById } from "../lib/unique-by-id";
import { documentsById } from "../platform/documents-by-id";
import { db } from "../platform/handles";
import {
  combineStates,
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { OPEN_BID_STATUSES } from "../pricing/bid-pricing";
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

const OPEN = query(collection(db, BID_REQUESTS), where("status", "in", OPEN_BID_STATUSES));
const TO_REFUND = query(collection(db, BID_REQUESTS), where("refundDue", "==", true));

/** The requests whose bidding isn't over, or whose deposit has to be refunded. */
export function useOpenBidRequests(listening = true): LiveList<BidRequest> {
  const tag = "[bid requests] useOpenBidRequests failed:";
  const open = useLiveQuery(listening && OPEN, read, { tag });
  const toRefund = useLiveQuery(listening && TO_REFUND, read, { tag });
  return {
    rows: useMemo(() => uniqueById([...open.rows, ...toRefund.rows]), [open.rows, toRefund.rows]),
    ...combineStates(open, toRefund),
  };
}

/** The requests for lots that end after this time. */
export const useBidRequestsEndingAfter = (time: number): LiveList<BidRequest> =>
  useLiveQuery(query(collection(db, BID_REQUESTS), where("endsAtMs", ">", time)), read, {
    tag: "[bid requests] useBidRequestsEndingAfter failed:",
  });

/** Requests by their ids, as they were when the page first needed them. */
export const useBidRequestsById = documentsById(BID_REQUESTS, read);
