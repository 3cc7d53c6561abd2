import {
  CUSTOMER_PROFILES,
  type CustomerMemory,
  memoryKeyOf,
  toCustomerMemory,
} from "../../../src/chat/inbox/customer-memory";
import type { InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { asText, asTexts } from "../../../src/lib/records";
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

/** Lays what is new over what is remembered; all else stays. */
export function remember(batch: Batch, thread: Whose, changes: Partial<CustomerMemory>): void {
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

/** How many of these are missing there; the same fact may stand in a list twice. */
function countMissing(facts: readonly string[], there: readonly string[]): number {
  const left = [...there];
  return facts.filter((fact) => {
    const at = left.indexOf(fact);
    if (at >= 0) left.splice(at, 1);
    return at < 0;
  }).length;
}

/**
 * Keeps what the team wants the assistant to know. The whole list comes, of which one fact is new or
 * one is gone: any other was made from a list that had not been read, or that somebody has changed.
 */
export const memoryEndpoint: Endpoint = (input, { caller, store }) => {
  requireViewer(caller, "messenger", "teach the AI");
  const facts = asTexts(input.facts).map((fact) => fact.trim().slice(0, LONGEST_FACT));
  const thread = storedThread(store, asText(input.threadId));
  store.write((batch) => {
    const { facts: known } = storedMemory(batch, thread);
    const added = countMissing(facts, known);
    const removed = countMissing(known, facts);
    if (!Array.isArray(input.facts) || added + removed > 1) {
      reject("aborted", "Somebody has changed these notes. Look at them again, then repeat it.");
    }
    if (facts.length > MOST_FACTS) reject("invalid-argument", "These are too many notes.");
    remember(batch, thread, { facts: facts.filter(Boolean) });
  });
  return { body: { success: true } };
};
