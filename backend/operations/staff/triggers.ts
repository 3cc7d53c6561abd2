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
  alertOfPayment,
  alertOfQuestion,
  alertOfRequest,
  alertOfWithdrawal,
} from "./alerts";
import { alertOfMissedPayment, alertOfRefund, alertOfUnclaimedMoney } from "./money-alerts";

export const staffTriggers: Trigger[] = [
  {
    created: "v4BidRequests",
    changed: "v4BidRequests",
    name: "the team's alert of a bid",
    run: alertOfBid,
  },
  {
    created: "v4WalletWithdrawals",
    name: "the team's alert of a withdrawal",
    run: alertOfWithdrawal,
  },
  {
    created: "consultRequests",
    name: "the owners' alert of a business enquiry",
    run: alertOfEnquiry,
  },
  {
    created: "affiliates",
    changed: "affiliates",
    name: "the team's alert of an affiliate",
    run: alertOfAffiliate,
  },
  {
    created: "affiliatePayouts",
    name: "the owners' alert of an affiliate's payout",
    run: alertOfAffiliatePayout,
  },
  {
    created: "leaveRequests",
    changed: "leaveRequests",
    name: "the alerts of a member's leave",
    run: alertOfLeave,
  },
  { created: "v4Orders", name: "the team's alert of customs to confirm", run: alertOfCustoms },
  {
    created: "v4Orders",
    name: "the team's alert of a delivery from Japan to set",
    run: alertOfJapanDelivery,
  },
  { changed: "v4Orders", name: "the team's alert of a payment", run: alertOfPayment },
  { changed: "v4Orders", name: "the team's alert of an extra", run: alertOfExtra },
  { changed: "v4Orders", name: "the owners' alert of a refund", run: alertOfRefund },
  { changed: "v4Orders", name: "the team's alert of a late payment", run: alertOfMissedPayment },
  { changed: "v4ProxyRequests", name: "the team's alert of a request", run: alertOfRequest },
  { changed: "v4ProxyRequests", name: "the team's alert of a question", run: alertOfQuestion },
];

export const staffSchedules: Schedule[] = [
  {
    every: "minute",
    name: "the team's alert of money without an order",
    run: (store) => alertOfUnclaimedMoney(store),
  },
];
