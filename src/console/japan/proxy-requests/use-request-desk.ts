/*
 * Joins the answer of "listProxyRequests" with two live lists, so that a row on screen follows its
 * request without a new question.
 */
import { useMemo, useState } from "react";
import { replaceById } from "../../../lib/replace-by-id";
import { startOfDay } from "../../../lib/time";
import { useOrderAnswer } from "../../../order/use-order-answer";
import { useProxyRequestsSince, useWaitingProxyRequests } from "../../../proxy/live-requests";
import { countRequests, type RequestFilter, type RequestSort } from "../../../proxy/request-desk";
import type { QueueView } from "../../../staff/kit/use-queue";
import { useRowCount } from "../../../staff/orders/use-row-count";

/**
 * Used until an answer comes. Being one constant, it keeps `requests` the same between renders,
 * which the memo of `rows` relies on.
 */
const NO_REQUESTS = { requests: [], found: 0, counts: countRequests([], 0) };

/** The requests that match, of all times. Those that wait or have changed since yesterday are live. */
export function useRequestDesk(
  { filter, search, held }: QueueView<RequestFilter>,
  sort: RequestSort,
) {
  // Set at the first render, so the live query keeps one start, even past midnight.
  const [yesterday] = useState(() => startOfDay(Date.now(), -1));
  const { rows: waiting } = useWaitingProxyRequests();
  const { rows: changed } = useProxyRequestsSince(yesterday);
  const live = useMemo(() => [...waiting, ...changed], [waiting, changed]);
  const choice = { filter, sort, search };
  // `held` is left out of this text, so holding a request doesn't change it.
  const { count, onEnd } = useRowCount(JSON.stringify(choice));
  const { value, ...state } = useOrderAnswer(
    "listProxyRequests",
    { ...choice, held: [...held], count },
    live,
  );
  const { requests, found, counts } = value ?? NO_REQUESTS;
  const rows = useMemo(() => replaceById(requests, live), [requests, live]);
  return { ...state, rows, waiting, found, counts, onEnd };
}
