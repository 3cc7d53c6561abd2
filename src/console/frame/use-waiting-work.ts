/*
 * Subscribes to everything that waits for staff and hands it on as one object of rows by kind,
 * with a single loading flag. The member's rights are read first and decide for each list whether
 * it has a source. A missing right passes false to a hook instead of skipping it, since React
 * needs the same hooks in the same order on each render.
 */
import { collection, type Query, query, type WhereFilterOp, where } from "firebase/firestore";
import { useState } from "react";
import { useAdminPendingAuctionListings } from "../../auction/live-lots";
import { parseBidRequest } from "../../japan-bids/bid-request";
import { BID_REQUESTS } from "../../japan-bids/live-bid-requests";
import { useAllV4Returns } from "../../order/live-returns";
import { useOrdersAtWork } from "../../order/orders-at-work";
import { db } from "../../platform/handles";
import { useLiveQuery } from "../../platform/live";
import { useAdminV4ProxyRequests } from "../../proxy/live-requests";
import { useAdminV4PendingSellerApplications } from "../../seller/review-application";
import { useAdminPendingV4ShopProducts } from "../../shop/live-products";
import { useAdminContext } from "../../staff/context";
import { hasPermission, type PermissionSection } from "../../staff/rules";
import type { WaitingWork } from "./badge-counts";

const TAG = { tag: "[admin counts] a count could not be read:" };

const waiting = (path: string, field: string, is: WhereFilterOp, value: unknown): Query =>
  query(collection(db, path), where(field, is, value));

/**
 * Mapped over WaitingWork, so a kind added there doesn't compile until it has a list here.
 */
type Lists = {
  [Kind in keyof WaitingWork]: { rows: WaitingWork[Kind]; loading: boolean };
};

/** The ids that a query finds. After a failure they stay as they last were. */
function useIds(source: Query | false) {
  const { rows, loading, failed } = useLiveQuery(source, ({ id }) => id, TAG);
  const [last, setLast] = useState(rows);
  // Setting state while rendering makes React render again at once. This ends because the arrays
  // are compared by identity, so useLiveQuery has to return the same array until something
  // changes.
  if (!failed && rows !== last) setLast(rows);
  // If 4 tickets were open when the query failed, 4 are still reported, rather than a count that
  // drops to nothing.
  return { rows: failed ? last : rows, loading };
}

const useBids = (source: Query | false) =>
  useLiveQuery(source, (document) => parseBidRequest(document.id, document.data()), TAG);

/**
 * All that the counts are made of, live, and whether some of it has yet to come. Nothing is asked that
 * the signed-in member may not see.
 */
export function useWaitingWork(): { work: WaitingWork; loading: boolean } {
  const rights = useAdminContext();
  const sees = (section: PermissionSection) => hasPermission(rights, section, "view");
  const marketplace = sees("marketplace");
  // Active bids and bids with a refund due come from separate queries, so a bid that is both
  // stands in both lists.
  const lists: Lists = {
    orders: useOrdersAtWork(marketplace),
    proxyRequests: useAdminV4ProxyRequests(marketplace),
    lots: useAdminPendingAuctionListings(marketplace),
    returns: useAllV4Returns(marketplace),
    products: useAdminPendingV4ShopProducts(marketplace),
    sellers: useAdminV4PendingSellerApplications(marketplace),
    activeBids: useBids(marketplace && waiting(BID_REQUESTS, "status", "==", "active")),
    refundBids: useBids(marketplace && waiting(BID_REQUESTS, "refundDue", "==", true)),
    stores: useIds(marketplace && waiting("v4SellerStores", "status", "==", "pending_review")),
    quoteLeads: useIds(marketplace && waiting("proxyQuoteLeads", "status", "==", "new")),
    productQuestions: useIds(marketplace && waiting("v4ProductQuestions", "answered", "==", false)),
    lotQuestions: useIds(marketplace && waiting("v4AuctionQuestions", "answered", "==", false)),
    chatOrders: useIds(marketplace && waiting("chatOrderDrafts", "status", "==", "waiting")),
    chats: useIds(sees("chats") && waiting("chats", "unreadForAdmin", ">", 0)),
    unreadThreads: useIds(sees("messenger") && waiting("inboxThreads", "unread", ">", 0)),
    pendingThreads: useIds(sees("messenger") && waiting("inboxThreads", "pendingAt", ">", 0)),
    pickQuestions: useIds(sees("reviews") && waiting("questions", "status", "==", "pending")),
    tickets: useIds(sees("support") && waiting("supportTickets", "status", "==", "open")),
  };
  const rows = Object.entries(lists).map(([kind, list]) => [kind, list.rows]);
  // The rows that have arrived are already in `work` while `loading` is true; it turns false when
  // the last list is there.
  return {
    work: Object.fromEntries(rows) as WaitingWork,
    loading: Object.values(lists).some(({ loading }) => loading),
  };
}
