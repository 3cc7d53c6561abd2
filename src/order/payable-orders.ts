import { sumOf } from "../lib/numbers";
import type { Order, WeighIn } from "./order";
import { extraAskedBdt, extraDueBdt, isExtraOpen, orderMoney } from "./order-money";
import { isCodOrder, REPORT_METHODS, type ReportMethod } from "./payment-methods";
import { normalizeTrxId } from "./payments";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "./status";

/**
 * Whether the order can be paid by transfer: before it starts, and for the rest after an advance.
 */
export const awaitsMoney = (order: Order): boolean =>
  !isCodOrder(order) && (isAt(UNPAID_ORDER_STATUSES, order) || orderMoney(order).dueBdt > 0);

/** True when more arrived than the new orders cost, and staff haven't recorded the money yet. */
export function hasPaymentToCheck(order: Order): boolean {
  const { status, trxId } = order.paymentCheck ?? {};
  const isRecorded = order.payments.some(({ ref }) => normalizeTrxId(ref) === trxId);
  return status === "ready" && awaitsMoney(order) && !isRecorded;
}

/** Can't be paid yet, because staff are finding out the customs charge. */
export const isHeldForCustoms = (order: Order): boolean =>
  order.customsCheck === "pending" && isAt(UNPAID_ORDER_STATUSES, order) && !isCodOrder(order);

export type UnpaidOrders = {
  /** Can't be paid yet, because staff are finding out the customs charge. */
  held: Order[];
  /** To be paid now, by transfer or from the wallet. */
  payable: Order[];
  /** Cash on Delivery, still to be confirmed by phone. */
  cod: Order[];
  /** Started with an advance; the rest is due by transfer before delivery. */
  begun: Order[];
};

/** Groups orders that wait for money by what their buyer can do. Other orders are left out. */
export function splitUnpaidOrders(orders: readonly Order[]): UnpaidOrders {
  const unpaid = orders.filter((order) => isAt(UNPAID_ORDER_STATUSES, order));
  const toSend = unpaid.filter((order) => !isCodOrder(order));
  return {
    held: toSend.filter(isHeldForCustoms),
    payable: toSend.filter((order) => !isHeldForCustoms(order)),
    cod: unpaid.filter(isCodOrder),
    begun: orders.filter((order) => awaitsMoney(order) && !unpaid.includes(order)),
  };
}

/** The state of a payment, for its buyer. */
type PaymentProgress = {
  /** The sum received so far. */
  receivedBdt: number;
  /** Enough was paid to start the order; the amount due is the rest. */
  hasBegun: boolean;
  /** The reported payment that is being checked; null when none is. */
  report: { method: ReportMethod; trxId: string } | null;
  /** The reported money has arrived, and staff check the sum. */
  isFound: boolean;
  /** The method that the buyer chose at the checkout. */
  chosen?: ReportMethod | undefined;
  /** Reported transactions that didn't arrive. */
  missingTrxIds: string[];
};

export type PayableOrder = PaymentProgress & { id: string; dueBdt: number };

export function toPayableOrder(order: Order): PayableOrder {
  const { id, reportedTrxIds, paymentReport, paymentCheck, payments } = order;
  const { dueBdt, receivedBdt } = orderMoney(order);
  const recorded = payments.map(({ ref }) => normalizeTrxId(ref));
  const missing = reportedTrxIds.filter((trxId) => !recorded.includes(trxId));
  const trxId = reportedTrxIds.at(-1) ?? "";
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, order);
  // A transaction reported before the order started doesn't count towards the rest.
  const isNew = paymentCheck?.trxId === trxId && paymentCheck.status !== "approved";
  const isNotFound = paymentCheck?.trxId === trxId && paymentCheck.status === "missing";
  const isAwaited = !isNotFound && missing.includes(trxId) && (isUnpaid || (isNew && dueBdt > 0));
  return {
    id,
    dueBdt,
    receivedBdt,
    hasBegun: !isUnpaid,
    report: isAwaited ? { method: paymentReport?.method ?? "bkash", trxId } : null,
    isFound: isAwaited && paymentCheck?.status === "ready" && paymentCheck.trxId === trxId,
    chosen: REPORT_METHODS.find(({ key }) => key === order.payChoice)?.key,
    missingTrxIds: isUnpaid && !isAwaited ? missing : [],
  };
}

/** The label for a payment being checked, the same on every page. */
export const CHECKING_PAYMENT = { en: "Checking your payment", bn: "পেমেন্ট যাচাই হচ্ছে" } as const;

/** The label for an order whose customs charge is being checked. */
export const CHECKING_CUSTOMS = { en: "Checking the customs", bn: "কাস্টমস যাচাই হচ্ছে" } as const;

