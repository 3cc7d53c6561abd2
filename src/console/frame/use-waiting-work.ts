import { collection, type Query, query, type WhereFilterOp, where } from "firebase/firestore";
import { useState } from "react";
import { useAdminPendingAuctionListings } from "../../auction/live-lots";
import { parseBidRequest } from "../../bid/bid-request";
import { BID_REQUESTS } from "../../bid/live-bid-requests";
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

/** The ids that a query finds. After a failure they stay as they last were. */
function useIds(source: Query | false): readonly string[] {
  const { rows, failed } = useLiveQuery(source, ({ id }) => id, TAG);
  const [last, setLast] = useState(rows);
  if (failed) return last;
  if (rows !== last) setLast(rows);
  return rows;
}

const useBids = (source: Query | false) =>
  useLiveQuery(source, (document) => parseBidRequest(document.id, document.data()), TAG).rows;

/** All that the counts are made of, live. Nothing is asked that the signed-in member may not see. */
export function useWaitingWork(): WaitingWork {
  const rights = useAdminContext();
  const sees = (section: PermissionSection) => hasPermission(rights, section, "view");
  const marketplace = sees("marketplace");
  return {
    orders: useOrdersAtWork(marketplace).rows,
    proxyRequests: useAdminV4ProxyRequests(marketplace).rows,
    lots: useAdminPendingAuctionListings(marketplace).rows,
    returns: useAllV4Returns(marketplace).rows,
    products: useAdminPendingV4ShopProducts(marketplace).rows,
    sellers: useAdminV4PendingSellerApplications(marketplace).rows,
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
}
