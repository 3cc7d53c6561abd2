import { isSamePhone } from "../../../src/lib/phone";
import { accountOf } from "../../../src/order/buyer";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import { reject } from "../../errors";
import type { Plain } from "../../platform/values";
import type { Store } from "../../store";
import { findAllocations, ordersOf } from "./allocations";
import { findIncomingPayment } from "./payments";

/** Until it is claimed, each order from a chat has its own buyer id. */
const isSameBuyer = (one: Order, other: Order): boolean =>
  one.buyerId === other.buyerId ||
  ([one, other].some((order) => !accountOf(order)) &&
    isSamePhone(one.buyerPhone, other.buyerPhone));

/**
 * Allows one transaction for several orders of the same buyer, but not for another buyer's order.
 */
export function checkIsOwn(store: Store, order: Order, trxId: string): void {
  const holders = ordersOf(store, findAllocations(store, trxId));
  const foreign = holders.find((holder) => !isSameBuyer(holder, order));
  if (foreign) {
    reject(
      "already-exists",
      `This TrxID belongs to order ${orderShortRef(foreign.id)} of another customer.`,
    );
  }
  const { sentBack, matched } = findIncomingPayment(store, trxId) ?? {};
  if (sentBack && matched) {
    reject("failed-precondition", `${sentBack.by} has sent this payment back already.`);
  }
}

/** Stores a transaction on an order, so that no other buyer can report it. */
export function claimTransaction(store: Store, order: Order, trxId: string): Plain {
  checkIsOwn(store, order, trxId);
  return {
    bkashTrxId: trxId,
    reportedTrxIds: [...new Set([...order.reportedTrxIds, trxId])],
  };
}

/**
 * Removes an undone payment's transaction from the order, because it may belong to another
 * customer. A transaction that the customer reported stays.
 */
export function releaseTransaction(order: Order, trxId: string): Plain {
  const isReported = [order.paymentReport, order.paymentCheck].some((own) => own?.trxId === trxId);
  if (isReported || !order.reportedTrxIds.includes(trxId)) return {};
  const reportedTrxIds = order.reportedTrxIds.filter((reported) => reported !== trxId);
  return { reportedTrxIds, bkashTrxId: reportedTrxIds.at(-1) ?? "" };
}
