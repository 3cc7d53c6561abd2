import { consolePaths } from "../../../src/base/paths";
import { isSamePhone } from "../../../src/lib/phone";
import { asRecord, asText } from "../../../src/lib/records";
import type { Allocation } from "../../../src/order/allocation";
import { isPaymentMissed } from "../../../src/order/late-report";
import type { PaymentReportAnswer, PaymentReportRequest } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { dueOf } from "../../../src/order/order-money";
import { orderShortRef } from "../../../src/order/order-ref";
import { awaitsMoney } from "../../../src/order/payable-orders";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import { alertStaff } from "../staff/alert-staff";
import {
  allocatedBdt,
  allocationsOn,
  findAllocations,
  freeMoney,
  hasGoneBack,
  isOfOrder,
  isSettled,
  ordersOf,
} from "./allocations";
import { movePaymentAway } from "./move-payment";
import { extrasReportedWith, findIncomingPayment, ordersReportedWith } from "./payments";
import { refreshPayment } from "./refresh-payment";
import { reportExtra } from "./report-extra";
import {
  GONE_BACK,
  rejectOwn,
  rejectSentBack,
  rejectUsed,
  reportObstacle,
} from "./report-refusals";
import {
  ordersToPay,
  type ReportedPayment,
  type Reporting,
  readReport,
  withTrxId,
} from "./reported-orders";
import { settlePayment } from "./settle-payment";
import { orderPath } from "./stored-orders";

/** Orders that have ended or are paid leave a payment to the others; without any, it goes back by the first. */
function stillOpen(orders: readonly Order[]): readonly Order[] {
  const open = orders.filter(awaitsMoney);
  return open.length > 0 ? open : orders.slice(0, 1);
}

/** It has begun, and this payment is a part of what it was begun with. */
const isPaidWith = (order: Order, { report, allocations }: ReportedPayment): boolean =>
  isAt(PAID_ORDER_STATUSES, order) &&
  (allocationsOn(order, allocations).length > 0 ||
    (order.bkashTrxId === report.trxId && !awaitsMoney(order) && !isPaymentMissed(order)));

/** An ended order gives its money to a new one instead of sending it back. A deposit goes back by its bid. */
const canGive = (order: Order, allocations: readonly Allocation[]): boolean =>
  order.kind !== "deposit" &&
  isAt(ENDED_ORDER_STATUSES, order) &&
  allocationsOn(order, allocations).length > 0 &&
  !hasGoneBack(order, allocations);

/**
 * The buyer's other orders that were reported with the same payment, and share it with these: those that
 * wait for it as well, and ended ones that give it away. Refuses a payment that is anywhere else.
 */
function sharersOf(
  store: Store,
  orders: readonly Order[],
  { report, allocations }: ReportedPayment,
): { open: Order[]; ended: Order[] } {
  const isAnother = ({ id }: Order) => orders.every((order) => order.id !== id);
  const isOwn = ({ buyerId }: Order) => buyerId === orders[0]?.buyerId;
  const reported = ordersReportedWith(store, report.trxId).filter(isAnother);
  const open = reported.filter((order) => awaitsMoney(order) && !isSettled(order, allocations));
  const ended = orders.some(awaitsMoney)
    ? reported.filter((order) => canGive(order, allocations))
    : [];
  const isShared = ({ id }: Order) => [...open, ...ended].some((order) => order.id === id);
  const holder = ordersOf(store, allocations).find((order) => isAnother(order) && !isShared(order));
  if (holder && isOwn(holder)) rejectOwn(holder);
  const isTaken =
    holder !== undefined ||
    extrasReportedWith(store, report.trxId).length > 0 ||
    reported.some((order) => !isOwn(order)) ||
    reported.some((order) => order.bkashTrxId === report.trxId && !isShared(order));
  return isTaken ? rejectUsed() : { open, ended };
}

/**
 * The quotation that the whole payment is for, where the same person has got it: the order may be for the same
 * sale. Refuses money that has paid for anything else.
 */
function quotationPaidWith(
  store: Store,
  [order]: readonly Order[],
  { payment, allocations }: ReportedPayment,
): Plain | null {
  const elsewhere = allocations.filter(
    ({ purpose }) => !isOfOrder(purpose) && purpose !== "to check",
  );
  if (!payment || allocatedBdt(elsewhere) < payment.amountBdt) return null;
  const quotations = elsewhere.map(({ purpose, target }) =>
    purpose === "quotation" ? store.get(target) : null,
  );
  const isOwn = (quotation: Plain | null) =>
    isSamePhone(asText(asRecord(quotation?.customer).mobile), order?.buyerPhone ?? "");
  return quotations.every(isOwn) ? (quotations[0] ?? null) : rejectUsed();
}

