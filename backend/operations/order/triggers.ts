import type { Schedule, Trigger } from "../triggers";
import { countCashOfReceived } from "./advance-order";
import { keepExpectedSum } from "./expected-sum";
import { keepMarketRate } from "./market-rate";
import {
  followAllocation,
  followBusinessPayments,
  followCheckedPayment,
  followSellersPayment,
  matchArrivedPayment,
} from "./match-payments";
import { notifyOfArrival, notifyOfMissingMoney, notifyOfMove, notifyOfNewOrder } from "./notices";
import { notifyOfPrice } from "./price-notices";
import { notifyOfMissedPayment, notifyOfRefund, notifyOfRefundDue } from "./refund-notices";
import { keepReturnSums } from "./request-return";
import { notifyOfReturn } from "./return-notices";
import { cancelForgottenOrders, completeDeliveredOrders } from "./schedules";
import { keepTrackingKeys } from "./tracking-keys";
import { notifyOfWeight } from "./weight-notices";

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
  { changed: "v4Orders", name: "the cash that came with a parcel", run: countCashOfReceived },
  { changed: "v4Orders", name: "the sum of an open return", run: keepReturnSums },
  { changed: "v4Orders", name: "the sum of a reported payment", run: keepExpectedSum },
  {
    created: "v4Orders",
    changed: "v4Orders",
    name: "the market's rate on the day of a payment",
    run: keepMarketRate,
  },
  ...["v4Orders", "v4ProxyRequests"].map((collection) => ({
    created: collection,
    changed: collection,
    name: "what it is tracked by",
    run: keepTrackingKeys,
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
    run: followAllocation,
  },
  { changed: "v4Orders", name: "a payment that staff had to look at", run: followCheckedPayment },
  { created: "v4Payouts", name: "the place of a seller's payment", run: followSellersPayment },
  {
    created: "b2bOrders",
    changed: "b2bOrders",
    name: "the place of a business's payments",
    run: followBusinessPayments,
  },
];

export const orderSchedules: Schedule[] = [
  {
    every: "minute",
    name: "cancelling unpaid orders",
    run: (store) => cancelForgottenOrders(store),
  },
  {
    every: "minute",
    name: "completing delivered orders",
    run: (store) => completeDeliveredOrders(store),
  },
];