/** The payment is being checked, so the buyer has nothing to do. */
export const isPaymentBeingChecked = (order: Order): boolean =>
  toPayableOrder(order).report !== null;

/** The buyer has to send money now. */
export const mustBePaidNow = (order: Order): boolean =>
  awaitsMoney(order) && !isHeldForCustoms(order) && !isPaymentBeingChecked(order);

/**
 * Whether the order can be paid from the wallet now. Not while a payment is being checked, unless
 * the report came from somebody who only knew the phone number and could have invented it.
 */
export const canPayFromWallet = (order: Order): boolean => {
  const { report, isFound } = toPayableOrder(order);
  return report === null || (!isFound && order.paymentReport?.byPhone === true);
};

/**
 * The largest sum that staff can record for a transaction: the amount due, and what arrived
 * beyond that. There is no limit for an order that needs no money: all of it is refunded.
 */
export function mostToRecordBdt(order: Order, ref: string): number {
  const { dueBdt } = orderMoney(order);
  const { status, trxId, receivedBdt, expectedBdt } = order.paymentCheck ?? {};
  const isReported = trxId === normalizeTrxId(ref);
  if (isAt(ENDED_ORDER_STATUSES, order)) return Number.POSITIVE_INFINITY;
  if (dueBdt === 0 && isReported) return Number.POSITIVE_INFINITY;
  const hasCome = status === "ready" && isReported;
  return hasCome ? dueBdt + Math.max(0, (receivedBdt ?? 0) - (expectedBdt ?? 0)) : dueBdt;
}

/** A payment to ask for, or one that is being checked. */
export type AskedPayment = PaymentProgress & {
  orderIds: string[];
  amountBdt: number;
  /** Pays for the real weight of a parcel, not for the order's price. */
  isExtra?: boolean;
};

/**
 * Combines all orders still to be paid into one payment, and adds each reported payment that is
 * being checked, so that nobody pays twice.
 */
export function askForPayments(payable: readonly PayableOrder[]): AskedPayment[] {
  const trxIdOf = ({ report }: PayableOrder): string => report?.trxId ?? "";
  return [...new Set(payable.map(trxIdOf))]
    .sort()
    .map((trxId) => {
      const orders = payable.filter((order) => trxIdOf(order) === trxId);
      return {
        orderIds: orders.map(({ id }) => id),
        amountBdt: sumOf(orders, ({ dueBdt }) => dueBdt),
        receivedBdt: sumOf(orders, ({ receivedBdt }) => receivedBdt),
        hasBegun: orders.every(({ hasBegun }) => hasBegun),
        report: orders[0]?.report ?? null,
        isFound: orders.some(({ isFound }) => isFound),
        chosen: orders[0]?.chosen,
        missingTrxIds: [...new Set(orders.flatMap(({ missingTrxIds }) => missingTrxIds))],
      };
    })
    .filter(({ report, amountBdt }) => report !== null || amountBdt > 0);
}

/** The payment for the real weight of a parcel, due while the order continues. */
export function askForExtra(order: Pick<Order, "id" | "status" | "weighIn">): AskedPayment | null {
  const { id, weighIn } = order;
  if (!weighIn || !isExtraOpen(order)) return null;
  const { method, trxId } = weighIn.extraReport ?? {};
  return {
    orderIds: [id],
    isExtra: true,
    amountBdt: extraAskedBdt(order),
    receivedBdt: weighIn.extraPaidBdt,
    hasBegun: false,
    report: weighIn.extraStatus === "reported" && method && trxId ? { method, trxId } : null,
    isFound: extraDueBdt(order) === 0,
    missingTrxIds: [],
  };
}

const WEIGHT_FACTS = [
  "outcome",
  "amountBdt",
  "chargedKg",
  "quotedDeliveryBdt",
  "realDeliveryBdt",
  "creditStatus",
  "extraStatus",
] as const satisfies (keyof WeighIn)[];

/** The weighing of a parcel, as shown to its customer. */
export type ParcelWeight = Pick<WeighIn, (typeof WEIGHT_FACTS)[number]> & {
  /** The resulting extra payment. */
  asked: AskedPayment | null;
};

/** Null when the parcel hasn't been weighed. */
export function parcelWeight(order: Pick<Order, "id" | "status" | "weighIn">): ParcelWeight | null {
  const { weighIn } = order;
  if (!weighIn) return null;
  const facts = Object.fromEntries(WEIGHT_FACTS.map((name) => [name, weighIn[name]]));
  return { ...(facts as Omit<ParcelWeight, "asked">), asked: askForExtra(order) };
}

export const paymentsFor = (payable: readonly Order[]): AskedPayment[] =>
  askForPayments(payable.map(toPayableOrder));
