import { memoryKeyOf } from "../../../src/chat/inbox/customer-memory";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import type { Batch } from "../../store";
import { remember, storedMemory } from "./memory";
import { addEvent, threadPath } from "./thread-store";

const both = (one: readonly string[], other: readonly string[]): string[] => [
  ...new Set([...one, ...other]),
];

/** Says whose conversation it is: the assistant knows them from their others, too. */
export function linkPhone(
  batch: Batch,
  thread: InboxThread,
  phoneKey: string,
  { by, now }: { by: string; now: number },
): void {
  const customerKey = memoryKeyOf({ id: thread.id, phoneKey });
  const linked = { ...thread, phoneKey, customerKey };
  const known = storedMemory(batch, linked);
  // Under another number there was somebody else.
  const here = thread.phoneKey ? null : storedMemory(batch, thread);
  remember(batch, linked, {
    ...(here && {
      facts: both(known.facts, here.facts),
      interests: both(known.interests, here.interests),
      city: known.city || here.city,
      summary: known.summary || here.summary,
    }),
  });
  batch.update(threadPath(thread.id), { phoneKey, customerKey, suggestedPhone: null });
  addEvent(batch, thread.id, "linked_phone", { by, now });
}
