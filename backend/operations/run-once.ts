import { createHash } from "node:crypto";
import { Time } from "../platform/values";
import type { Batch, Store } from "../store";

export const isRequestId = (text: string): boolean => /^[\w-]{8,64}$/.test(text);

type Try = {
  store: Store;
  buyerId: string;
  now: number;
  /** The buyer's choices, which may differ in a repeated request. */
  wanted: unknown;
};

/**
 * Runs the work of a request once, and stores its answer. A repeated request gets the stored
 * answer; if the buyer's choices have changed, `isEarlier` says so. Refusals aren't stored.
 */
export function runOnce<Answer extends { ok?: boolean; isEarlier?: boolean }>(
  path: string,
  { store, buyerId, now, wanted }: Try,
  work: (batch: Batch) => Answer,
): Answer {
  const content = createHash("sha256").update(JSON.stringify(wanted)).digest("base64url");
  const before = store.get(path);
  if (before) {
    const result = before.result as Answer;
    return before.content === content ? result : { ...result, isEarlier: true };
  }
  return store.write((batch) => {
    const result = work(batch);
    if (result.ok !== false)
      batch.set(path, { buyerId, content, result, createdAt: new Time(now) });
    return result;
  });
}
