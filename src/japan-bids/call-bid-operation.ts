import type { Sentence } from "../lib/sentence";
import { callOperation } from "../platform/operations";
import type { BidOperations } from "./operations";

/**
 * Calls a bid operation, which may be repeated safely: sending it twice has no further effect.
 */
export const callBidOperation = <Name extends keyof BidOperations>(
  name: Name,
  payload: Parameters<BidOperations[Name]>[0],
  fallback: Sentence,
  { isRead = false } = {},
) => callOperation(name, payload, { fallback, isRead, isRepeatable: true });
