import {
  collection,
  type DocumentSnapshot,
  limit,
  orderBy,
  query,
  where,
} from "firebase/firestore";
import { useMemo } from "react";
import { newestFirst } from "../lib/time";
import { db } from "../platform/handles";
import {
  combineStates,
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { OPEN_RETURN_STATUSES, type ReturnRequest, toReturnRequest } from "./return-request";

const RETURNS = "v4Returns";

const readReturn = (document: DocumentSnapshot): ReturnRequest =>
  toReturnRequest(document.id, document.data() ?? {});

/** An order's return; without an id nothing is read. */
export const useV4Return = (
  orderId: string | null | undefined | false,
): LiveDocument<ReturnRequest> =>
  useLiveDocument(documentRefOrNull(RETURNS, orderId), readReturn, {
    tag: "[v4 returns] useV4Return failed:",
  });

const newestReturnsFirst = { tag: "[v4 returns] list failed:", sort: newestFirst };

/** The returns for one seller, newest first. */
export const useSellerV4Returns = (sellerId: string | null | undefined): LiveList<ReturnRequest> =>
  useLiveQuery(
    sellerId && query(collection(db, RETURNS), where("sellerId", "==", sellerId)),
    readReturn,
    newestReturnsFirst,
  );

const OPEN = query(collection(db, RETURNS), where("status", "in", OPEN_RETURN_STATUSES));

/** The returns on which somebody still has to act. */
export const useOpenV4Returns = (listening = true): LiveList<ReturnRequest> =>
  useLiveQuery(listening && OPEN, readReturn, newestReturnsFirst);

/** More than that, nobody reads through. */
export const MOST_RETURNS = 200;

const LATEST = query(collection(db, RETURNS), orderBy("updatedAt", "desc"), limit(MOST_RETURNS));

/** The open returns and those that have changed last, newest first; for staff. */
export function useStaffV4Returns(): LiveList<ReturnRequest> {
  const open = useOpenV4Returns();
  const latest = useLiveQuery(LATEST, readReturn, newestReturnsFirst);
  const rows = useMemo(() => {
    const known = new Set(latest.rows.map(({ orderId }) => orderId));
    const older = open.rows.filter(({ orderId }) => !known.has(orderId));
    return [...latest.rows, ...older].sort(newestFirst);
  }, [open.rows, latest.rows]);
  return { rows, ...combineStates(open, latest) };
}
