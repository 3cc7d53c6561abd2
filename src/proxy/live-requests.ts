import { collection, query, Timestamp, where } from "firebase/firestore";
import { newestFirst } from "../lib/time";
import { documentsById } from "../platform/documents-by-id";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { type ProxyRequest, toProxyRequest, WAITING_REQUEST_STATUSES } from "./request";

export const PROXY_REQUESTS = "v4ProxyRequests";

/** A customer's requests, newest first. */
export const useMyV4ProxyRequests = (buyerId: string | null | undefined): LiveList<ProxyRequest> =>
  useLiveQuery(
    buyerId && query(collection(db, PROXY_REQUESTS), where("buyerId", "==", buyerId)),
    toProxyRequest,
    { tag: "[v4 proxy requests] useMyV4ProxyRequests failed:", sort: newestFirst },
  );

export const useV4ProxyRequest = (id: string | null | undefined): LiveDocument<ProxyRequest> =>
  useLiveDocument(documentRefOrNull(PROXY_REQUESTS, id), toProxyRequest, {
    tag: "[v4 proxy requests] useV4ProxyRequest failed:",
  });

/**
 * The requests that have changed since `from`. They include those of all orders placed since,
 * because a request changes when it becomes an order.
 */
export const useProxyRequestsSince = (from: number): LiveList<ProxyRequest> =>
  useLiveQuery(
    query(collection(db, PROXY_REQUESTS), where("updatedAt", ">=", Timestamp.fromMillis(from))),
    toProxyRequest,
    { tag: "[v4 proxy requests] useProxyRequestsSince failed:", sort: newestFirst },
  );

const WAITING = query(
  collection(db, PROXY_REQUESTS),
  where("status", "in", WAITING_REQUEST_STATUSES),
);

/** The requests that wait for staff. */
export const useWaitingProxyRequests = (listening = true): LiveList<ProxyRequest> =>
  useLiveQuery(listening && WAITING, toProxyRequest, {
    tag: "[v4 proxy requests] useWaitingProxyRequests failed:",
    sort: newestFirst,
  });

/** Requests by their ids, as they were when the page first needed them. */
export const useProxyRequestsById = documentsById(PROXY_REQUESTS, toProxyRequest);
