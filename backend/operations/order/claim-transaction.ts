import { formatTakaRounded } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import { isSamePhone } from "../../../src/lib/phone";
import { accountOf } from "../../../src/order/buyer";
import type { Order } from "../../../src/order/order";
import { countedOf } from "../../../src/order/order-journal";
import { orderShortRef } from "../../../src/order/order-ref";
import { ROUNDED_BDT } from "../../../src/order/payment-verdict";
import { reject } from "../../errors";
import type { Plain } from "../../platform/values";
import type { Store } from "../../store";
import { paidForGood } from "./paid-elsewhere";
import { holdersOf } from "./payment-place";
import { findIncomingPayment } from "./payments";

type Transaction = { trxId: string; amountBdt: number };

/** Each order from a chat has a buyer of its own until it is claimed. */
const isSameBuyer = (one: Order, other: Order): boolean =>
  one.buyerId === other.buyerId ||
  ([one, other].some((order) => !accountOf(order)) &&
    isSamePhone(one.buyerPhone, other.buyerPhone));

/** Customers may pay several orders at once, but nobody pays with another one's money. */
export function checkIsLeft(store: Store, order: Order, { trxId, amountBdt }: Transaction): void {
  const arrived = findIncomingPayment(store, trxId);
  const holders = holdersOf(store, trxId, arrived?.orderIds);
  const foreign = holders.find((holder) => !isSameBuyer(holder, order));
  if (foreign) {
    reject(
      "already-exists",
      `This TrxID belongs to order ${orderShortRef(foreign.id)} of another customer.`,
    );
  }
  const { by, amountBdt: backBdt } = arrived?.sentBack ?? { by: "", amountBdt: 0 };
  if (by && arrived?.matched) {
    reject("failed-precondition", `${by} has sent this payment back already.`);
  }
  // Without a message, it is as much as staff have seen.
  const approved = holders.find(({ paymentApproval }) => paymentApproval?.trxId === trxId);
  const cameBdt = arrived?.amountBdt ?? approved?.paymentApproval?.receivedBdt;
  if (cameBdt === undefined) return;
  const takenBdt =
    sumOf(holders, (holder) => countedOf(holder, trxId)) +
    sumOf(paidForGood(store, trxId), (one) => one.amountBdt);
  const leftBdt = cameBdt - backBdt - takenBdt;
  if (amountBdt > leftBdt + ROUNDED_BDT) {
    reject(
      "failed-precondition",
      `Of the payment with this TrxID, ${formatTakaRounded(Math.max(0, leftBdt))} is left. Check the amount.`,
    );
  }
}

/**
 * Names a transaction on an order, so that its money pays for nothing else: neither what has arrived
 * with it nor what will.
 */
export function claimTransaction(store: Store, order: Order, transaction: Transaction): Plain {
  const { trxId } = transaction;
  checkIsLeft(store, order, transaction);
  return {
    bkashTrxId: trxId,
    reportedTrxIds: [...new Set([...order.reportedTrxIds, trxId])],
  };
}

/**
 * Frees the transaction of a payment that staff have undone: it may be another customer's. What the
 * customer has reported stays theirs.
 */
export function releaseTransaction(order: Order, trxId: string): Plain {
  const isReported = [order.paymentReport, order.paymentCheck].some((own) => own?.trxId === trxId);
  if (isReported || !order.reportedTrxIds.includes(trxId)) return {};
  const reportedTrxIds = order.reportedTrxIds.filter((reported) => reported !== trxId);
  return { reportedTrxIds, bkashTrxId: reportedTrxIds.at(-1) ?? "" };
}
