import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { asRecord, asText } from "../lib/records";
import { newestFirst, toMillis } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

const REQUESTS = "v4ProxyRequests";

export type ProxyRequestStatus =
  "pending_review" | "quoted" | "clarification_requested" | "accepted" | "declined" | "unavailable";

/** A customer's wish to have one thing bought in Japan, `v4ProxyRequests/{id}`. */
export type ProxyRequest = {
  id: string;
  productTitle: string;
  status: ProxyRequestStatus;
  /** Milliseconds; 0 until the server's time has come back. */
  createdAt: number;
};

function readRequest(document: DocumentSnapshot): ProxyRequest {
  const { productTitle, status, createdAt } = asRecord(document.data());
  return {
    id: document.id,
    productTitle: asText(productTitle),
    status: status as ProxyRequestStatus,
    createdAt: toMillis(createdAt),
  };
}

/** What somebody has asked for, newest first. */
export const useMyV4ProxyRequests = (buyerId: string | null | undefined): LiveList<ProxyRequest> =>
  useLiveQuery(
    buyerId && query(collection(db, REQUESTS), where("buyerId", "==", buyerId)),
    readRequest,
    { tag: "[v4 proxy requests] useMyV4ProxyRequests failed:", sort: newestFirst },
  );
