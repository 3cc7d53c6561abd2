/*
 * Takes back a payout within the time that `mayUndoPayout` allows. The record is deleted, the
 * seller is told that the money is still owed, and the staff's activity is logged in the same
 * batch; the orders it covered are then updated. A payout that isn't found counts as already
 * undone, so repeating the call does no harm and sends no second notice.
 */
import { olderPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import type { SellerOperations } from "../../../src/seller/operations";
import { mayUndoPayout, PAYOUT } from "../../../src/seller/payout";
import { reject } from "../../errors";
import { logActivity } from "../../staff-activity";
import { notify } from "../account/notifications";
import type { Handlers } from "../handlers";
import { updateOrdersOfPayout } from "../order/open-until";
import { isRequestId } from "../run-once";
import { PAYOUTS } from "./settle-orders";

/** Deletes the record of a payout that wasn't sent, so that its orders are owed again. */
export const undoPayout: Handlers<SellerOperations>["undoV4Payout"] = (
  { payoutId },
  { caller, store, now },
) => {
  if (!caller.isMaster) reject("permission-denied", "Only the owners can undo a payout.");
  const id = asText(payoutId);
  // An ID of the wrong form is treated like a missing record and never reaches the path.
  const stored = isRequestId(id) ? store.get(`${PAYOUTS}/${id}`) : null;
  // The same request again, or another owner was first.
  if (!stored) return { ok: true };
  const payout = PAYOUT(stored);
  if (!mayUndoPayout(payout, now)) {
    reject("failed-precondition", "A payout can only be undone for a day.");
  }
  const amount = formatTakaRounded(payout.amountBdt);
  // `||` also replaces an empty name, so the log names the seller by ID at least.
  const seller = asText(store.get(`v4Users/${payout.sellerId}`)?.fullName) || payout.sellerId;
  store.together(() => {
    store.write((batch) => {
      // This frees the ID: the same form can be sent again later and is recorded anew.
      batch.delete(`${PAYOUTS}/${id}`);
      notify(batch, {
        userId: payout.sellerId,
        type: "payout_recorded",
        byLetter: true,
        title: { en: "Payout not sent yet", bn: "পেআউট এখনো পাঠানো হয়নি" },
        body: {
          en: `We recorded your payout of ${amount} by mistake. We still owe you this money, and tell you when it is sent.`,
          bn: `ভুল করে জানিয়েছিলাম, ${amount} পাঠানো হয়েছে। টাকাটা এখনো আপনার পাওনা আছে, পাঠানো হলেই জানাব।`,
        },
        link: olderPaths.payouts,
      });
      logActivity(batch, caller, {
        action: "order.payment_verified",
        entityType: "payment",
        entityId: id,
        now,
        summary: `Has not paid ${seller} ${amount} after all`,
      });
    });
    // Works from the copy read at the start, because the record itself is deleted by now. It
    // shares `together` with the batch, since the deletion and the orders' state belong together.
    updateOrdersOfPayout({ data: stored }, store);
  });
  return { ok: true };
};
