/*
 * Works out what the staff's list of requests shows: a count for each tab, the requests that match
 * a tab and a search, and their order. Counting and filtering use the same tests for waiting,
 * unseen and late, so a tab and its number agree unless requests are held. The present time is
 * passed in, and filtering and sorting are separate steps that leave the given array unchanged.
 */
import { ownValue } from "../lib/records";
import { DAY_MS, HOUR_MS, newestFirst, oldestFirst } from "../lib/time";
import { queueSearch } from "../staff/kit/queue-search";
import {
  isUnseenProxyRequest,
  isWaitingForStaff,
  PROXY_REQUEST_STATUSES,
  type ProxyRequest,
  type ProxyRequestStatus,
} from "./request";

const LATE_AFTER_MS = 12 * HOUR_MS;
const ACCEPTED_WINDOW_MS = 7 * DAY_MS;

/**
 * An update time of 0 falls back to the creation time; if both are 0 the result is 0, meaning
 * unknown.
 */
export const lastActivityMs = ({ updatedAt, createdAt }: ProxyRequest): number =>
  updatedAt || createdAt;

/** True if the customer can still buy it. */
export const isOpenRequest = ({ status }: ProxyRequest): boolean =>
  ["pending_review", "clarification_requested", "quoted"].includes(status);

export const isClosedRequest = ({ status }: ProxyRequest): boolean =>
  ["declined", "unavailable"].includes(status);

/**
 * Without the check for 0, a request with no known time would seem to have waited since 1970 and
 * be late.
 */
const isLate = (request: ProxyRequest, now: number): boolean => {
  const since = lastActivityMs(request);
  return isWaitingForStaff(request) && since > 0 && now - since >= LATE_AFTER_MS;
};

/**
 * Each key becomes a filter name and is looked up before the statuses, so it must not equal a
 * status. The tests are called with the request and the time; those that need no time ignore it.
 */
const ACROSS_STATUSES = {
  waiting: isWaitingForStaff,
  all: () => true,
  new: isUnseenProxyRequest,
  late: isLate,
};

export type RequestFilter = ProxyRequestStatus | keyof typeof ACROSS_STATUSES;

export type RequestCounts = Record<RequestFilter | "acceptedWeek", number>;

export function countRequests(requests: readonly ProxyRequest[], now: number): RequestCounts {
  // The cast hides missing keys from the compiler, so a new filter needs its own zero here and its
  // own count below.
  const counts = {
    all: requests.length,
    waiting: 0,
    new: 0,
    late: 0,
    acceptedWeek: 0,
  } as RequestCounts;
  // Gives a status without requests a 0, and keeps ++ from turning undefined into NaN.
  for (const status of PROXY_REQUEST_STATUSES) counts[status] = 0;
  for (const request of requests) {
    // One request can raise several counts: an unseen clarification request 12 hours old adds to
    // its status, waiting, new and late.
    counts[request.status]++;
    if (isWaitingForStaff(request)) counts.waiting++;
    if (isUnseenProxyRequest(request)) counts.new++;
    if (isLate(request, now)) counts.late++;
    const isRecent = now - lastActivityMs(request) <= ACCEPTED_WINDOW_MS;
    if (request.status === "accepted" && isRecent) counts.acceptedWeek++;
  }
  return counts;
}

export const REQUEST_FILTERS: RequestFilter[] = [
  ...(["waiting", "all", "new", "pending_review", "clarification_requested", "late"] as const),
  ...(["quoted", "accepted", "declined", "unavailable"] as const),
];

/** Requests that wait for staff first, longest wait at the top. */
function longestWaitFirst(a: ProxyRequest, b: ProxyRequest): number {
  const [waitsA, waitsB] = [isWaitingForStaff(a), isWaitingForStaff(b)];
  if (waitsA !== waitsB) return waitsA ? -1 : 1;
  const newerFirst = lastActivityMs(b) - lastActivityMs(a);
  // For waits of 3 days (a) and 12 hours (b) the difference is +60 hours; negated, it puts a
  // first. Requests that don't wait stay newest first.
  return waitsA ? -newerFirst : newerFirst;
}

const yenOf = ({ jpyPrice, quantity }: ProxyRequest): number => jpyPrice * quantity;

const SORTS = {
  newest: { label: "Newest first", compare: newestFirst },
  waiting: { label: "Waiting longest first", compare: longestWaitFirst },
  oldest: { label: "Oldest first", compare: oldestFirst },
  price: {
    label: "Highest price first",
    compare: (a: ProxyRequest, b: ProxyRequest) => yenOf(b) - yenOf(a),
  },
};

export type RequestSort = keyof typeof SORTS;

export const REQUEST_SORTS = Object.entries(SORTS).map(([key, { label }]) => ({
  key: key as RequestSort,
  label,
}));

/**
 * Sorts a copy, because sort() would reorder the caller's array.
 */
export const sortRequests = (
  requests: readonly ProxyRequest[],
  sort: RequestSort,
): ProxyRequest[] => [...requests].sort((ownValue(SORTS, sort) ?? SORTS.newest).compare);

export const requestSearch = queueSearch(
  ({
    id,
    buyerName,
    productTitle,
    marketplace,
    productUrl,
    buyerEmail,
    buyerPhone,
  }: ProxyRequest) => ({
    texts: [id, buyerName, productTitle, marketplace, productUrl, buyerEmail],
    numbers: [buyerPhone],
  }),
);

export type RequestChoice = { filter: RequestFilter; search: string };

type Choice = RequestChoice & {
  now: number;
  /**
   * Requests that stay in the list although they no longer match the filter, because staff are
   * working on them.
   */
  held: ReadonlySet<string>;
};

export function findProxyRequests(
  requests: readonly ProxyRequest[],
  { filter, search, now, held }: Choice,
): ProxyRequest[] {
  const isFound = requestSearch.matcher(search);
  const isInFilter = (request: ProxyRequest) =>
    filter in ACROSS_STATUSES
      ? ACROSS_STATUSES[filter as keyof typeof ACROSS_STATUSES](request, now)
      : request.status === filter;
  // The search applies to held requests too.
  return requests.filter(
    (request) => (isInFilter(request) || held.has(request.id)) && isFound(request),
  );
}
