/*
 * Leads the payout of a seller in Japan from the checked parcel to the sent money, and back if the
 * money wasn't sent after all. One operation takes all the steps: the delivery cost and the taking
 * back branch off early, while "checked" and "paid" run through a common chain of conditions
 * before they are written. Payments are kept per request in the order's staff notes, which is how
 * a repeated request is told apart from a second person who paid too.
 */
import { formatYenRounded } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import type { OrderOperations } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { isReturnOpen } from "../../../src/order/return-request";
import { isAt, ORDER_STATUSES_TO_SHIP, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import { countStaffWork } from "../../staff-work";
import type { StoredNotice } from "../account/notifications";
import { notifyUsers } from "../account/notify-users";
import type { OperationContext } from "../handlers";
import { requireManager } from "../staff-call";
import { checkSentOnce, deleteHandPayment, storeHandPayment } from "./hand-payments";
import { setJapanDelivery } from "./japan-delivery";
import { logStep } from "./log-step";
import { forSeller } from "./notices";
import { moveOrder, orderPath, storedOrder } from "./stored-orders";

const MAX_REFERENCE = 60;

const payoutNotice = (order: Order, yen: string, refTrx: string): StoredNotice =>
  forSeller(order, {
    type: "payout_recorded",
    body: {
      en: `${order.itemTitle}: ${yen} is on its way to your bank account in Japan.${refTrx && ` Reference: ${refTrx}`}`,
      bn: `${order.itemTitle}: ${yen} আপনার জাপানের ব্যাংক অ্যাকাউন্টে পাঠানো হয়েছে।${refTrx && ` রেফারেন্স: ${refTrx}`}`,
    },
    byLetter: true,
  });

/** Records that Zemora Japan checked a seller's item, and then that the seller was paid. */
export function moveSellerParcel(
  { orderId, ...step }: Parameters<OrderOperations["japanSellerParcel"]>[0],
  context: OperationContext,
): { ok: true } {
  const { caller, store, now } = context;
  const { action } = step;
  requireManager(caller, "marketplace", "pay sellers in Japan");
  const order = storedOrder(store, asText(orderId));
  // The sale in Japan is what the steps below read and change, so other orders stop here.
  if (!order?.japanSale) reject("not-found", "This is no lot of a seller in Japan.");
  if (action === "delivery") {
    store.together(() => setJapanDelivery(order, step, context));
    return { ok: true };
  }
  if (action === "not_paid") {
    store.together(() => takeBackPayment(order, asText(step.requestId), context));
    return { ok: true };
  }
  const { payout, sellerNetJpy, deliveryOffer } = order.japanSale;
  const yen = formatYenRounded(sellerNetJpy);
  // Only some of the steps carry these fields. Empty text stands for a missing one, and the
  // reference is cut to its longest length.
  const payment = {
    requestId: "requestId" in step ? asText(step.requestId) : "",
    refTrx: "refTrx" in step ? asText(step.refTrx).trim().slice(0, MAX_REFERENCE) : "",
  };
  // Returns only if this very request was stored before. For any other, it keeps the second
  // payment and rejects, so the lines below aren't reached.
  if (action === "paid" && payout === "paid") {
    checkSentOnce(order, payment, { amount: yen, to: "seller" }, context);
  }
  // Ends repeats without writing. It also keeps a late "checked" from undoing a payout, as only
  // "not_paid" leads back from "paid".
  if (payout === "paid" || payout === action) return { ok: true };
  if (!isAt(PAID_ORDER_STATUSES, order)) {
    reject("failed-precondition", "This order is not paid, so its seller gets nothing for it.");
  }
  // Past this point the action is one of two known words, which matters because it becomes part of
  // field names below.
  if (action !== "checked" && action !== "paid") {
    reject("invalid-argument", "Choose what to do with the parcel.");
  }
  if (action === "paid" && payout !== "checked") {
    reject("failed-precondition", "Check the parcel before you pay its seller.");
  }
  if (action === "paid" && isReturnOpen(order.returnStatus)) {
    // Yen sent to a bank account in Japan can't be recovered.
    reject("failed-precondition", "A return of this order is open. Finish it first.");
  }
  // The seller's yen are not final while a delivery that the seller shares is unknown. Where the
  // winner pays all of it, the payout needn't wait.
  if (action === "paid" && order.japanDeliveryPending && deliveryOffer !== "winner") {
    reject("failed-precondition", "Set the delivery first: the seller pays for it.");
  }
  // Groups the write and the notice to the seller.
  store.together(() => {
    store.write((batch) => {
      // Stored with the payout, so that a later request can be compared with it or take it back.
      if (action === "paid") storeHandPayment(batch, order, payment, context);
      // The seller has sent the parcel without marking it as shipped.
      if (isAt(ORDER_STATUSES_TO_SHIP, order)) {
        const changes = { tracking: { shippedAt: new Time(now) } };
        moveOrder(batch, order, "shipped", {
          by: "admin",
          byName: staffNameOf(caller),
          now,
          changes,
        });
      }
      // The action names its own fields: "paid" sets paidAt and paidBy, and "checked" sets
      // checkedAt and checkedBy. Both records therefore remain side by side.
      batch.update(orderPath(order.id), {
        "japanSale.payout": action,
        [`japanSale.${action}At`]: new Time(now),
        [`japanSale.${action}By`]: staffNameOf(caller),
      });
      const did = action === "paid" ? `Paid ${yen} to the seller in Japan` : "Checked the parcel";
      logStep(batch, order, did, { caller, now });
      countStaffWork(batch, caller.uid, "step", now);
    });
    if (action === "paid") notifyUsers([payoutNotice(order, yen, payment.refTrx)], store);
  });
  return { ok: true };
}

/** The money wasn't sent after all, so the seller is owed it again. */
function takeBackPayment(
  order: Order,
  requestId: string,
  { caller, store, now }: OperationContext,
) {
  const yen = formatYenRounded(order.japanSale?.sellerNetJpy ?? 0);
  // True only if the last recorded payment was taken back. The seller is told in that case alone.
  const isOwed = store.write((batch) => {
    const others = deleteHandPayment(batch, order.id, requestId);
    // No payment has this request ID, or the ID is empty. The order and its log stay as they are,
    // so a repeat does nothing.
    if (!others) return false;
    logStep(batch, order, `Has not paid ${yen} to the seller in Japan after all`, { caller, now });
    // A colleague has sent it, too.
    if (others.length > 0) return false;
    // Back to the state before the payout, not before the check, so the seller can be paid again
    // at once. If two people had paid, this is reached only when the second of them takes it back.
    batch.update(orderPath(order.id), {
      "japanSale.payout": "checked",
      "japanSale.paidAt": undefined,
      "japanSale.paidBy": undefined,
    });
    return true;
  });
  if (!isOwed) return;
  const title = { en: "Payout not sent yet", bn: "পেআউট এখনো পাঠানো হয়নি" };
  const body = {
    en: `${order.itemTitle}: we recorded your payout of ${yen} by mistake. We tell you when it is sent.`,
    bn: `${order.itemTitle}: ভুল করে জানিয়েছিলাম, ${yen} পাঠানো হয়েছে। টাকাটা পাঠানো হলেই জানাব।`,
  };
  notifyUsers([forSeller(order, { type: "payout_recorded", title, body, byLetter: true })], store);
}
