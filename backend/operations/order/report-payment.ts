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
  allocationsToOrder,
  findAllocations,
  freeMoney,
  hasGoneBack,
  isForOrder,
  isSettled,
  ordersOf,
} from "./allocations";
import { movePaymentAway } from "./move-payment";
import { extrasReportedWith, findIncomingPayment, ordersReportedWith } from "./payments";
import { refreshPayment } from "./refresh-payment";
import { reportExtra } from "./report-extra";
import {
  ALREADY_REFUNDED,
  rejectOwnPayment,
  rejectSentBack,
  rejectUsedTransaction,
  reportObstacle,
} from "./report-refusals";
import {
  addReportedTrxId,
  findReportedOrders,
  type ReportContext,
  type ReportedPayment,
  readReport,
} from "./reported-orders";
import { settlePayment } from "./settle-payment";
import { orderPath } from "./stored-orders";

/**
 * Leaves out ended and paid orders, so that the others get the money. If none is open, the first
 * order refunds it.
 */
function stillOpen(orders: readonly Order[]): readonly Order[] {
  const open = orders.filter(awaitsMoney);
  return open.length > 0 ? open : orders.slice(0, 1);
}

/** True when the order started with this payment. */
const isPaidWith = (order: Order, { report, allocations }: ReportedPayment): boolean =>
  isAt(PAID_ORDER_STATUSES, order) &&
  (allocationsToOrder(order, allocations).length > 0 ||
    (order.bkashTrxId === report.trxId && !awaitsMoney(order) && !isPaymentMissed(order)));

/**
 * Whether an ended order's money can pay for a new order instead of being refunded. Deposits are
 * refunded through their bid.
 */
const canGive = (order: Order, allocations: readonly Allocation[]): boolean =>
  order.kind !== "deposit" &&
  isAt(ENDED_ORDER_STATUSES, order) &&
  allocationsToOrder(order, allocations).length > 0 &&
  !hasGoneBack(order, allocations);

/**
 * The buyer's other orders that were reported with the same payment: open ones share it, ended
 * ones give it up. Rejects a payment that is used elsewhere.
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
  if (holder && isOwn(holder)) rejectOwnPayment(holder);
  const isTaken =
    holder !== undefined ||
    extrasReportedWith(store, report.trxId).length > 0 ||
    reported.some((order) => !isOwn(order)) ||
    reported.some((order) => order.bkashTrxId === report.trxId && !isShared(order));
  return isTaken ? rejectUsedTransaction() : { open, ended };
}

/**
 * The same customer's quotation that used the whole payment, because the order may be for the
 * same sale. Rejects money that paid for anything else.
 */
function quotationPaidWith(
  store: Store,
  [order]: readonly Order[],
  { payment, allocations }: ReportedPayment,
): Plain | null {
  const elsewhere = allocations.filter(
    ({ purpose }) => !isForOrder(purpose) && purpose !== "to check",
  );
  if (!payment || allocatedBdt(elsewhere) < payment.amountBdt) return null;
  const quotations = elsewhere.map(({ purpose, target }) =>
    purpose === "quotation" ? store.get(target) : null,
  );
  const isOwn = (quotation: Plain | null) =>
    isSamePhone(asText(asRecord(quotation?.customer).mobile), order?.buyerPhone ?? "");
  return quotations.every(isOwn) ? (quotations[0] ?? null) : rejectUsedTransaction();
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
  /** Orders that are reported with the payment now. */
  reported: Order[];
  /** Orders reported with it earlier, which share it. */
  open: Order[];
  /** Ended orders that give up their part of it. */
  ended: Order[];
};

/** Finds the orders that share a payment, or rejects the report. */
function claimPayment(store: Store, orders: readonly Order[], reporting: ReportedPayment): Claim {
  const { report, allocations } = reporting;
  const sharers = sharersOf(store, orders, reporting);
  if (orders.some((order) => hasGoneBack(order, allocations))) {
    reject("failed-precondition", ALREADY_REFUNDED);
  }
  const reported = orders
    .filter((order) => !isSettled(order, allocations))
    .map((order) => ({
      ...order,
      bkashTrxId: report.trxId,
      reportedTrxIds: addReportedTrxId(order.reportedTrxIds, report),
    }));
  return reported.length > 0 ? { ...sharers, reported } : rejectUsedTransaction();
}

/** Stores the report on all orders that share the payment, so that staff see the expected sum. */
function writeReport(
  batch: Batch,
  { reported, open }: Claim,
  report: ReportedPayment["report"],
  now: number,
): void {
  const { trxId, method } = report;
  // A customer who pays for several orders at once may report them one by one.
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
 * Handles a payment for the price of orders: already counted, still expected, to be checked by
 * staff, or distributed now. Anything else is rejected.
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
    // The rest after an advance needs a separate payment.
    if (orders.some(awaitsMoney)) rejectUsedTransaction();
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

/** Stores a customer's payment report and looks for the money. */
export function reportPayment(
  request: PaymentReportRequest,
  context: ReportContext,
): PaymentReportAnswer {
  const { store, now } = context;
  const typed = readReport(request);
  const { trxId } = typed;
  const opened = findReportedOrders(request, context);
  const orders = stillOpen(opened.orders);
  const report = { ...typed, ...(opened.reporter === "byPhone" && { byPhone: true as const }) };
  return store.together(() => {
    // Another record may have received the money in the meantime.
    refreshPayment(store, trxId);
    const reporting = {
      report,
      payment: findIncomingPayment(store, trxId),
      allocations: findAllocations(store, trxId),
    };
    // The rest after an advance can be due at the same time as the extra for weight.
    const isForExtra = request.isExtra === true || !orders.some(awaitsMoney);
    const extra = isForExtra ? reportExtra(store, orders, reporting) : null;
    const answer = extra ?? reportPrice(store, orders, reporting, now);
    refreshPayment(store, trxId);
    return answer;
  });
}
