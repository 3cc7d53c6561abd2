/*
 * Lists what has to run when records of orders, requests, payouts, returns and payments are
 * created or changed, and what has to run every minute. The code is just two tables: a trigger
 * gives a collection under created, changed or both, a name in words and a function, and a
 * schedule gives an interval instead of a collection. The work itself is done by the imported
 * functions.
 */
import type { Schedule, Trigger } from "../triggers";
import { recordCashOnReceipt } from "./advance-order";
import { updateExpectedSum } from "./expected-sum";
import { storeMarketRate } from "./market-rate";
import {
  matchArrivedPayment,
  refreshAllocatedPayment,
  refreshBusinessPayments,
  refreshCheckedPayment,
  refreshSellerPayment,
} from "./match-payments";
import { notifyOfArrival, notifyOfMissingMoney, notifyOfMove, notifyOfNewOrder } from "./notices";
import { updateOpenUntil, updateOrdersOfPayout } from "./open-until";
import { notifyOfPrice } from "./price-notices";
import { notifyOfMissedPayment, notifyOfRefund, notifyOfRefundDue } from "./refund-notices";
import { updateReturnSums } from "./request-return";
import { notifyOfReturn } from "./return-notices";
import { cancelForgottenOrders, completeDeliveredOrders } from "./schedules";
import { updateTrackingKeys } from "./tracking-keys";
import { answerUnfoundReports } from "./unfound-reports";
import { notifyOfWeight } from "./weight-notices";

/**
 * Tracking keys have to exist from the start and follow a changed phone number, so their entry,
 * made once for each of two collections, has both created and changed. These must stay the
 * collections that backfillTrackingKeys goes through, or keys made there would go out of date. The
 * keys themselves are written to a collection that has no entry here.
 */
export const orderTriggers: Trigger[] = [
  { created: "v4Orders", name: "the notice of a new order", run: notifyOfNewOrder },
  { changed: "v4Orders", name: "the notice of an order's move", run: notifyOfMove },
  { changed: "v4Orders", name: "the notice of an arrival in Japan", run: notifyOfArrival },
  { changed: "v4Orders", name: "the notice of missing money", run: notifyOfMissingMoney },
  { changed: "v4Orders", name: "the notice of money to give back", run: notifyOfRefundDue },
  { changed: "v4Orders", name: "the notice of money that went back", run: notifyOfRefund },
  { changed: "v4Orders", name: "the notice of a payment not found", run: notifyOfMissedPayment },
  { changed: "v4Orders", name: "the notice of a new price", run: notifyOfPrice },
  { changed: "v4Orders", name: "the notice of a parcel's weight", run: notifyOfWeight },
  { changed: "v4Orders", name: "the cash that came with a parcel", run: recordCashOnReceipt },
  { changed: "v4Orders", name: "the sum of an open return", run: updateReturnSums },
  { changed: "v4Orders", name: "the sum of a reported payment", run: updateExpectedSum },
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the market's rate on the day of a payment",
    run: storeMarketRate,
  },
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "whether an order is finished",
    run: updateOpenUntil,
  },
  { created: "v4Payouts", name: "the orders that a payout finishes", run: updateOrdersOfPayout },
  ...["v4Orders", "v4ProxyRequests"].map((collection) => ({
    created: collection,
    changed: collection,
    name: "what it is tracked by",
    run: updateTrackingKeys,
  })),
  {
    created: "v4Returns",
    changed: "v4Returns",
    name: "the notice of a return",
    run: notifyOfReturn,
  },
  { created: "incomingPayments", name: "the match of a payment", run: matchArrivedPayment },
  {
    created: "paymentAllocations",
    changed: "paymentAllocations",
    name: "what is left of a payment",
    run: refreshAllocatedPayment,
  },
  { changed: "v4Orders", name: "a payment that staff had to look at", run: refreshCheckedPayment },
  { created: "v4Payouts", name: "the place of a seller's payment", run: refreshSellerPayment },
  {
    created: "b2bOrders",
    changed: "b2bOrders",
    name: "the place of a business's payments",
    run: refreshBusinessPayments,
  },
];

export const orderSchedules: Schedule[] = [
  {
    every: "minute",
    name: "answering reports of payments that weren't found",
    // Passes on the store alone. The function also takes a time as its second argument, which the
    // tests set, so nothing else that run is given can end up there.
    run: (store) => answerUnfoundReports(store),
  },
  {
    every: "minute",
    name: "cancelling unpaid orders",
    // The time is left out here as well. With it, the tests see orders still open 47 hours after
    // their report was answered, and cancelled after 49.
    run: (store) => cancelForgottenOrders(store),
  },
  {
    every: "minute",
    name: "completing delivered orders",
    // Gets no list of orders, so each run has to find the ones that are due by itself.
    run: (store) => completeDeliveredOrders(store),
  },
];
