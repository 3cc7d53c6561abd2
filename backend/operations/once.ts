import { createHash } from "node:crypto";
import { Time } from "../platform/values";
import type { Batch, Store } from "../store";

export const isRequestId = (text: string): boolean => /^[\w-]{8,64}$/.test(text);

type Try = {
  store: Store;
  buyerId: string;
  now: number;
  /** What the buyer has chosen: another try may want something else by now. */
  wanted: unknown;
};

/**
 * Does what a request asks for, and keeps the answer under its path: whoever tries again because the
 * answer was lost gets it, and nothing is done twice. Who has changed something since is told that
 * the answer is an earlier try's. A refusal is never kept.
 */
export function once<Answer extends { ok?: boolean; isEarlier?: boolean }>(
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
