import type { Result } from "../../lib/result";
import { callOperation } from "../../platform/operations";

/** Works out anew what every customer of the inbox has ordered, paid and still owes. */
export const runChatMoneyBackfill = (): Promise<Result<{ customers: number }>> =>
  callOperation("backfillChatMoney", {}, { fallback: "Could not refresh the tags." });