function alertOfQuotation(
  store: Store,
  [order]: readonly Order[],
  trxId: string,
  { quoteNumber }: Plain,
): void {
  if (!order) return;
  alertStaff(store, "marketplace", {
    title: `Is this order what quotation ${asText(quoteNumber)} was for?`,
    body: `${order.buyerName} · ${orderShortRef(order.id)} · TrxID ${trxId} has paid the quotation. Approve it for the order only if it is the same sale.`,
    link: consolePaths.order(order.id),
    tag: `quoted-${trxId}`,
  });
}

type Claim = {
  /** These are paid with it from now on. */
  reported: Order[];
  /** They share it, having been reported with it before. */
  open: Order[];
  /** They give away what they had got of it. */
  ended: Order[];
};

/** The orders that get a payment; refuses one that they can't have. */
function claimPayment(store: Store, orders: readonly Order[], reporting: ReportedPayment): Claim {
  const { report, allocations } = reporting;
  const sharers = sharersOf(store, orders, reporting);
  if (orders.some((order) => hasGoneBack(order, allocations))) {
    reject("failed-precondition", GONE_BACK);
  }
  const reported = orders
    .filter((order) => !isSettled(order, allocations))
    .map((order) => ({
      ...order,
      bkashTrxId: report.trxId,
      reportedTrxIds: withTrxId(order.reportedTrxIds, report),
    }));
  return reported.length > 0 ? { ...sharers, reported } : rejectUsed();
}

/** The orders wait for the payment, and staff see for which of them it is. */
function writeReport(
  batch: Batch,
  { reported, open }: Claim,
  report: ReportedPayment["report"],
  now: number,
): void {
  const { trxId, method } = report;
  // Somebody who pays several orders at once may report them one after the other.
  const together = [...open.filter(({ bkashTrxId }) => bkashTrxId === trxId), ...reported];
  const at = new Time(now);
  const paymentCheck = {
    status: "waiting",
    verdict: "",
    expectedBdt: dueOf(together),
    receivedBdt: null,
    method,
    trxId,
    source: "report",
    orderIds: together.map(({ id }) => id),
    at,
  };
  for (const { id } of together) batch.update(orderPath(id), { paymentCheck, updatedAt: at });
  for (const { id, reportedTrxIds } of reported) {
    batch.update(orderPath(id), { paymentReport: report, bkashTrxId: trxId, reportedTrxIds });
  }
}

/**
 * A payment for the price of orders has paid them before, waits for its message, is for staff to look at, or
 * is shared out now. Everything else is refused.
 */
function reportPrice(
  store: Store,
  orders: readonly Order[],
  reporting: ReportedPayment,
  now: number,
): PaymentReportAnswer {
  const { report, payment, allocations } = reporting;
  const { trxId } = report;
  if (orders.every((order) => isPaidWith(order, reporting))) {
    // The rest needs a payment of its own.
    if (orders.some(awaitsMoney)) rejectUsed();
    return { matched: true, autoConfirmed: true, missingBdt: 0 };
  }
  const obstacle = orders.map((order) => reportObstacle(order, trxId)).find(Boolean);
  if (obstacle) reject("failed-precondition", obstacle);
  if (payment?.sentBack && payment.matched) rejectSentBack(payment.sentBack);
  const quotation = quotationPaidWith(store, orders, reporting);
  const claim = claimPayment(store, orders, reporting);
  const { reported, open, ended } = claim;

  if (quotation) alertOfQuotation(store, orders, trxId, quotation);
  return store.write((batch) => {
    for (const order of ended) movePaymentAway(batch, order, trxId, allocations);
    writeReport(batch, claim, report, now);
    const matched = payment !== undefined;
    if (!matched || quotation) return { matched, autoConfirmed: false, missingBdt: 0 };
    const money = freeMoney(payment, allocations, [...open, ...ended, ...reported]);
    return { matched, ...settlePayment(batch, money, [...open, ...reported], now) };
  });
}

/** Looks for the money that a customer says to have sent. */
export function reportPayment(
  request: PaymentReportRequest,
  context: Reporting,
): PaymentReportAnswer {
  const { store, now } = context;
  const typed = readReport(request);
  const { trxId } = typed;
  const opened = ordersToPay(request, context);
  const orders = stillOpen(opened.orders);
  const report = { ...typed, ...(opened.reporter === "byPhone" && { byPhone: true as const }) };
  return store.together(() => {
    // Something else may have got the money just now.
    refreshPayment(store, trxId);
    const reporting = {
      report,
      payment: findIncomingPayment(store, trxId),
      allocations: findAllocations(store, trxId),
    };
    // What is left of an advance may be due beside the extra.
    const isForExtra = request.isExtra === true || !orders.some(awaitsMoney);
    const extra = isForExtra ? reportExtra(store, orders, reporting) : null;
    const answer = extra ?? reportPrice(store, orders, reporting, now);
    refreshPayment(store, trxId);
    return answer;
  });
}
