/*
 * Closes the open extra that a parcel's real weight has caused, either as paid or as waived. Both
 * ways first pass the same gate, which rejects an order without an extra or with one settled the
 * other way, and which lets a repeated request end early with the stored weigh-in. After that,
 * each makes its changes in one store write: the order, the log step and whatever else belongs to
 * that outcome.
 */
import { formatTakaRounded } from "../../../src/lib/money";
import type { Order, WeighIn } from "../../../src/order/order";
import { extraDueBdt, isExtraOpen } from "../../../src/order/order-money";
import { normalizeTrxId } from "../../../src/order/payments";
import { EXTRA_METHODS, type WeighInResult, type WeighInStep } from "../../../src/order/weigh-in";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { OperationContext } from "../handlers";
import { orderPart, reallocate } from "./allocations";
import { checkIsOwn } from "./claim-transaction";
import { logStep } from "./log-step";
import { countExtra } from "./settle-payment";
import { reasonOf } from "./staff-actions/action";
import { orderPath } from "./stored-orders";
import { resultOf } from "./weigh-parcel";
import { writeStaffNote } from "./write-staff-note";

/** The order's extra for its real weight. It must be open, or already in the wanted status. */
function extraOf(order: Order, wanted: WeighIn["extraStatus"]) {
  const { weighIn } = order;
  if (weighIn?.outcome !== "extra") reject("failed-precondition", "There is no extra to pay.");
  const isDone = weighIn.extraStatus === wanted;
  // A repeat of the same step passes although the extra is no longer open, and the caller then
  // returns early. Confirming an extra that was waived is rejected here, and so is waiving a paid
  // one.
  if (!isDone && !isExtraOpen(order)) {
    reject("failed-precondition", "This extra is settled already. Refresh and look again.");
  }
  return { weighIn, isDone };
}

/** Staff confirm that the extra for the real weight was paid, so the parcel can leave Japan. */
export function confirmExtra(
  order: Order,
  { method, trxId: typed }: WeighInStep<"extra_paid">,
  context: OperationContext,
): WeighInResult {
  const { caller, store, now } = context;
  const { weighIn, isDone } = extraOf(order, "paid");
  // Nothing is written for a repeat, so the log step and the staff member's work are not counted
  // twice.
  if (isDone) return resultOf(weighIn);
  if (!EXTRA_METHODS.some(({ key }) => key === method)) {
    reject("invalid-argument", "Pick how it was paid.");
  }
  const trxId = normalizeTrxId(typed);
  const dueBdt = extraDueBdt(order);
  // Only a transfer is checked against the order. An ID typed for cash is still stored in the
  // report, but it is neither checked here nor allocated below.
  if (trxId && method !== "cash") checkIsOwn(store, order, trxId);
  store.write((batch) => {
    batch.update(orderPath(order.id), {
      "weighIn.extraStatus": "paid",
      ...countExtra(weighIn, { trxId, amountBdt: dueBdt, atMs: now }),
      "weighIn.extraPaidAt": new Time(now),
      "weighIn.extraPaidTo": staffNameOf(caller),
      ...(trxId && {
        "weighIn.extraReport": { ...weighIn.extraReport, method, trxId },
      }),
      updatedAt: new Time(now),
    });
    if (trxId && method !== "cash") {
      // The amount still due, not the whole extra, is what this order takes from the transaction.
      const part = orderPart(order, "real weight", dueBdt);
      reallocate(batch, trxId, { to: [part], by: staffNameOf(caller), now });
    }
    logStep(batch, order, `Received the extra ${formatTakaRounded(weighIn.amountBdt)}`, context);
    countStaffWork(batch, caller.uid, "payment", now);
  });
  return resultOf(weighIn);
}

/**
 * Staff let the buyer off the extra. The reason is needed only for a first request, because a
 * repeat returns before it is read. It ends up in the staff notes and in the log, while no payment
 * is touched.
 */
export function waiveExtra(
  order: Order,
  request: WeighInStep<"extra_waive">,
  context: OperationContext,
): WeighInResult {
  const { caller, store, now } = context;
  const { weighIn, isDone } = extraOf(order, "waived");
  if (isDone) return resultOf(weighIn);
  const reason = reasonOf(request);
  store.write((batch) => {
    batch.update(orderPath(order.id), {
      "weighIn.extraStatus": "waived",
      updatedAt: new Time(now),
    });
    // The order was read before this write, so the amount is still the one that was open.
    const extra = formatTakaRounded(extraDueBdt(order));
    const text = `The extra ${extra} for the real weight is not charged: ${reason}`;
    writeStaffNote(batch, order.id, { text, by: staffNameOf(caller), now });
    logStep(batch, order, `Did not charge the extra ${extra} (${reason})`, context);
  });
  return resultOf(weighIn);
}
