import {
  CUSTOMER_PROFILES,
  type CustomerMemory,
  memoryKeyOf,
  toCustomerMemory,
} from "../../../src/chat/inbox/customer-memory";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { asText, asTexts } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { reject } from "../../errors";
import { requireViewer } from "../../operations/staff-call";
import type { Batch, Store } from "../../store";
import type { Endpoint } from "../endpoint";
import { storedThread } from "./thread-store";

type Whose = Pick<InboxThread, "id" | "name" | "phoneKey" | "customerKey" | "createdAt">;

const pathOf = (thread: Whose): string =>
  `${CUSTOMER_PROFILES}/${thread.customerKey || memoryKeyOf(thread)}`;

export const storedMemory = ({ get }: Pick<Store, "get">, thread: Whose): CustomerMemory =>
  toCustomerMemory(get(pathOf(thread)));

/** Merges changes into the customer's memory. */
export function updateMemory(batch: Batch, thread: Whose, changes: Partial<CustomerMemory>): void {
  const { id, name, phoneKey, createdAt } = thread;
  const known = storedMemory(batch, thread);
  batch.set(pathOf(thread), {
    ...batch.get(pathOf(thread)),
    ...known,
    name: known.name || name,
    phoneKey: phoneKey ?? known.phoneKey,
    threads: [...new Set([...known.threads, id])],
    firstContactAt: known.firstContactAt || createdAt,
    ...changes,
  });
}

const MOST_FACTS = 100;
const LONGEST_FACT = 300;

/** Counts the facts that `there` lacks. A list may contain the same fact twice. */
function countMissing(facts: readonly string[], there: readonly string[]): number {
  const left = [...there];
  return facts.filter((fact) => {
    const at = left.indexOf(fact);
    if (at >= 0) left.splice(at, 1);
    return at < 0;
  }).length;
}

/**
 * Saves the team's list of facts about a customer. Only one fact may be added or removed at a
 * time: a bigger difference means that a colleague has changed the list meanwhile.
 */
export const memoryEndpoint: Endpoint = (input, { caller, store }) => {
  requireViewer(caller, "messenger", "teach the AI");
  const facts = asTexts(input.facts).map((fact) => cutText(fact.trim(), LONGEST_FACT));
  const thread = storedThread(store, asText(input.threadId));
  store.write((batch) => {
    const { facts: known } = storedMemory(batch, thread);
    const added = countMissing(facts, known);
    const removed = countMissing(known, facts);
    if (!Array.isArray(input.facts) || added + removed > 1) {
      reject("aborted", "Somebody has changed these notes. Look at them again, then repeat it.");
    }
    if (facts.length > MOST_FACTS) reject("invalid-argument", "These are too many notes.");
    updateMemory(batch, thread, { facts: facts.filter(Boolean) });
  });
  return { body: { success: true } };
};
