import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { PriceWatchAction } from "./operations";

/** Reads, turns on or turns off the signed-in user's price alert for a listed item. */
export const priceWatch = (
  action: PriceWatchAction,
  itemId: string,
): Promise<Result<{ watching: boolean }>> =>
  callOperation(
    "priceWatch",
    { action, itemId },
    {
      fallback: {
        en: "Could not save — try again.",
        bn: "সেভ করা যায়নি — আবার চেষ্টা করুন।",
      },
      isRepeatable: true,
    },
  );
