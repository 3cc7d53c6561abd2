/*
 * Ties the alerts for the staff to what sets them off: a document that is created or changed in a
 * collection, or the passing of time. There is no logic here; whether an event deserves an alert
 * is up to the function that is named in "run".
 */
import { AGENT_KNOWLEDGE } from "../../../src/chat/inbox/knowledge";
import type { Schedule, Trigger } from "../triggers";
import {
  alertOfAffiliate,
  alertOfAffiliatePayout,
  alertOfBid,
  alertOfCustoms,
  alertOfEnquiry,
  alertOfExtra,
  alertOfJapanDelivery,
  alertOfLeave,
  alertOfOlderOrder,
  alertOfPayment,
  alertOfQuestion,
  alertOfRequest,
  alertOfTaughtAnswer,
  alertOfWithdrawal,
} from "./alerts";
import { alertOfMissedPayment, alertOfRefund, alertOfUnclaimedMoney } from "./money-alerts";

/**
 * An entry with both "created" and "changed" runs on either event, one with a single field only on
 * that one. A collection may appear in several entries: v4Orders has six, two for new orders and
 * four for changed ones, so a new order alone doesn't start the alert about a payment. Each entry
 * has a name of its own, which tells apart alerts about the same collection.
 */
export const staffTriggers: Trigger[] = [
  {
    created: "v4BidRequests",
    changed: "v4BidRequests",
    name: "alert about a bid",
    run: alertOfBid,
  },
  {
    created: "v4WalletWithdrawals",
    name: "alert about a withdrawal",
    run: alertOfWithdrawal,
  },
  {
    created: "consultRequests",
    name: "alert about a business enquiry",
    run: alertOfEnquiry,
  },
  {
    created: "orders",
    changed: "orders",
    name: "alert about an order by an older link",
    run: alertOfOlderOrder,
  },
  {
    created: "affiliates",
    changed: "affiliates",
    name: "alert about an affiliate",
    run: alertOfAffiliate,
  },
  {
    created: "affiliatePayouts",
    name: "alert about an affiliate's payout",
    run: alertOfAffiliatePayout,
  },
  {
    created: "leaveRequests",
    changed: "leaveRequests",
    name: "alerts about a member's leave",
    run: alertOfLeave,
  },
  {
    created: AGENT_KNOWLEDGE,
    changed: AGENT_KNOWLEDGE,
    name: "alert about a taught answer",
    run: alertOfTaughtAnswer,
  },
  { created: "v4Orders", name: "alert about customs to confirm", run: alertOfCustoms },
  {
    created: "v4Orders",
    name: "alert about a delivery from Japan to set",
    run: alertOfJapanDelivery,
  },
  { changed: "v4Orders", name: "alert about a payment", run: alertOfPayment },
  { changed: "v4Orders", name: "alert about an extra", run: alertOfExtra },
  { changed: "v4Orders", name: "alert about a refund", run: alertOfRefund },
  { changed: "v4Orders", name: "alert about a late payment", run: alertOfMissedPayment },
  { changed: "v4ProxyRequests", name: "alert about a request", run: alertOfRequest },
  { changed: "v4ProxyRequests", name: "alert about a question", run: alertOfQuestion },
];

/**
 * Money that stays unclaimed changes no document, so no trigger would notice it; only a regular
 * look can.
 */
export const staffSchedules: Schedule[] = [
  {
    every: "minute",
    name: "alert about unclaimed payments",
    // Hands on the store alone, so the alert's function works with its own defaults for anything
    // else.
    run: (store) => alertOfUnclaimedMoney(store),
  },
];
