/*
 * Defines the filters and sorts of the request list and applies them. The two tables hold labels
 * as well as rules, and the key types are derived from them, so the list's controls and
 * filterRequests share one source.
 */
import type { Sentence } from "../../lib/sentence";
import { newestFirst, oldestFirst } from "../../lib/time";
import { comparable } from "../../lib/words";
import type { ProxyRequest, ProxyRequestStatus } from "../request";

/**
 * A null in statuses lets any status through. "as const" keeps the literal keys for
 * RequestFilterKey, while "satisfies" checks the shape without widening them.
 */
export const REQUEST_LIST_FILTERS = [
  { key: "all", label: { en: "All", bn: "সব" }, statuses: null },
  {
    key: "quote-ready",
    label: { en: "Quote Ready", bn: "দাম জানানো হয়েছে" },
    statuses: ["quoted"],
  },
  {
    key: "awaiting-review",
    label: { en: "Awaiting Review", bn: "যাচাই হচ্ছে" },
    statuses: ["pending_review", "clarification_requested"],
  },
  { key: "ordered", label: { en: "Ordered", bn: "অর্ডার হয়েছে" }, statuses: ["accepted"] },
  { key: "closed", label: { en: "Closed", bn: "বন্ধ" }, statuses: ["declined", "unavailable"] },
] as const satisfies readonly {
  key: string;
  label: Sentence;
  statuses: readonly ProxyRequestStatus[] | null;
}[];

export type RequestFilterKey = (typeof REQUEST_LIST_FILTERS)[number]["key"];

export function matchesRequestFilter(status: ProxyRequestStatus, key: RequestFilterKey): boolean {
  // Widened from the literal tuples, whose includes would accept just their own members as an
  // argument.
  const statuses: readonly ProxyRequestStatus[] | null | undefined = REQUEST_LIST_FILTERS.find(
    (filter) => filter.key === key,
  )?.statuses;
  return !statuses || statuses.includes(status);
}

export const REQUEST_LIST_SORTS = {
  newest: {
    label: { en: "Newest first", bn: "নতুনগুলো আগে" },
    compare: newestFirst,
  },
  oldest: {
    label: { en: "Oldest first", bn: "পুরোনোগুলো আগে" },
    compare: oldestFirst,
  },
  updated: {
    label: { en: "Recently updated", bn: "সম্প্রতি যা বদলেছে" },
    // The larger updatedAt comes first: for 9 against 2 this gives 2 - 9 = -7, which puts the 9
    // ahead.
    compare: (a, b) => b.updatedAt - a.updatedAt,
  },
} as const satisfies Record<
  string,
  { label: Sentence; compare: (a: ProxyRequest, b: ProxyRequest) => number }
>;

export type RequestSortKey = keyof typeof REQUEST_LIST_SORTS;

export type RequestListView = { q: string; filter: RequestFilterKey; sort: RequestSortKey };

export function filterRequests(
  requests: readonly ProxyRequest[],
  { q, filter, sort }: RequestListView,
): ProxyRequest[] {
  // Order numbers are displayed as "#AB12CD34".
  const wanted = comparable(q.trim().replace(/^#/, ""));
  // The four fields are searched as one text, so a match in any of them is enough, and an empty
  // search matches each request.
  const hasIt = ({ id, productTitle, marketplace, productId }: ProxyRequest) =>
    comparable([id, productTitle, marketplace, productId].join(" ")).includes(wanted);
  // filter makes a new array, so sort can't reorder the caller's.
  return requests
    .filter((request) => matchesRequestFilter(request.status, filter) && hasIt(request))
    .sort(REQUEST_LIST_SORTS[sort].compare);
}
