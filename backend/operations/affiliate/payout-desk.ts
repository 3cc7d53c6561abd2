import { isDeepStrictEqual } from "node:util";
import { asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { OperationContext } from "../handlers";
import { typedText } from "../typed-text";
import { payoutPath, storedPayout } from "./stored-earnings";

type Closing = { status: "paid" | "rejected"; trxId: string; reason: string };

/** Closes an open payout. Money that wasn't sent can be withdrawn again. */
function closePayout(id: string, closing: Closing, { store, now }: OperationContext): void {
  store.write((batch) => {
    const { status, trxId, reason } =
      storedPayout(batch, id) ?? reject("not-found", "There is no such payout.");
    // The same request again: the first answer was lost.
    if (isDeepStrictEqual({ status, trxId, reason }, closing)) return;
    if (status === "paid") {
      reject(
        "failed-precondition",
        `Somebody has marked this paid already, with TrxID ${trxId}. If you have sent it too, ask the affiliate to send it back.`,
      );
    }
    // A rejected payout may turn out to be sent after all. The amount is then deducted from
    // future earnings.
    if (status === "rejected" && closing.status === "rejected") {
      reject("failed-precondition", `This was closed as not sent already: ${reason}`);
    }
    batch.update(payoutPath(id), { ...closing, doneAt: new Time(now) });
  });
}

export function markPayoutPaid(
  request: { payoutId: string; trxId: string },
  context: OperationContext,
): void {
  const trxId = typedText(request.trxId, 6, 40, "Type the TrxID of the money you sent.");
  closePayout(asText(request.payoutId), { status: "paid", trxId, reason: "" }, context);
}

export function rejectPayout(
  request: { payoutId: string; reason: string },
  context: OperationContext,
): void {
  const reason = typedText(request.reason, 3, 200, "Write why: they see it.");
  closePayout(asText(request.payoutId), { status: "rejected", trxId: "", reason }, context);
}
