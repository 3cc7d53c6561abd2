import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { CodFeePayment } from "./operations";
import type { Settling } from "./settling";

/** Records that an owner paid a seller. */
export const createV4Payout = (payout: Settling): Promise<Result<{ ok: true }>> =>
  callOperation("createV4Payout", payout, {
    tag: "[v4 payouts] createV4Payout failed:",
    fallback: "Could not record this payout.",
    isRepeatable: true,
  });

/** Deletes the record of a payout that wasn't sent, so that the seller is owed the money again. */
export const undoV4Payout = (payoutId: string): Promise<Result<{ ok: true }>> =>
  callOperation(
    "undoV4Payout",
    { payoutId },
    {
      tag: "[v4 payouts] undoV4Payout failed:",
      fallback: "Could not undo this payout.",
      isRepeatable: true,
    },
  );

/** Records that an owner received the money that a seller owed. */
export const recordV4CodFeeCollection = (payment: CodFeePayment): Promise<Result<{ ok: true }>> =>
  callOperation("recordV4CodFeeCollection", payment, {
    tag: "[v4 payouts] recordV4CodFeeCollection failed:",
    fallback: "Could not save the payment. Refresh and try again.",
    isRepeatable: true,
  });
