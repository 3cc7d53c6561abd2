import type { Result } from "../../lib/result";
import { callOperation } from "../../platform/operations";

/** Recalculates what every customer of the inbox has ordered, paid and still owes. */
export const runChatMoneyBackfill = (): Promise<Result<{ customers: number }>> =>
  callOperation(
    "backfillChatMoney",
    {},
    { fallback: "Could not refresh the tags.", isRepeatable: true },
  );
