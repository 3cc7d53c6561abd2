/*
 * Counts the open tasks that staff see as badges in the console. `COUNTS` pairs each kind of task
 * with the section whose viewers may see it, a hook that loads its records and a function that
 * counts them. `useWaitingWork` runs all the hooks for the signed-in member, and `countWaiting`
 * then turns the records into numbers without any loading, so it can be used on made-up records.
 * The badge helpers at the end add up and format the numbers for a page, which can show one count,
 * several or none.
 */
import {
  collection,
  type Query,
  type QueryDocumentSnapshot,
  query,
  type WhereFilterOp,
  where,
} from "firebase/firestore";
import { useState } from "react";
import { isListingUnseenByStaff } from "../auction/change-lot";
import { useAdminPendingAuctionListings } from "../auction/live-lots";
import { AGENT_KNOWLEDGE } from "../chat/inbox/knowledge";
import { bidRequestNeedsStaff, parseBidRequest } from "../japan-bids/bid-request";
import { BID_REQUESTS } from "../japan-bids/live-bid-requests";
import { useNow } from "../lib/hooks";
import { sumOf } from "../lib/numbers";
import { countOpenCodCheckouts, groupCodCheckouts } from "../order/cod/cod-checkout";
import { isUnclaimed } from "../order/incoming-payment";
import { missedPayments } from "../order/late-report";
import { useUnallocatedPayments } from "../order/live-payments";
import { useOpenV4Returns } from "../order/live-returns";
import type { Order } from "../order/order";
import { isHeldForCustoms } from "../order/payable-orders";
import { ordersToRefund } from "../order/refunds-due";
import { useOpenOrders } from "../order/staff-orders";
import { isAt, UNPAID_ORDER_STATUSES } from "../order/status";
import { db } from "../platform/handles";
import { useLiveQuery } from "../platform/live";
import { isToBuy } from "../proxy/buy-row";
import { useWaitingProxyRequests } from "../proxy/live-requests";
import { isUnseenProxyRequest } from "../proxy/request";
import { useAdminV4PendingSellerApplications } from "../seller/review-application";
import { useAdminPendingV4ShopProducts } from "../shop/live-products";
import { useAdminContext } from "../staff/context";
import { isPaymentToCheck } from "../staff/orders/on-board";
import { hasPermission, type PermissionSection } from "../staff/rules";
import { groupBdDesk } from "./orders/bangladesh/desk-steps";

/**
 * The shape that every count's hook returns, whether the rows come from one query or are combined
 * from several.
 */
type Found<Row> = { rows: readonly Row[]; loading: boolean };

/**
 * One entry of the table. `Row` ties the hook to the counting function, so a function cannot be
 * paired with records of another type.
 */
type Count<Row> = {
  /** Members who may view this section see the count; "master" is for owners only. */
  section: PermissionSection | "master";
  /** A hook. Reads nothing if the member may not see the count. */
  query: (sees: boolean) => Found<Row>;
  /**
   * Gets all rows found, including those that need no work, and does any filtering itself. It must
   * not call hooks, because `countWaiting` may run outside a component.
   */
  count: (rows: readonly Row[]) => number;
};

/**
 * A query on a single field. Callers write `sees && waiting(...)`, so without the right the source
 * is false and no query is built.
 */
const waiting = (path: string, field: string, is: WhereFilterOp, value: unknown): Query =>
  query(collection(db, path), where(field, is, value));

/** The rows of a query. After a failure, the last known ones. */
function useFound<Row>(
  source: Query | false,
  read: (document: QueryDocumentSnapshot) => Row,
): Found<Row> {
  const tag = "[admin counts] a count could not be read:";
  // `failed` is handled below so that a broken connection does not turn a badge into zero.
  const { rows, loading, failed } = useLiveQuery(source, read, { tag });
  // Starts with the rows of the first render, so there is a value to return even if the very first
  // read fails.
  const [last, setLast] = useState(rows);
  // Sets state while rendering, which React allows for a component's own state and follows with an
  // immediate new render. The comparison ends the loop, so `rows` has to stay the same array until
  // the data changes.
  if (!failed && rows !== last) setLast(rows);
  // If three rows were known and the query then fails, the three are still returned.
  return { rows: failed ? last : rows, loading };
}

/** For counts that need only the number of records. */
const useIds = (source: Query | false) => useFound(source, ({ id }) => id);

/**
 * Parses the full record, because whether a bid needs staff depends on its fields and not on its
 * id.
 */
const useBids = (source: Query | false) =>
  useFound(source, (document) => parseBidRequest(document.id, document.data()));

/**
 * Joins two results without removing duplicates. A record that matches both queries appears twice,
 * so counts that query one collection twice must use `distinct`. The whole is loading until both
 * parts are done.
 */
const both = <Row>(first: Found<Row>, second: Found<Row>): Found<Row> => ({
  rows: [...first.rows, ...second.rows],
  loading: first.loading || second.loading,
});

/**
 * Payments without an order, after the customer has had time to report them, and reports without
 * a payment.
 */
