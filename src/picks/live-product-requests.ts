/*
 * Lets staff follow, mark and delete product requests in Firestore. The list is a live query, so
 * the two write functions return only a result, and the changed rows reach the screen through the
 * subscription.
 */
import { collection, doc, orderBy, query, serverTimestamp } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { deleteNow, updateNow } from "../platform/write-now";
import { PRODUCT_REQUESTS, type ProductRequest, toProductRequest } from "./product-request";

const requests = collection(db, PRODUCT_REQUESTS);

/** Products that visitors searched for and didn't find, newest first; for staff. */
export const useProductRequests = (): LiveList<ProductRequest> =>
  useLiveQuery(query(requests, orderBy("createdAt", "desc")), toProductRequest, {
    tag: "[productRequests] useProductRequests failed:",
  });

/**
 * Writes the status and its time in one update, so they can't disagree. "done" takes the server's
 * clock, and any other status sets `handledAt` to null, so a reopened request loses its old time.
 */
export const setRequestStatus = (id: string, status: ProductRequest["status"]): Promise<Result> =>
  attempt(
    () =>
      updateNow(doc(requests, id), {
        status,
        handledAt: status === "done" ? serverTimestamp() : null,
      }),
    {
      tag: "[productRequests] setRequestStatus failed:",
      fallback: "Could not save. Check your access and try again.",
    },
  );

export const deleteRequest = (id: string): Promise<Result> =>
  attempt(() => deleteNow(doc(requests, id)), {
    tag: "[productRequests] deleteRequest failed:",
    fallback: "Could not delete. Check your access and try again.",
  });
