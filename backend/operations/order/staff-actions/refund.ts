/*
 * Gives money from an order back to the customer, into the wallet or by hand, and lets only owners
 * do so. A chain of checks narrows the sum: not a repeat, something left, no open return, an
 * account for the wallet, and the limits for the order and for the chosen way. After that, one
 * batch sends the money back, stores the reason and either ends the order or just updates its
 * time.
 */
import { formatTakaRounded } from "../../../../src/lib/money";
import { MINUTE_MS } from "../../../../src/lib/time";
import { accountOf } from "../../../../src/order/buyer";
import type { Order } from "../../../../src/order/order";
import { orderMoney, refundableByHandBdt } from "../../../../src/order/order-money";
import { mostToRefundBdt } from "../../../../src/order/refunds-due";
import { isReturnOpen } from "../../../../src/order/return-request";
import { MAX_REF_LENGTH } from "../../../../src/order/staff-actions";
import { ENDED_ORDER_STATUSES, isAt } from "../../../../src/order/status";
import { reject } from "../../../errors";
import { Time } from "../../../platform/values";
import { RETURN_IS_OPEN } from "../returns";
import { sendBack } from "../send-back";
import { moveOrder, orderPath } from "../stored-orders";
import { storeStaffReason } from "../write-staff-note";
import { type Action, line, reasonOf, taka } from "./action";

const DOUBLE_TAP_MS = 3 * MINUTE_MS;

/** Rejects a refund that was sent again after a lost answer, or by two people at once. */
function checkIsNew({ refunds }: Order, amountBdt: number, refTrx: string, now: number): void {
  // Sum and reference must both match. The same 500 with the same reference is rejected after two
  // minutes, but passes once three full minutes are over or if the reference differs.
  const same = refunds.find(
    (refund) =>
      refund.amountBdt === amountBdt && refund.refTrx === refTrx && now - refund.at < DOUBLE_TAP_MS,
  );
  if (!same) return;
  reject(
    "already-exists",
    `${same.by} has refunded ${formatTakaRounded(amountBdt)} a moment ago. If the customer is to get the same sum once more, wait a few minutes.`,
  );
}

/** Refunds an order, up to the money that is still available. */
export const refundOrder: Action<"refund"> = (order, request, { caller, store, now, by }) => {
  if (!caller.isMaster) reject("permission-denied", "Only the owners can refund money.");
  const reason = reasonOf(request);
  const amountBdt = taka(request.amountBdt);
  const refTrx = line(request.refTrx, MAX_REF_LENGTH);
  const { mode } = request;
  if (amountBdt <= 0) reject("invalid-argument", "Type the amount to refund, in taka.");
  if (mode !== "wallet" && mode !== "manual") {
    reject("invalid-argument", "Choose how the money goes back.");
  }
  // Comes before the limits, because the first refund has already lowered them. A repeat would
  // otherwise hear that nothing is left, and not that a colleague has just done it.
  checkIsNew(order, amountBdt, refTrx, now);
  const mostBdt = mostToRefundBdt(order);
  if (mostBdt === 0) reject("failed-precondition", "There is nothing to refund on this order.");
  if (isReturnOpen(order.returnStatus)) reject("failed-precondition", RETURN_IS_OPEN);
  if (mode === "wallet" && !accountOf(order)) {
    reject("failed-precondition", "This customer has no account, so there is no wallet.");
  }
  if (amountBdt > mostBdt) {
    const most = formatTakaRounded(mostBdt);
    reject("failed-precondition", `At most ${most} can be refunded: that is what has come in.`);
  }
  // With 1000 refundable and 700 of it by hand, 800 can go into the wallet but not out by hand.
  const byHandBdt = refundableByHandBdt(order);
  if (mode === "manual" && amountBdt > byHandBdt) {
    const most = formatTakaRounded(byHandBdt);
    reject(
      "failed-precondition",
      `At most ${most} can be sent by hand: the rest was Zem Lite, which goes back into the wallet.`,
    );
  }

  store.write((batch) => {
    sendBack(batch, order, { amountBdt, mode, refTrx, by, now });
    storeStaffReason(batch, order.id, reason, now);
    // `order` was read before this refund, so its refundable sum is still the full one, and
    // equality means that nothing remains.
    const isAll = amountBdt === orderMoney(order).refundableBdt;
    // An order that has ended, such as a cancelled one, keeps its status even when all its money
    // goes back. A partial refund doesn't change the status either.
    if (isAll && !isAt(ENDED_ORDER_STATUSES, order)) {
      moveOrder(batch, order, "refunded", { by: "admin", byName: by, now });
    } else {
      batch.update(orderPath(order.id), { updatedAt: new Time(now) });
    }
  });
  return { ok: true };
};
