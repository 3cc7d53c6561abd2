/*
 * Multiplies the small set of sample orders and requests into as many as the caller asks for, with
 * buyers' accounts and sellers' payouts to match. A running index decides the age, status and
 * buyer of each order, from the newest to the oldest. Payouts and accounts are computed from the
 * finished orders, so those come first. The import below is there for its effect alone; it stands
 * first because modules are evaluated in the order of their imports.
 */
import "../pretend-japan/at-once";

import { DAY_MS } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { isCodOrder } from "../../src/order/payment-methods";
import { ORDER_STATUSES, type OrderStatus } from "../../src/order/status";
import { sellerBalances } from "../../src/seller/seller-balance";
import { type Plain, Time } from "../platform/values";
import { advanceSampleOrder, SHOP_PACE, sampleId } from "./order-progress";
import { orderDocuments } from "./orders";
import { payoutOf } from "./payouts";
import { proxyRequestDocuments } from "./proxy-requests";

const PER_DAY = 25;
const BUYERS = 2_000;
/** After this many days, every order is finished. */
const LONGEST_DAYS = 12;

/**
 * Out of 20 older orders, 17 are completed, 2 cancelled and 1 refunded.
 */
const ENDS: OrderStatus[] = [...Array(17).fill("completed"), "cancelled", "cancelled", "refunded"];

const NAMES = ["Mitu Das", "Arif Chowdhury", "Sabrina Haque", "Tariq Aziz", "Lamia Karim"];

type Document = [path: string, data: Plain];

/** Fields that are set after an order was placed. */
const LATER_FIELDS = new Set([
  ...["bkashTrxId", "reportedTrxIds", "paymentReport", "paymentCheck", "paymentConfirmedAt"],
  ...["payments", "paidBdt", "walletAppliedBdt", "walletLiteBdt", "refunds", "refundedBdt"],
  ...["tracking", "receivedAt", "returnStatus", "cancelReason", "checkoutGroupId"],
]);

/**
 * The models may already have been paid, sent or refunded. A copy is advanced to a status of its
 * own, so these traces are removed first; otherwise an order that awaits payment could carry a
 * refund.
 */
const asPlaced = (order: Plain): Plain =>
  Object.fromEntries(Object.entries(order).filter(([field]) => !LATER_FIELDS.has(field)));

/** A payment that the customer has reported and staff haven't checked. */
function reported({ id, buyerPhone, paymentMethod }: Plain): Plain {
  // Made from the order's id, so that each order reports its own transaction.
  const trxId = `9${sampleId(`${id} report`).slice(0, 9).toUpperCase()}`;
  const method = paymentMethod === "nagad" ? "nagad" : "bkash";
  return {
    bkashTrxId: trxId,
    reportedTrxIds: [trxId],
    paymentReport: { method, trxId, sender: buyerPhone },
  };
}

/** The newest orders have every status. */
function ordersOf(count: number): Document[] {
  const models = Object.entries(orderDocuments)
    .filter(([path, { kind }]) => path.startsWith("v4Orders/") && kind === "shop")
    .map(([, order]) => asPlaced(order));
  return Array.from({ length: count }, (_, index) => {
    const id = sampleId(`one of many ${index}`);
    // A fraction of a day: order 30 is 1.2 days old. Order 300 is the first to reach 12 days and
    // to take its status from ENDS.
    const days = index / PER_DAY;
    const statuses = days < LONGEST_DAYS ? ORDER_STATUSES : ENDS;
    // Order 2,000 belongs to buyer 0 again. accountsOf relies on this when it takes the first
    // 2,000 orders to get each buyer once.
    const buyer = index % BUYERS;
    const order = {
      ...models[index % models.length],
      id,
      checkoutGroupId: "",
      buyerId: sampleId(`buyer ${buyer}`),
      buyerName: NAMES[buyer % NAMES.length],
      buyerPhone: `0181${2_000_000 + buyer}`,
      status: "awaiting_bkash_confirmation",
      createdAt: new Time(Date.now() - days * DAY_MS),
    };
    const status = statuses[index % statuses.length] ?? "completed";
    // Cash on delivery has no transfer to report, so only the other orders that await confirmation
    // get a payment report.
    const isReported = status === "awaiting_bkash_confirmation" && !isCodOrder(toOrder(id, order));
    return [
      `v4Orders/${id}`,
      advanceSampleOrder(order, status, SHOP_PACE, isReported ? reported(order) : {}),
    ];
  });
}

const PER_WEEK = 7 * PER_DAY;

/** Each seller has been paid once a week, two weeks after the orders. */
function payoutsFor(orders: readonly Plain[]): Document[] {
  // Skips the newest 350 orders, which are those of the last 14 days. That is longer than
  // LONGEST_DAYS, so the orders left have a final status. With 350 orders or fewer there are no
  // payouts.
  const settled = orders.slice(2 * PER_WEEK).map((data) => toOrder(String(data.id), data));
  const weeks = Array.from({ length: Math.ceil(settled.length / PER_WEEK) }, (_, week) =>
    settled.slice(week * PER_WEEK, (week + 1) * PER_WEEK),
  );
  return weeks.flatMap((own, week) =>
    sellerBalances(own, []).map((balance): Document => {
      // Week 0 is paid now for orders 14 to 21 days old, week 1 was paid 7 days ago for orders 21
      // to 28 days old, and so on. Each week is balanced by itself, so no order is paid twice.
      const payout = payoutOf(balance, Date.now() - week * 7 * DAY_MS);
      return [`v4Payouts/${payout.id}`, payout];
    }),
  );
}

/** The buyers' accounts, so that staff see as many people as a larger business has. */
const accountsOf = (orders: readonly Plain[]): Document[] =>
  orders
    .slice(0, BUYERS)
    .map(({ buyerId, buyerName, buyerPhone }) => [
      `v4Users/${buyerId}`,
      { fullName: buyerName, phone: buyerPhone, createdAt: new Time(Date.now() - DAY_MS) },
    ]);

/** As many requests from Japan, all of them finished. */
function requestsOf(count: number): Document[] {
  const finished = Object.values(proxyRequestDocuments).filter(({ status }) =>
    ["declined", "unavailable"].includes(String(status)),
  );
  return Array.from({ length: count }, (_, index) => {
    const id = sampleId(`request of many ${index}`);
    // Requests start where orders are finished: request 0 is 12 days old and request 50 is 14.
    const time = new Time(Date.now() - (LONGEST_DAYS + index / PER_DAY) * DAY_MS);
    const model = finished[index % finished.length];
    return [`v4ProxyRequests/${id}`, { ...model, id, createdAt: time, updatedAt: time }];
  });
}

/** As many orders and requests as a larger business has, and the payouts to its sellers. */
export function manyOrders(count: number): Document[] {
  const orders = ordersOf(count);
  const stored = orders.map(([, order]) => order);
  return [...accountsOf(stored), ...orders, ...requestsOf(count), ...payoutsFor(stored)];
}
