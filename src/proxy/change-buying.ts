/*
 * Passes purchase and price-watch actions on to named operations with one shared failure text; of
 * the two calls, only the purchase one is marked as repeatable.
 */
import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { JapanBuyAction, WatchAction } from "./operations";

const WORDS = { fallback: "Could not save. Try again." };

export const sendJapanBuyAction = (
  orderId: string,
  action: JapanBuyAction,
): Promise<Result<unknown>> =>
  callOperation("japanBuyAction", { orderId, ...action }, { ...WORDS, isRepeatable: true });

export const sendPriceWatchAction = (action: WatchAction): Promise<Result<unknown>> =>
  callOperation("priceWatchAction", action, WORDS);
