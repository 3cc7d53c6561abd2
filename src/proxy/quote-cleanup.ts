import type { Result } from "../lib/result";
import { callOperation } from "../platform/operations";
import type { QuoteCleanup } from "./operations";

/** Closes requests and leads that won't be bought; returns how many were closed. */
export async function runQuoteCleanup(cleanup: QuoteCleanup): Promise<Result<number>> {
  const answer = await callOperation("quoteCleanup", cleanup, {
    fallback: "Could not save. Try again.",
  });
  if (!answer.ok) return answer;
  return answer.data.ok ? { ok: true, data: answer.data.closed ?? 0 } : answer.data;
}
