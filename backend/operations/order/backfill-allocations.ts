/*
 * Writes allocations for payments that came before allocations were kept. Money sent back is taken
 * off first, then the orders share what is left, and every payment is refreshed at the end.
 * `reallocate` gets no `from`, so existing allocations are neither matched nor replaced.
 */
import { INCOMING_PAYMENT } from "../../../src/order/incoming-payment";
import { toOrder } from "../../../src/order/order";
import { transactionsOf } from "../../../src/order/order-journal";
import { normalizeTrxId } from "../../../src/order/payments";
import type { Store } from "../../store";
import { AUTOMATIC_AUTHOR, orderPart, reallocate } from "./allocations";
import { INCOMING_PAYMENTS } from "./payments";
import { refreshPayment } from "./refresh-payment";
import { ORDERS } from "./stored-orders";

/** Creates allocations for older payments. Money that was counted twice is allocated once. */
export function backfillAllocations(store: Store): void {
  const arrived = store
    .find({ collection: INCOMING_PAYMENTS })
    .map(({ path, data }) => ({ path, ...INCOMING_PAYMENT(data) }));
  const leftBdt = new Map(arrived.map(({ trxId, amountBdt }) => [trxId, amountBdt]));
  store.write((batch) => {
    for (const { trxId, path: target, sentBack } of arrived) {
      if (!sentBack) continue;
      const { amountBdt, by, at: now } = sentBack;
      reallocate(batch, trxId, { to: [{ target, purpose: "sent back", amountBdt }], by, now });
      leftBdt.set(trxId, (leftBdt.get(trxId) ?? 0) - amountBdt);
    }
    for (const { id, data } of store.find({ collection: ORDERS })) {
      const order = toOrder(id, data);
      for (const { trxId, amountBdt: countedBdt, atMs, ...paid } of transactionsOf(order)) {
        // Of 1,000 received, two orders counting 700 get 700 and 300. A transaction that never
        // arrived has no limit and keeps its counted sum.
        const amountBdt = Math.min(countedBdt, leftBdt.get(trxId) ?? countedBdt);
        const purpose = paid.for === "real weight" ? "real weight" : "price";
        const entry = order.payments.find(({ ref }) => normalizeTrxId(ref) === trxId);
        reallocate(batch, trxId, {
          to: [orderPart(order, purpose, amountBdt)],
          by: entry?.by || AUTOMATIC_AUTHOR,
          now: atMs,
        });
        // An unknown transaction must stay out of the map: it would enter with a negative rest and
        // spoil the next order's share.
        if (leftBdt.has(trxId)) leftBdt.set(trxId, (leftBdt.get(trxId) ?? 0) - amountBdt);
      }
    }
  });
  for (const { trxId } of arrived) refreshPayment(store, trxId);
}