function useUnallocatedIds(sees: boolean): Found<string> {
  // The time is an input to the filter: a payment can become unclaimed without any change to its
  // record.
  const now = useNow();
  const payments = useUnallocatedPayments(sees);
  const orders = useOpenOrders(sees);
  // The filter applies to payments alone. Missed reports are worked out from the orders and are
  // added as they are.
  const unclaimed = payments.rows.filter((payment) => isUnclaimed(payment, now));
  return {
    rows: [...unclaimed, ...missedPayments(orders.rows)].map(({ id }) => id),
    loading: payments.loading || orders.loading,
  };
}

/** Parcels that the team can send on now, and late ones on their way. */
function useParcelsToMove(sees: boolean): Found<string> {
  const now = useNow();
  const { rows, loading } = useOpenOrders(sees);
  // Four groups of the Bangladesh desk matter here. `pack` and `handover` are work for the team
  // and count in full.
  const { pack, handover, flying, courier } = groupBdDesk(rows, now);
  // Parcels in the air or with a courier need attention only when late. With 2 to pack, 1 to hand
  // over and 3 flying of which 1 is late, the count is 4.
  const late = [...flying, ...courier].filter(({ isLate }) => isLate);
  return { rows: [...pack, ...handover, ...late].map(({ id }) => id), loading };
}

/**
 * The default for `counted`, right when the query already finds nothing but open tasks.
 */
const size = (rows: readonly unknown[]): number => rows.length;

/**
 * For ids that two queries on the same collection may both return: ["mina", "tariq", "tariq"]
 * gives 2.
 */
const distinct = (values: readonly unknown[]): number => new Set(values).size;

/**
 * Used for cash on delivery, where an order stops counting once its status leaves the unpaid ones.
 */
const isUnpaid = (order: Order): boolean => isAt(UNPAID_ORDER_STATUSES, order);

/** Ties the types of query and count together. */
const counted = <Row>(
  section: Count<Row>["section"],
  query: Count<Row>["query"],
  count: Count<Row>["count"] = size,
): Count<Row> => ({ section, query, count });

/** Number of open tasks by kind. */
export const COUNTS = {
  payments: counted(
    "marketplace",
    useOpenOrders,
    (orders) => orders.filter(isPaymentToCheck).length,
  ),
  customs: counted(
    "marketplace",
    useOpenOrders,
    (orders) => orders.filter(isHeldForCustoms).length,
  ),
  unallocatedPayments: counted("marketplace", useUnallocatedIds),
  refunds: counted("master", useOpenOrders, (orders) => ordersToRefund(orders).length),
  extras: counted(
    "marketplace",
    useOpenOrders,
    (orders) => orders.filter(({ weighIn }) => weighIn?.extraStatus === "reported").length,
  ),
  cod: counted("marketplace", useOpenOrders, (orders) =>
    countOpenCodCheckouts(
      groupCodCheckouts(orders.filter((order) => order.kind === "shop" && isUnpaid(order))),
    ),
  ),
  toBuy: counted("marketplace", useOpenOrders, (orders) => orders.filter(isToBuy).length),
  japanSellers: counted(
    "marketplace",
    useOpenOrders,
    (orders) => orders.filter(({ japanSale }) => japanSale?.payout === "checked").length,
  ),
  bangladesh: counted("marketplace", useParcelsToMove),
  proxy: counted(
    "marketplace",
    useWaitingProxyRequests,
    (requests) => requests.filter(isUnseenProxyRequest).length,
  ),
  products: counted("marketplace", useAdminPendingV4ShopProducts),
  lots: counted(
    "marketplace",
    useAdminPendingAuctionListings,
    (lots) => lots.filter(isListingUnseenByStaff).length,
  ),
  sellers: counted("marketplace", useAdminV4PendingSellerApplications),
  stores: counted("marketplace", (sees) =>
    useIds(sees && waiting("v4SellerStores", "status", "==", "pending_review")),
  ),
  returns: counted("marketplace", useOpenV4Returns),
  chats: counted("chats", (sees) => useIds(sees && waiting("chats", "unreadForAdmin", ">", 0))),
  questions: counted("reviews", (sees) =>
    useIds(sees && waiting("questions", "status", "==", "pending")),
  ),
  tickets: counted("support", (sees) =>
    useIds(sees && waiting("supportTickets", "status", "==", "open")),
  ),
  quotes: counted("marketplace", (sees) =>
    useIds(sees && waiting("proxyQuoteLeads", "status", "==", "new")),
  ),
  bids: counted(
    "marketplace",
    (sees) =>
      both(
        useBids(sees && waiting(BID_REQUESTS, "status", "==", "active")),
        useBids(sees && waiting(BID_REQUESTS, "refundDue", "==", true)),
      ),
    (requests) => distinct(requests.filter(bidRequestNeedsStaff).map(({ id }) => id)),
  ),
  v4questions: counted("marketplace", (sees) =>
    both(
      useIds(sees && waiting("v4ProductQuestions", "answered", "==", false)),
      useIds(sees && waiting("v4AuctionQuestions", "answered", "==", false)),
    ),
  ),
  inbox: counted(
    "messenger",
    (sees) =>
      both(
        useIds(sees && waiting("inboxThreads", "unread", ">", 0)),
        useIds(sees && waiting("inboxThreads", "pendingAt", ">", 0)),
      ),
    distinct,
  ),
  chatOrders: counted("marketplace", (sees) =>
    useIds(sees && waiting("chatOrderDrafts", "status", "==", "waiting")),
  ),
  withdrawals: counted("marketplace", (sees) =>
    useIds(sees && waiting("v4WalletWithdrawals", "status", "==", "requested")),
  ),
  affiliatePayouts: counted("master", (sees) =>
    useIds(sees && waiting("affiliatePayouts", "status", "==", "requested")),
  ),
  enquiries: counted("master", (sees) =>
    useIds(sees && waiting("consultRequests", "status", "==", "new")),
  ),
  taughtAnswers: counted("master", (sees) =>
    useIds(sees && waiting(AGENT_KNOWLEDGE, "draft.by", ">", "")),
  ),
  olderOrders: counted("orders", (sees) =>
    useIds(sees && waiting("orders", "paymentStatus", "in", ["awaiting_confirmation", "paid"])),
  ),
};

