import { memoryKeyOf } from "../../../src/chat/inbox/customer-memory";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import type { Batch } from "../../store";
import { storedMemory, updateMemory } from "./memory";
import { addEvent, threadPath } from "./thread-store";

const both = (one: readonly string[], other: readonly string[]): string[] => [
  ...new Set([...one, ...other]),
];

const without = (list: readonly string[], gone: readonly string[]): string[] =>
  list.filter((one) => !gone.includes(one));

/**
 * Links a conversation to a customer's phone number, and merges what the assistant remembers
 * about them.
 */
export function linkPhone(
  batch: Batch,
  thread: InboxThread,
  phoneKey: string,
  { by, now }: { by: string; now: number },
): void {
  const { id } = thread;
  const customerKey = memoryKeyOf({ id, phoneKey });
  const linked = { ...thread, phoneKey, customerKey };
  const known = storedMemory(batch, linked);
  // Facts from before the first phone number are stored under the conversation's own key.
  const ownKey = memoryKeyOf({ id, phoneKey: null });
  const here = storedMemory(batch, thread.phoneKey ? { ...thread, customerKey: ownKey } : thread);
  if (thread.phoneKey) {
    // The conversation was linked to another customer, so its facts are removed from that
    // customer.
    const other = storedMemory(batch, thread);
    updateMemory(batch, thread, {
      facts: without(other.facts, here.facts),
      interests: without(other.interests, here.interests),
      threads: without(other.threads, [id]),
    });
  }
  updateMemory(batch, linked, {
    facts: both(known.facts, here.facts),
    interests: both(known.interests, here.interests),
    city: known.city || here.city,
    summary: known.summary || here.summary,
  });
  batch.update(threadPath(id), { phoneKey, customerKey, suggestedPhone: null });
  addEvent(batch, id, "linked_phone", { by, now });
}
