import { sumOf } from "../lib/numbers";
import type { Order, WeighIn } from "./order";
import { extraAskedBdt, extraDueBdt, isExtraOpen, orderMoney } from "./order-money";
import { isCodOrder, REPORT_METHODS, type ReportMethod } from "./payment-methods";
import { normalizeTrxId } from "./payments";
import { ENDED_ORDER_STATUSES, isAt, UNPAID_ORDER_STATUSES } from "./status";

/** Whether money can be sent for it: before it begins, and for the rest of an advance. */
export const awaitsMoney = (order: Order): boolean =>
  !isCodOrder(order) && (isAt(UNPAID_ORDER_STATUSES, order) || orderMoney(order).dueBdt > 0);

/** More has come than its new orders cost. What staff have taken off the order waits for another place. */
export function isToCheck(order: Order): boolean {
  const { status, trxId } = order.paymentCheck ?? {};
  const isRecorded = order.payments.some(({ ref }) => normalizeTrxId(ref) === trxId);
  return status === "ready" && awaitsMoney(order) && !isRecorded;
}

/** Nobody may pay for it yet: staff find out its customs. */
export const isHeldForCustoms = (order: Order): boolean =>
  order.customsCheck === "pending" && isAt(UNPAID_ORDER_STATUSES, order) && !isCodOrder(order);

export type UnpaidOrders = {
  /** Nobody may pay these yet: staff find out their customs. */
  held: Order[];
  /** To be paid now, by hand or from the wallet. */
  payable: Order[];
  /** Paid in cash at the door, once the buyer has confirmed on the phone. */
  cod: Order[];
  /** Begun with an advance; the rest is to be paid by hand before delivery. */
  begun: Order[];
};

/** Sorts orders that wait for money by what their buyer can do; the others are left out. */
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

/** What the buyer has to know of a payment. */
type PaymentProgress = {
  /** What has come so far. */
  receivedBdt: number;
  /** Enough has come to begin: what is asked is the rest. */
  hasBegun: boolean;
  /** The report that is being checked; null while the buyer has something to pay. */
  report: { method: ReportMethod; trxId: string } | null;
  /** The money of that report has come, and staff look at the sum. */
  isFound: boolean;
  /** How the buyer wanted to pay. */
  chosen?: ReportMethod | undefined;
  /** Transactions that were reported before and haven't come. */
  missingTrxIds: string[];
};

/** Where the payment of an order stands. */
export type PayableOrder = PaymentProgress & { id: string; dueBdt: number };

export function toPayableOrder(order: Order): PayableOrder {
  const { id, reportedTrxIds, paymentReport, paymentCheck, payments } = order;
  const { dueBdt, receivedBdt } = orderMoney(order);
  const recorded = payments.map(({ ref }) => normalizeTrxId(ref));
  const missing = reportedTrxIds.filter((trxId) => !recorded.includes(trxId));
  const trxId = reportedTrxIds.at(-1) ?? "";
  const isUnpaid = isAt(UNPAID_ORDER_STATUSES, order);
  // With what was reported before an order began, nobody pays the rest.
  const isNew = paymentCheck?.trxId === trxId && paymentCheck.status !== "approved";
  const isAwaited = missing.includes(trxId) && (isUnpaid || (isNew && dueBdt > 0));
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

/** How a payment that is being checked is called wherever it is shown. */
export const CHECKING_PAYMENT = { en: "Checking your payment", bn: "পেমেন্ট যাচাই হচ্ছে" } as const;

/** The same of an order that is held for its customs. */
export const CHECKING_CUSTOMS = { en: "Checking the customs", bn: "কাস্টমস যাচাই হচ্ছে" } as const;

/** The buyer has nothing to do: the payment is being checked. */
export const isPaymentBeingChecked = (order: Order): boolean =>
  toPayableOrder(order).report !== null;

/** Its buyer has to send money now. */
export const isToPay = (order: Order): boolean =>
  awaitsMoney(order) && !isHeldForCustoms(order) && !isPaymentBeingChecked(order);

/**
 * Whether the wallet can pay for it now: not while a payment is being checked, unless that was invented by
 * somebody who knows the phone number.
 */
export const isOpenToWallet = (order: Order): boolean => {
  const { report, isFound } = toPayableOrder(order);
  return report === null || (!isFound && order.paymentReport?.byPhone === true);
};

/**
 * The most that staff record of a transaction: what is due, and what its money has brought beyond that.
 * What comes for an order that waits for none goes back whole, however much it is.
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

/** What a payment box asks for or tells of. */
export type AskedPayment = PaymentProgress & {
  orderIds: string[];
  amountBdt: number;
  /** It is for the real weight of a parcel, not for the order's price. */
  isExtra?: boolean;
};

/**
 * One payment for all orders that are still to be paid, and each reported one that is being checked,
 * so that nobody pays for an order twice.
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

/** The payment for the real weight of a parcel, which is asked for while the order goes on. */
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

/** What the scales in Japan say of a parcel, as its customer reads it. */
export type ParcelWeight = Pick<WeighIn, (typeof WEIGHT_FACTS)[number]> & {
  /** The payment that it makes necessary. */
  asked: AskedPayment | null;
};

/** Null for a parcel that nobody has weighed. */
export function parcelWeight(order: Pick<Order, "id" | "status" | "weighIn">): ParcelWeight | null {
  const { weighIn } = order;
  if (!weighIn) return null;
  const facts = Object.fromEntries(WEIGHT_FACTS.map((name) => [name, weighIn[name]]));
  return { ...(facts as Omit<ParcelWeight, "asked">), asked: askForExtra(order) };
}

export const paymentsFor = (payable: readonly Order[]): AskedPayment[] =>
  askForPayments(payable.map(toPayableOrder));