/**
 * Taken from the table, so adding an entry to `COUNTS` extends the badge types, `NO_WORK` and the
 * loading by itself.
 */
export type BadgeKey = keyof typeof COUNTS;

/**
 * Read once, which gives every loop over the counts the same order. The hooks depend on that.
 */
const BADGE_KEYS = Object.keys(COUNTS) as BadgeKey[];

export type AdminBadgeCounts = Record<BadgeKey, number>;

/** The records behind each count. */
export type WaitingWork = {
  /**
   * The row type of each key is read from its own `count` function, so records and counting stay
   * matched.
   */
  [Key in BadgeKey]: Parameters<(typeof COUNTS)[Key]["count"]>[0];
};

/**
 * Builds an object with one value for each count. The cast is needed because `Object.fromEntries`
 * forgets the exact keys; it holds because the loop covers all of `BADGE_KEYS`.
 */
const forEachCount = <Value>(find: (key: BadgeKey) => Value) =>
  Object.fromEntries(BADGE_KEYS.map((key) => [key, find(key)])) as Record<BadgeKey, Value>;

/**
 * An empty list for each kind. Spread it and replace single kinds to get a complete `WaitingWork`.
 */
export const NO_WORK = forEachCount(() => []) as WaitingWork;

/**
 * The cast is for the compiler alone: inside the loop it cannot see that the rows and the function
 * belong to the same key. `WaitingWork` guarantees that they do.
 */
export const countWaiting = (work: WaitingWork): AdminBadgeCounts =>
  forEachCount((key) => COUNTS[key].count(work[key] as never[]));

/**
 * Loads the records behind all counts, live. Skips those that the signed-in member may not read.
 */
export function useWaitingWork(): { work: WaitingWork; loading: boolean } {
  const rights = useAdminContext();
  // Each call is a hook. The table is constant, so their order never changes.
  const found = forEachCount((key) => {
    const { section, query } = COUNTS[key];
    // The hook is called even without the right, with false, because skipping the call would
    // change the order of hooks when rights change. "master" is not a section that can be granted,
    // so it is checked through `isMaster`.
    return query(section === "master" ? rights.isMaster : hasPermission(rights, section, "view"));
  });
  // Loading lasts until the slowest count is done. The rows are returned meanwhile, so early
  // numbers can still be too low.
  return {
    work: forEachCount((key) => found[key].rows) as WaitingWork,
    loading: BADGE_KEYS.some((key) => found[key].loading),
  };
}

/** The counts that a page shows as one number. */
export type PageBadge = BadgeKey | readonly BadgeKey[] | null;

/**
 * Brings the three forms to a list: "bids" becomes ["bids"], a list stays as it is, and null
 * becomes an empty one.
 */
export const badgeKeys = (badge: PageBadge): readonly BadgeKey[] => (badge ? [badge].flat() : []);

/**
 * With 2 payments and 1 customs case, a page with both shows 3. A page without a badge gives 0.
 */
export const badgeCount = (badge: PageBadge, counts: AdminBadgeCounts): number =>
  sumOf(badgeKeys(badge), (key) => counts[key]);

/** Late as soon as they exist. */
const URGENT: readonly BadgeKey[] = [
  "payments",
  "customs",
  "unallocatedPayments",
  "refunds",
  "returns",
  "tickets",
  "bids",
];

/**
 * Looks at the kinds and not at the numbers, so one urgent kind makes a combined badge urgent even
 * when its own count is 0. Callers that care must check the count too.
 */
export const isUrgentBadge = (badge: PageBadge): boolean =>
  badgeKeys(badge).some((key) => URGENT.includes(key));

/** At most "99+". */
export const formatBadgeCount = (count: number): string => (count > 99 ? "99+" : String(count));
