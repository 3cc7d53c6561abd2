/*
 * Frees a transaction from an order within the caller's batch: it reverses the allocations and
 * removes the payment from the order's own fields. trxId has to be normalized already, because
 * reported IDs are compared with it as they are.
 */
import type { Allocation } from "../../../src/order/allocation";
import type { Order } from "../../../src/order/order";
import { orderMoney } from "../../../src/order/order-money";
import { normalizeTrxId } from "../../../src/order/payments";
import type { Batch } from "../../store";
import { AUTOMATIC_AUTHOR, allocatedBdt, allocationsToOrder, reallocate } from "./allocations";
import { updateOrder } from "./stored-orders";

/** Takes a payment from an ended order, because the buyer pays for a new one with it. */
export function movePaymentAway(
  batch: Batch,
  order: Order,
  trxId: string,
  allocations: readonly Allocation[],
): void {
  // Allocations for another purpose than the price stay where they are, and paidBdt drops only by
  // what is taken here.
  const from = allocationsToOrder(order, allocations).filter(({ purpose }) => purpose === "price");
  const reportedTrxIds = order.reportedTrxIds.filter((reported) => reported !== trxId);
  reallocate(batch, trxId, { from, by: AUTOMATIC_AUTHOR, now: Date.now() });
  updateOrder(batch, order.id, {
    payments: order.payments.filter(({ ref }) => normalizeTrxId(ref) !== trxId),
    paidBdt: orderMoney(order).receivedBdt - allocatedBdt(from),
    reportedTrxIds,
    bkashTrxId: reportedTrxIds.at(-1) ?? "",
  });
}
