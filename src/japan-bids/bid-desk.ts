/*
 * Decides what the staff's list of bid requests shows, from an array and a time that the caller
 * passes in. One table of filters drives the tabs, their counts and the list, so a tab's count and
 * its content come from the same test; a second table does this for sorting. findBidRequests
 * filters, searches, sorts and then cuts. Held ids pass the filter and the cut, but must still
 * match the search.
 */
import { groupBy } from "../lib/group-by";
import { formatYenRounded } from "../lib/money";
import { ownValue } from "../lib/records";
import { DAY_MS, HOUR_MS, newestFirst } from "../lib/time";
import { queueSearch } from "../staff/kit/queue-search";
import {
  type BidRequest,
  bidRequestLastActivityMs,
  bidRequestNeedsStaff,
  canZemoraBid,
} from "./bid-request";
import { BIDDING_STATUSES, canDeleteBidRequest, isOpenBid, mayStaffRecord } from "./bid-steps";

const RECENT_WIN_MS = 7 * DAY_MS;

/** Nobody reads through more. */
const MOST_SHOWN = 300;

export const isBidding = ({ status }: BidRequest): boolean => BIDDING_STATUSES.includes(status);

/**
 * A price equal to the maximum is not above it.
 */
export const isAboveMax = (request: BidRequest): boolean =>
  isBidding(request) && request.currentPriceJpy > request.maxBidJpy;

/**
 * An auction that has ended, or ends at this very moment, is not ending soon; one with exactly an
 * hour left is.
 */
export const endsSoon = (request: BidRequest, now: number): boolean =>
  isBidding(request) && request.endsAtMs > now && request.endsAtMs - now <= HOUR_MS;

/**
 * Other customers who have paid to bid on the same lot, by request id. Zemora has one account in
 * Japan, so it can win for only one of them. Live lots are left out: there, customers bid against
 * each other.
 */
export function rivalsOf(requests: readonly BidRequest[]): ReadonlyMap<string, string> {
  // Won requests stay in, because a lot already won for one customer can't be won for another.
  const wishes = requests.filter(
    (request) => !request.liveLotKey && (isBidding(request) || request.status === "won"),
  );
  const rivals = new Map<string, string>();
  // The source is part of the key, since two sites may use the same lot id.
  for (const lot of groupBy(wishes, ({ source, lotId }) => `${source} ${lotId}`).values()) {
    for (const { id } of lot) {
      const others = lot.filter((other) => other.id !== id);
      const names = others.map(
        ({ buyerName, maxBidJpy }) => `${buyerName || "Customer"} (${formatYenRounded(maxBidJpy)})`,
      );
      // A customer alone on a lot gets an empty text, so callers must test the text and not
      // whether the id is in the map.
      rivals.set(id, names.join(", "));
    }
  }
  return rivals;
}

type Filter = { label: string; has: (request: BidRequest, now: number) => boolean };

const at = (status: BidRequest["status"]) => (request: BidRequest) => request.status === status;

/**
 * `satisfies` checks each row but keeps the exact keys, from which BidFilter is made. The order of
 * the rows is the order of the tabs.
 */
const FILTERS = {
  open: {
    label: "Open",
    // An ended request stays open to staff while its refund can still be recorded.
    has: (request) => isOpenBid(request) || mayStaffRecord("refund_sent", request),
  },
  new: { label: "New", has: bidRequestNeedsStaff },
  tobid: { label: "To bid", has: canZemoraBid },
  placed: { label: "Bid placed", has: at("bid_placed") },
  outbid: { label: "Outbid", has: at("outbid") },
  soon: { label: "Ending ≤ 1 h", has: endsSoon },
  deposit: { label: "Waiting deposit", has: at("awaiting_deposit") },
  refund: { label: "Refunds due", has: (request) => mayStaffRecord("refund_sent", request) },
  won: { label: "Won", has: at("won") },
  finished: { label: "Lost / cancelled", has: canDeleteBidRequest },
  all: { label: "All", has: () => true },
} satisfies Record<string, Filter>;

export type BidFilter = keyof typeof FILTERS;

export const BID_FILTERS = Object.keys(FILTERS) as BidFilter[];

export type BidCounts = Record<BidFilter | "wonLately", number>;

export function countBids(requests: readonly BidRequest[], now: number): BidCounts {
  const countOf = (has: Filter["has"]) => requests.filter((request) => has(request, now)).length;
  // Counted from the last activity: a win exactly 7 days old is still recent.
  const isLate = (request: BidRequest) => now - bidRequestLastActivityMs(request) > RECENT_WIN_MS;
  return {
    ...(Object.fromEntries(BID_FILTERS.map((key) => [key, countOf(FILTERS[key].has)])) as Record<
      BidFilter,
      number
    >),
    wonLately: countOf((request) => request.status === "won" && !isLate(request)),
  };
}

export const bidTabs = (counts: BidCounts) =>
  BID_FILTERS.map((key) => ({ key, label: FILTERS[key].label, count: counts[key] }));

type Compare = (a: BidRequest, b: BidRequest) => number;

/** Running auctions first, then ended ones; in both groups the closest to now comes first. */
const endingSoonest =
  (now: number): Compare =>
  (a, b) => {
    // With now at 100, ends of 40, 120, 90 and 150 come out as 120, 150, 90, 40.
    const [runsA, runsB] = [a.endsAtMs > now, b.endsAtMs > now];
    if (runsA !== runsB) return runsA ? -1 : 1;
    return runsA ? a.endsAtMs - b.endsAtMs : b.endsAtMs - a.endsAtMs;
  };

/**
 * Each `by` takes the time, even where it isn't needed, so that all are called alike.
 */
const SORTS = {
  ending: { label: "Ending soonest", by: endingSoonest },
  newest: { label: "Newest first", by: (): Compare => newestFirst },
  max: { label: "Highest max bid", by: (): Compare => (a, b) => b.maxBidJpy - a.maxBidJpy },
};

export type BidSort = keyof typeof SORTS;

export const BID_SORTS = Object.entries(SORTS).map(([key, { label }]) => ({
  key: key as BidSort,
  label,
}));

/**
 * The phone number is kept apart from the texts to be matched by its digits, however it is
 * written.
 */
const bidSearch = queueSearch(
  ({ id, title, buyerName, lotId, url, categoryLabel, buyerPhone }: BidRequest) => ({
    texts: [id, title, buyerName, lotId, url, categoryLabel],
    numbers: [buyerPhone],
  }),
);

export type BidChoice = { filter: BidFilter; sort: BidSort; search: string };

type Choice = BidChoice & {
  now: number;
  /**
   * Requests that stay in the list although they no longer match the filter, because staff are
   * working on them.
   */
  held: ReadonlySet<string>;
};

export function findBidRequests(
  requests: readonly BidRequest[],
  { filter, sort, search, now, held }: Choice,
): BidRequest[] {
  const isFound = bidSearch.matcher(search);
  // A filter the table doesn't have gives the open list; an unknown sort likewise falls back to
  // ending soonest.
  const { has }: Filter = ownValue(FILTERS, filter) ?? FILTERS.open;
  // filter makes a new array, so sorting it leaves the caller's untouched. The cut must come after
  // the sort, or it would drop requests by their stored order.
  return requests
    .filter((request) => (has(request, now) || held.has(request.id)) && isFound(request))
    .sort((ownValue(SORTS, sort) ?? SORTS.ending).by(now))
    .filter(({ id }, place) => place < MOST_SHOWN || held.has(id));
}
