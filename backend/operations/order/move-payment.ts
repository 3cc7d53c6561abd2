import { sumOf } from "../../../src/lib/numbers";
import type { Allocation } from "../../../src/order/allocation";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { activePayments, normalizeTrxId } from "../../../src/order/payments";
import { ENDED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import type { Batch } from "../../store";
import { BY_MESSAGE, reallocate } from "./allocations";
import { hasStill } from "./payment-place";
import { orderPath, updateOrder } from "./stored-orders";

const recordedBdt = ({ payments }: Order, trxId: string): number =>
  sumOf(
    activePayments(payments).filter(({ ref }) => normalizeTrxId(ref) === trxId),
    ({ amountBdt }) => amountBdt,
  );

/** It came for an order that has ended, and has not gone back. A deposit goes back by its bid. */
export const mayMovePayment = (order: Order, trxId: string): boolean =>
  order.kind !== "deposit" &&
  isAt(ENDED_ORDER_STATUSES, order) &&
  recordedBdt(order, trxId) > 0 &&
  hasStill(order, trxId);

/** The buyer has ordered again, and pays with it. */
export function movePaymentAway(
  batch: Batch,
  order: Order,
  trxId: string,
  allocations: readonly Allocation[],
): void {
  const from = allocations.filter(({ target }) => target === orderPath(order.id));
  reallocate(batch, trxId, { from, by: BY_MESSAGE, now: Date.now() });
  const reportedTrxIds = order.reportedTrxIds.filter((reported) => reported !== trxId);
  updateOrder(batch, order.id, {
    payments: order.payments.filter(({ ref }) => normalizeTrxId(ref) !== trxId),
    paidBdt: orderMoney(order).receivedBdt - recordedBdt(order, trxId),
    reportedTrxIds,
    bkashTrxId: reportedTrxIds.at(-1) ?? "",
  });
}
