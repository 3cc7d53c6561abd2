import { collection, query, where } from "firebase/firestore";
import { documentOf, oneOf, type ReadBy, record, text, time } from "../lib/record-table";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";

const REQUESTS = "v4ProxyRequests";

/** A customer's wish to have one thing bought in Japan, `v4ProxyRequests/{id}`. */
const PROXY_REQUEST = record({
  productTitle: text(),
  status: oneOf(
    "pending_review",
    "quoted",
    "clarification_requested",
    "accepted",
    "declined",
    "unavailable",
  ),
  createdAt: time,
});

export type ProxyRequest = ReadBy<typeof PROXY_REQUEST> & { id: string };

/** What somebody has asked for, newest first. */
export const useMyV4ProxyRequests = (buyerId: string | null | undefined): LiveList<ProxyRequest> =>
  useLiveQuery(
    buyerId && query(collection(db, REQUESTS), where("buyerId", "==", buyerId)),
    documentOf(PROXY_REQUEST),
    { tag: "[v4 proxy requests] useMyV4ProxyRequests failed:", sort: newestFirst },
  );
