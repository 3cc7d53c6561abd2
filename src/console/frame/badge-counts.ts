/*
 * Turns the lists of open work into one number for each badge. Each entry in COUNTS is a function
 * from the whole WaitingWork to a number, and countWaiting runs them all. The badge keys are
 * derived from COUNTS, so a new entry there extends both the key type and the result type. Orders
 * pass through waitingOrders first, which leaves the three order counts a short list to filter.
 */
import type { AuctionListing } from "../../auction/auction-listing";
import { isListingUnseenByStaff } from "../../auction/change-lot";
import { type BidRequest, bidRequestNeedsStaff } from "../../japan-bids/bid-request";
import { oncePer } from "../../lib/once-per";
import { countOpenCodCheckouts, groupCodCheckouts } from "../../order/cod/cod-checkout";
import type { Order } from "../../order/order";
import { isCodOrder } from "../../order/payment-methods";
import { isReturnOpen, type ReturnRequest } from "../../order/return-request";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";
import { isUnseenProxyRequest, type ProxyRequest } from "../../proxy/request";

/** What the counts are made of. Of most things only their number matters, so these are lists of ids. */
export type WaitingWork = {
  orders: readonly Order[];
  proxyRequests: readonly ProxyRequest[];
  lots: readonly AuctionListing[];
  returns: readonly ReturnRequest[];
  /**
   * Counted together with refundBids; a request may be in both.
   */
  activeBids: readonly BidRequest[];
  refundBids: readonly BidRequest[];
  /**
   * Only the length is read, so the items can be of any shape.
   */
  products: readonly unknown[];
  sellers: readonly unknown[];
  stores: readonly string[];
  chats: readonly string[];
  unreadThreads: readonly string[];
  pendingThreads: readonly string[];
  pickQuestions: readonly string[];
  tickets: readonly string[];
  quoteLeads: readonly string[];
  productQuestions: readonly string[];
  lotQuestions: readonly string[];
  chatOrders: readonly string[];
};

export const NO_WORK: WaitingWork = {
  orders: [],
  proxyRequests: [],
  lots: [],
  returns: [],
  activeBids: [],
  refundBids: [],
  products: [],
  sellers: [],
  stores: [],
  chats: [],
  unreadThreads: [],
  pendingThreads: [],
  pickQuestions: [],
  tickets: [],
  quoteLeads: [],
  productQuestions: [],
  lotQuestions: [],
  chatOrders: [],
};

/**
 * A Set compares objects by reference, so pass ids rather than records.
 */
const distinct = (values: readonly unknown[]): number => new Set(values).size;

const isUnpaid = (order: Order): boolean => isAt(UNPAID_ORDER_STATUSES, order);

/** The customer has paid, or says so, and nobody has approved it yet. */
const isPaymentToCheck = (order: Order): boolean => {
  // Null means that no check exists. An approved check does not make an order count here; a check
  // with any other status does.
  const isChecked = order.paymentCheck !== null && order.paymentCheck.status !== "approved";
  return (
    isUnpaid(order) &&
    !isCodOrder(order) &&
    (order.paymentReport !== null || order.bkashTrxId !== "" || isChecked)
  );
};

const isToBuy = ({ kind, status }: Order): boolean => kind === "proxy" && status === "confirmed";

/** Of thousands of orders, the few that may wait. */
const waitingOrders = oncePer((orders: readonly Order[]) =>
  orders.filter((order) => isUnpaid(order) || isToBuy(order)),
);

/** How much work of each kind waits for staff. */
const COUNTS = {
  // waitingOrders keeps only unpaid orders and those to buy. A count for orders in another state
  // must widen that filter, or it will stay 0.
  payments: ({ orders }) => waitingOrders(orders).filter(isPaymentToCheck).length,
  // Counts checkouts, not orders: the orders are grouped before the open groups are counted.
  cod: ({ orders }) =>
    countOpenCodCheckouts(
      groupCodCheckouts(
        waitingOrders(orders).filter((order) => order.kind === "shop" && isUnpaid(order)),
      ),
    ),
  toBuy: ({ orders }) => waitingOrders(orders).filter(isToBuy).length,
  proxy: ({ proxyRequests }) => proxyRequests.filter(isUnseenProxyRequest).length,
  products: ({ products }) => products.length,
  lots: ({ lots }) => lots.filter(isListingUnseenByStaff).length,
  sellers: ({ sellers }) => sellers.length,
  stores: ({ stores }) => stores.length,
  returns: ({ returns }) => returns.filter(({ status }) => isReturnOpen(status)).length,
  chats: ({ chats }) => chats.length,
  questions: ({ pickQuestions }) => pickQuestions.length,
  tickets: ({ tickets }) => tickets.length,
  quotes: ({ quoteLeads }) => quoteLeads.length,
  // A request in both lists counts once: active a and b with refund b give 2.
  bids: ({ activeBids, refundBids }) =>
    distinct([...activeBids, ...refundBids].filter(bidRequestNeedsStaff).map(({ id }) => id)),
  // A plain sum, since the two lists hold questions about different things.
  v4questions: ({ productQuestions, lotQuestions }) =>
    productQuestions.length + lotQuestions.length,
  // A thread that is both unread and pending counts once, so this can be less than the two lengths
  // added.
  inbox: ({ unreadThreads, pendingThreads }) => distinct([...unreadThreads, ...pendingThreads]),
  chatOrders: ({ chatOrders }) => chatOrders.length,
} satisfies Record<string, (work: WaitingWork) => number>;

/**
 * COUNTS uses satisfies rather than a type annotation, which keeps its exact keys for this type.
 */
export type BadgeKey = keyof typeof COUNTS;

export type AdminBadgeCounts = Record<BadgeKey, number>;

/**
 * Object.fromEntries forgets the exact keys, hence the cast. It holds because the entries come
 * from COUNTS itself.
 */
export const countWaiting = (work: WaitingWork): AdminBadgeCounts =>
  Object.fromEntries(
    Object.entries(COUNTS).map(([key, count]) => [key, count(work)]),
  ) as AdminBadgeCounts;

/** These are late as soon as they wait. */
export const URGENT_BADGE_KEYS: readonly BadgeKey[] = ["payments", "returns", "tickets", "bids"];

/** As a pill shows it. */
export const countText = (count: number): string => (count > 99 ? "99+" : String(count));
