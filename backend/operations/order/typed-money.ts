import { sumOf } from "../../../src/lib/numbers";
import type { Order } from "../../../src/order/order";
import { orderMoney, walletPartBdt } from "../../../src/order/order-money";
import { activePayments, normalizeTrxId } from "../../../src/order/payments";
import { hasSeller } from "../../../src/order/seller-money";
import { isOwnerEmail } from "../../../src/staff/rules";
import type { Store } from "../../store";
import { findIncomingPayment } from "./payments";

/**
 * The money of an order that only a member of the team has entered: no bank or payment service has
 * told of it, and no owner has seen it.
 */
export function typedBdt(store: Pick<Store, "find">, order: Order): number {
  const hasArrived = (ref: string) => findIncomingPayment(store, normalizeTrxId(ref)) !== undefined;
  const { paymentApproval: approval } = order;
  const approvedBdt =
    approval?.trxId && !isOwnerEmail(approval.byEmail) && !hasArrived(approval.trxId)
      ? approval.countedBdt
      : 0;
  const typed = activePayments(order.payments).filter(
    ({ byOwner, ref }) =>
      !byOwner && !hasArrived(ref) && (approvedBdt === 0 || ref !== approval?.trxId),
  );
  return approvedBdt + sumOf(typed, ({ amountBdt }) => amountBdt);
}

/** The part of a seller's earnings that Zemora bears, because staff have lowered the buyer's price. */
export const waivedBdt = (order: Order): number =>
  hasSeller(order) ? Math.max(0, -order.zemoraFeeBdt) : 0;

/**
 * The money left on an order that can go into a wallet without an owner. Otherwise a member of
 * the team could make money for a friend, who withdraws it.
 */
export const freeForWalletBdt = (store: Pick<Store, "find">, order: Order): number =>
  Math.max(0, orderMoney(order).refundableBdt - walletPartBdt(order) - typedBdt(store, order));
