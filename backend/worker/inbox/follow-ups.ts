/*
 * Books follow-ups for a conversation, as a message or a call, and settles them. A booked
 * follow-up starts as pending and later gets another status. The conversation carries a copy of
 * the last booking's time and note, so bookFollowup changes both records in the same batch. Both
 * endpoints check the caller's rights before anything else.
 */
import type { FollowupHours } from "../../../src/chat/inbox/agent-operations";
import {
  AGENT_FOLLOWUPS,
  type AgentFollowup,
  type FollowupStatus,
  toAgentFollowup,
} from "../../../src/chat/inbox/followup";
import { asRecord, asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { reject } from "../../errors";
import { requireViewer } from "../../operations/staff-call";
import type { Plain } from "../../platform/values";
import { staffNameOf } from "../../staff-name";
import type { Batch, Store } from "../../store";
import type { Endpoint } from "../endpoint";
import { findThread, NO_ATTENTION, storedThread, threadPath } from "./thread-store";

const LONGEST_NOTE = 300;

const CHOICES: readonly FollowupHours[] = [3, 12, 20, 48, 168];

/** A conversation's pending follow-ups of one kind. */
const pendingFollowups = (
  { find }: Pick<Store, "find">,
  threadId: string,
  wanted: AgentFollowup["kind"],
): AgentFollowup[] =>
  find({
    collection: AGENT_FOLLOWUPS,
    where: [{ field: "threadId", op: "==", value: threadId }],
  })
    .map(({ id, data }) => toAgentFollowup({ id, data: () => data }))
    .filter(({ status, kind }) => status === "pending" && kind === wanted);

/** Ends pending messages because the customer wrote or a new follow-up replaces them. */
export function endPendingFollowups(
  store: Pick<Store, "find">,
  batch: Batch,
  threadId: string,
  status: FollowupStatus,
): void {
  // Only messages end here; a booked call stays pending.
  for (const { id } of pendingFollowups(store, threadId, "message")) {
    batch.update(`${AGENT_FOLLOWUPS}/${id}`, { status });
  }
}

/** Id of the follow-up that is the conversation's prepared reply; empty if there is none. */
export const followupIdOf = (thread: Plain | null | undefined): string =>
  asText(asRecord(thread?.pending).followupId);

/** Sets the final status of a prepared follow-up, unless it already has one. */
export function settleDraftedFollowup(batch: Batch, id: string, status: FollowupStatus): void {
  const path = `${AGENT_FOLLOWUPS}/${id}`;
  // An empty id, as followupIdOf gives for a conversation without a prepared follow-up, changes
  // nothing.
  if (id && batch.get(path)?.status === "drafted") batch.update(path, { status });
}

type NewFollowup = Pick<AgentFollowup, "dueAt" | "note" | "kind" | "createdBy">;

export function bookFollowup(
  store: Pick<Store, "find">,
  batch: Batch,
  threadId: string,
  followup: NewFollowup,
): void {
  const { kind, dueAt, note } = followup;
  // A conversation has at most one pending message.
  if (kind === "message") endPendingFollowups(store, batch, threadId, "replaced");
  // The same call again: the first answer was lost.
  const same = pendingFollowups(store, threadId, "call").find((call) => call.note === note);
  // A pending call with exactly the same note only gets the new time, so a repeated request adds
  // no second one. A different note makes a separate call.
  if (kind === "call" && same) batch.update(`${AGENT_FOLLOWUPS}/${same.id}`, { dueAt });
  else batch.add(AGENT_FOLLOWUPS, { threadId, ...followup, status: "pending", outcome: "" });
  batch.update(threadPath(threadId), { followupAt: dueAt, followupNote: note });
}

export const followupEndpoint: Endpoint = (input, { caller, store, now }) => {
  requireViewer(caller, "messenger", "book follow-ups");
  // The comparison is strict, so 5, a missing value or the text "12" is refused.
  const hours = CHOICES.find((one) => one === input.inHours);
  if (!hours) reject("invalid-argument", "Choose when to ask.");
  const note = cutText(asText(input.note).trim(), LONGEST_NOTE);
  if (!note) reject("invalid-argument", "Write what to ask.");
  // Anything but "call" becomes a message, so the opt-out check below applies to it.
  const kind = input.kind === "call" ? "call" : "message";
  const { id, optOut } = storedThread(store, asText(input.threadId));
  if (optOut && kind === "message") {
    reject("failed-precondition", "This customer asked not to get follow-ups. Call them instead.");
  }
  // With 12 hours the follow-up is due 43,200,000 ms after now.
  const followup = { dueAt: now + hours * HOUR_MS, note, kind, createdBy: staffNameOf(caller) };
  store.write((batch) => bookFollowup(store, batch, id, followup as NewFollowup));
  return { body: { success: true } };
};

export const followupDoneEndpoint: Endpoint = (input, { caller, store }) => {
  requireViewer(caller, "messenger", "settle follow-ups");
  const id = asText(input.followupId);
  const path = `${AGENT_FOLLOWUPS}/${id}`;
  const outcome = cutText(asText(input.outcome).trim(), LONGEST_NOTE);
  store.write((batch) => {
    // The pattern turns away an empty id and one with a slash, which would point to a different
    // path in the store.
    const stored = /^[\w-]+$/.test(id) ? batch.get(path) : null;
    // An id that belongs to another conversation gets the same answer as a missing one, and
    // nothing is changed.
    if (!stored || stored.threadId !== input.threadId) {
      reject("not-found", "This follow-up is no longer there.");
    }
    batch.update(path, { status: "done", outcome });
    // The call no longer needs attention.
    const thread = findThread(batch, asText(stored.threadId));
    const note = asText(stored.note);
    // Attention is cleared only if its reason contains this note, so a reason about something else
    // stays. The check for an empty note is needed because every text includes the empty string,
    // which would clear them all.
    if (note && thread?.attentionReason.includes(note)) {
      batch.update(threadPath(thread.id), NO_ATTENTION);
    }
  });
  return { body: { success: true } };
};
