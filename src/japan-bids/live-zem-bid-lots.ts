import { collection, type DocumentSnapshot, query, where } from "firebase/firestore";
import { DAY_MS } from "../lib/time";
import { db } from "../platform/handles";
import {
  documentRefOrNull,
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../platform/live";
import { parseZemBidLot, type ZemBidLot } from "./zem-bid-lot";

const LOTS = "zemBidLots";

/** The statuses that customers see, in sorting order. */
const SHOWN: readonly ZemBidLot["status"][] = ["live", "closed", "ended"];

/** How long the result of an ended lot is shown. */
const SHOWN_AFTER_END_MS = 2 * DAY_MS;

const read = (document: DocumentSnapshot): ZemBidLot =>
  parseZemBidLot(document.id, document.data());

const rankOf = ({ status }: ZemBidLot): number => SHOWN.indexOf(status);

/** Lots that are open for bids come first, those that close soonest at the top. */
const byStatusAndClose = (a: ZemBidLot, b: ZemBidLot): number =>
  rankOf(a) - rankOf(b) || a.closeAtMs - b.closeAtMs;

/** The lots on which customers bid against each other, and recent results. */
export function useZemBidLots(): LiveList<ZemBidLot> {
  const lots = useLiveQuery(query(collection(db, LOTS), where("status", "in", SHOWN)), read, {
    tag: "[zem bid lots] useZemBidLots failed:",
    sort: byStatusAndClose,
  });
  const since = Date.now() - SHOWN_AFTER_END_MS;
  return {
    ...lots,
    rows: lots.rows.filter(({ status, endsAtMs }) => status !== "ended" || endsAtMs > since),
  };
}

/** All such lots, including removed ones, for staff. */
export const useAllZemBidLots = (): LiveList<ZemBidLot> =>
  useLiveQuery(collection(db, LOTS), read, {
    tag: "[zem bid lots] useAllZemBidLots failed:",
    sort: (a, b) => b.endsAtMs - a.endsAtMs,
  });

export const useZemBidLot = (key: string | null | undefined): LiveDocument<ZemBidLot> =>
  useLiveDocument(documentRefOrNull(LOTS, key), read, {
    tag: "[zem bid lots] useZemBidLot failed:",
  });
