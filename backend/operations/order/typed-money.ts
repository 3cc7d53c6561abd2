import { sumOf } from "../../../src/lib/numbers";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { activePayments, normalizeTrxId } from "../../../src/order/payments";
import { isOwnerEmail } from "../../../src/staff/rules";
import type { Store } from "../../store";
import { findIncomingPayment } from "./payments";

/**
 * The money of an order that can go into a wallet without an owner. Money that a member of the team
 * has entered, and of which no bank or payment service has told, isn't part of it: otherwise the
 * member could make money for a friend, who withdraws it.
 */
export function freeForWalletBdt(store: Pick<Store, "find">, order: Order): number {
  const hasArrived = (ref: string) => findIncomingPayment(store, normalizeTrxId(ref)) !== undefined;
  const { paymentApproval: approval, walletAppliedBdt } = order;
  const approvedBdt =
    approval?.trxId && !isOwnerEmail(approval.byEmail) && !hasArrived(approval.trxId)
      ? approval.countedBdt
      : 0;
  const typed = activePayments(order.payments).filter(
    ({ byOwner, ref }) =>
      !byOwner && !hasArrived(ref) && (approvedBdt === 0 || ref !== approval?.trxId),
  );
  const typedBdt = approvedBdt + sumOf(typed, ({ amountBdt }) => amountBdt);
  return walletAppliedBdt + Math.max(0, orderMoney(order).receivedBdt - typedBdt);
}
