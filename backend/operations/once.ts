import { Time } from "../platform/values";
import type { Batch, Store } from "../store";

export const isRequestId = (text: string): boolean => /^[\w-]{8,64}$/.test(text);

/**
 * Does what a request asks for, and keeps the answer under its path: whoever tries again because the
 * answer was lost gets it, and nothing is done twice. A refusal is never kept.
 */
export function once<Answer extends { ok: boolean }>(
  path: string,
  { store, buyerId, now }: { store: Store; buyerId: string; now: number },
  work: (batch: Batch) => Answer,
): Answer {
  const before = store.get(path);
  if (before) return before.result as Answer;
  return store.write((batch) => {
    const result = work(batch);
    if (result.ok) batch.set(path, { buyerId, result, createdAt: new Time(now) });
    return result;
  });
}
