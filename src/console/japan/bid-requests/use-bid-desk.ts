/*
 * Combines a filtered, sorted answer for the bid desk with live request data. The open and the
 * recent requests are merged into one list, which goes into the query and is then laid over its
 * rows by id.
 */
import { useMemo, useState } from "react";
import { type BidFilter, type BidSort, countBids } from "../../../japan-bids/bid-desk";
import {
  useBidRequestsEndingAfter,
  useOpenBidRequests,
} from "../../../japan-bids/live-bid-requests";
import { replaceById } from "../../../lib/replace-by-id";
import { startOfDay } from "../../../lib/time";
import { uniqueById } from "../../../lib/unique-by-id";
import { useOrderAnswer } from "../../../order/use-order-answer";
import type { QueueView } from "../../../staff/kit/use-queue";

/**
 * One shared object, so that the memo below sees the same empty list on each render before an
 * answer arrives.
 */
const NO_REQUESTS = { requests: [], counts: countBids([], 0) };

/** The requests that match, of all times. Those that are open or ended this week are `live`. */
export function useBidDesk(
  { filter, search, held, wantedId }: QueueView<BidFilter>,
  sort: BidSort,
) {
  // Fixed when the desk opens; a boundary that moved with each render would keep changing the
  // query.
  const [lastWeek] = useState(() => startOfDay(Date.now(), -7));
  const { rows: open } = useOpenBidRequests();
  const { rows: recent } = useBidRequestsEndingAfter(lastWeek);
  // A request can be both open and recent, so duplicates are dropped by id.
  const live = useMemo(() => uniqueById([...open, ...recent]), [open, recent]);
  // Held and wanted ids go along with the filter, so the query knows which rows the view still
  // needs.
  const { value, ...state } = useOrderAnswer(
    "listBidRequests",
    { filter, sort, search, held: [...held, wantedId] },
    live,
  );
  const { requests, counts } = value ?? NO_REQUESTS;
  const rows = useMemo(() => replaceById(requests, live), [requests, live]);
  return { ...state, rows, live, counts };
}
