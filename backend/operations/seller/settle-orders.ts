/*
 * Turns a form of orders and amounts into one stored payout, for money going either way.
 * `settleOrders` checks the caller, the request and each order against the seller's earlier
 * payouts, then asks its caller's `receiptFor` for the notice. The record and the notice are
 * written last, in one batch, so a refusal at any step leaves nothing behind. The request's ID is
 * also the payout's, which is how a repeat is recognised.
 */
import { roundHalfUp } from "../../../src/lib/money";
import { sumOf } from "../../../src/lib/numbers";
import type { Order } from "../../../src/order/order";
import { orderShortRef } from "../../../src/order/order-ref";
import {
  heldSale,
  isSaleOver,
  isSentBySeller,
  type Settlements,
  settledBdt,
  settlementsOf,
} from "../../../src/order/seller-money";
import { DELIVERED_ORDER_STATUSES, isAt } from "../../../src/order/status";
import { PAYOUT, type SellerPayout } from "../../../src/seller/payout";
import type { DueOrder } from "../../../src/seller/seller-balance";
import {
  ALREADY_SETTLED,
  isSettledMeanwhile,
  SETTLING,
  type Settling,
} from "../../../src/seller/settling";
import { reject } from "../../errors";
import type { Filter } from "../../platform/query";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import { notify, type StoredNotice } from "../account/notifications";
import type { OperationContext } from "../handlers";
import { storedOrder } from "../order/stored-orders";
import { isRequestId } from "../run-once";

export const PAYOUTS = "v4Payouts";

/**
 * `id` is set after the stored fields, so the document's own ID wins.
 */
export const findPayouts = ({ find }: Pick<Store, "find">, ...where: Filter[]): SellerPayout[] =>
  find({ collection: PAYOUTS, where }).map(({ id, data }) => ({ ...PAYOUT(data), id }));

export const payoutsOf = (store: Store, sellerId: string): SellerPayout[] =>
  findPayouts(store, { field: "sellerId", op: "==", value: sellerId });

/**
 * Searches the history too, because an order that was refunded after delivery no longer has a
 * delivered status.
 */
const wasDelivered = ({ status, fulfillmentHistory }: Order): boolean =>
  [status, ...fulfillmentHistory.flatMap((step) => [step.previousStatus, step.newStatus])].some(
    (stage) => isAt(DELIVERED_ORDER_STATUSES, { status: stage }),
  );

/**
 * Accepts amounts that have changed since the money was sent: the difference appears in the next
 * balance. But an order never pays more than it earns, and never costs more than the cash that
 * was collected for it.
 */
function isPossible(order: Order, dueBdt: number, settlements: Settlements): boolean {
  // Limits the sum of everything settled, not just this amount. A delivered order of ৳1,000 that
  // earns ৳900 may reach −100 to 900: a first −100 passes, a second would make −200 and is
  // refused. Once the sale is over the limit is −1,000 or, if it was delivered, −100 is replaced
  // by 0 − 1,000 as well. Before delivery, an order that isn't over allows only 0.
  const afterBdt = settledBdt(order, settlements) + dueBdt;
  const isOver = isSaleOver(order);
  const isDelivered = wasDelivered(order);
  const mostBdt = isDelivered ? roundHalfUp(order.sellerPayoutBdt) : 0;
  const cashBdt = isDelivered || isOver ? roundHalfUp(order.totalBdt) : 0;
  const leastBdt = (isOver ? 0 : mostBdt) - cashBdt;
  return Number.isInteger(dueBdt) && leastBdt <= afterBdt && afterBdt <= mostBdt;
}

function checkOrder(
  order: Order | null,
  { id, dueBdt }: DueOrder,
  sellerId: string,
  settlements: Settlements,
  now: number,
): void {
  const ref = orderShortRef(id);
  if (order?.sellerId !== sellerId || !isSentBySeller(order)) {
    reject("invalid-argument", `Order ${ref} isn’t this seller’s.`);
  }
  // Only money for the seller waits for the end of returns; a fee that the seller owes can be
  // settled earlier.
  if (dueBdt > 0 && heldSale(order, settlements, now)) {
    reject(
      "failed-precondition",
      `The buyer can still return order ${ref}. Close this, and look at the balance again.`,
    );
  }
  if (!isPossible(order, dueBdt, settlements)) {
    reject("failed-precondition", `There is nothing left to settle for order ${ref}.`);
  }
}

type Receipt = {
  /** More fields for the payout's record. */
  fields?: Plain;
  /** The notice for the seller. */
  notice: Pick<StoredNotice, "title" | "body" | "rows" | "link">;
};

/**
 * Settles orders with their seller, once, with exactly the amounts that the page showed.
 * `receiptFor` may refuse the total, which is negative if the seller has paid.
 */
export function settleOrders(
  settling: Settling,
  { caller, store, now }: OperationContext,
  receiptFor: (amountBdt: number, orderCount: number) => Receipt,
): { ok: true } {
  if (!caller.isMaster) reject("permission-denied", "Only the owners can record a payment.");
  const seen = SETTLING(settling);
  const { id, sellerId, orders, note } = seen;
  // The ID becomes part of the store's path, so its form is checked before the lookup.
  if (!isRequestId(id)) reject("invalid-argument", "Reload the page and try again.");
  const path = `${PAYOUTS}/${id}`;
  // The same request again: the first answer was lost.
  if (store.get(path)) return { ok: true };

  const orderIds = orders.map((order) => order.id);
  if (new Set(orderIds).size < orders.length || orders.length === 0) {
    reject("invalid-argument", "No orders to settle for this seller.");
  }
  const payouts = payoutsOf(store, sellerId);
  // Comes before the single orders are checked, so a second owner reads that the balance is
  // settled, not that some order has nothing left.
  if (isSettledMeanwhile(seen, payouts)) reject("failed-precondition", ALREADY_SETTLED);
  const settlements = settlementsOf(payouts);
  for (const due of orders) checkOrder(storedOrder(store, due.id), due, sellerId, settlements, now);

  const amountBdt = sumOf(orders, ({ dueBdt }) => dueBdt);
  // May throw, so it has to run before the batch is written.
  const { fields, notice } = receiptFor(amountBdt, orders.length);
  store.write((batch) => {
    // `fields` is spread last and can replace a value above, as the shortened note of a fee
    // payment does.
    batch.set(path, {
      id,
      sellerId,
      amountBdt,
      orderIds,
      orderBdt: orders.map(({ dueBdt }) => dueBdt),
      note: note.trim(),
      createdAt: new Time(now),
      ...fields,
    });
    notify(batch, { userId: sellerId, type: "payout_recorded", byLetter: true, ...notice });
  });
  return { ok: true };
}
