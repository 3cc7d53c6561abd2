import type { Sentence } from "../lib/sentence";
import { callOperation } from "../platform/operations";
import type { BidOperations } from "./operations";

/** What is asked for around bids in Japan counts once, however often it is sent. */
export const askBackEnd = <Name extends keyof BidOperations>(
  name: Name,
  payload: Parameters<BidOperations[Name]>[0],
  fallback: Sentence,
) => callOperation(name, payload, { fallback, isRepeatable: true });
