/*
 * Carries out follow-ups that are due and ends snoozes that are over. Both jobs can run again and
 * again: what must wait keeps its status and is found by the next run. A due follow-up is sent,
 * prepared for approval, handed to the team or cancelled. When a prepared one later disappears
 * from its conversation, endDraftedFollowup settles its status.
 */
import {
  AGENT_FOLLOWUPS,
  type AgentFollowup,
  type FollowupStatus,
  toAgentFollowup,
} from "../../../src/chat/inbox/followup";
import { INBOX_THREADS, type InboxThread } from "../../../src/chat/inbox/inbox-thread";
import { firstNameOf } from "../../../src/lib/names";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { pendingReply } from "../../worker/inbox/answer-customer";
import { deliver, deliveryObstacle } from "../../worker/inbox/deliver";
import { followupIdOf, settleDraftedFollowup } from "../../worker/inbox/follow-ups";
import { storedAgentSettings } from "../../worker/inbox/settings";
import { addEvent, findThread, threadPath } from "../../worker/inbox/thread-store";
import { sendsWithoutApproval } from "./chat-notices";
import { isNight } from "./night";

/**
 * An empty name takes its space or comma with it: "Hi Mina, have you" becomes "Hi, have you".
 */
const ASKS: Record<InboxThread["lang"], (name: string) => string> = {
  en: (name) =>
    `Hi${name && ` ${name}`}, have you had a moment to think about it? I gladly help with the order.`,
  banglish: (name) => `${name && `${name}, `}bhebe dekhechen? Order korte chaile ami help korchi.`,
  bn: (name) => `${name && `${name}, `}ভেবে দেখেছেন? অর্ডার করতে চাইলে আমি সাহায্য করছি।`,
};

/** The text of a follow-up: the note, if it is a question, or else a general question. */
const questionOf = ({ note }: AgentFollowup, { lang, name }: InboxThread): string =>
  note.trim().endsWith("?") ? note.trim() : ASKS[lang](firstNameOf(name));

const forTeam = (attentionReason: string): Plain => ({ attention: true, attentionReason });

/** Handles a due follow-up and returns its new status, or null if it must wait. */
function handleFollowup(
  store: Store,
  outbox: Outbox,
  followup: AgentFollowup,
  now: number,
): FollowupStatus | null {
  const { note, kind, threadId } = followup;
  const thread = findThread(store, threadId);
  if (!thread) return "cancelled";
  const change = (fields: Plain) =>
    store.write((batch) => batch.update(threadPath(thread.id), fields));
  // Comes before the checks for opt-out and night, because a call only marks the conversation for
  // the team and sends the customer nothing.
  if (kind === "call") {
    change(forTeam(`Call them: ${note}`));
    return "needs_human";
  }
  if (thread.optOut) return "cancelled";
  // Null leaves the follow-up pending, so one that falls due at midnight is tried again until the
  // night is over.
  if (isNight(now) && storedAgentSettings(store).quietHours) return null;
  const reason = deliveryObstacle(store, thread, now);
  // The customer can't be written to now, so the team gets the note together with the obstacle.
  if (reason) {
    change(forTeam(`${note} — ${reason}`));
    return "needs_human";
  }
  const text = questionOf(followup, thread);
  if (sendsWithoutApproval(store, thread)) {
    deliver(store, outbox, thread, [{ by: "ai", byName: "Zemu", text }], now);
    return "sent";
  }
  // A conversation can have only one prepared reply at a time.
  if (thread.pending) return null;
  // The id travels with the prepared reply; endDraftedFollowup needs it to find the follow-up
  // again.
  const about = { reason: `follow-up: ${note}`, intent: "followup", followupId: followup.id, now };
  change(pendingReply({ parts: [text], goods: [] }, about));
  return "drafted";
}

/** Sends due follow-ups, or hands them to the team. */
export function sendDueFollowups(store: Store, outbox: Outbox, now = Date.now()): void {
  // The query selects by status only; the due time is compared afterwards, and a follow-up due
  // exactly now is included.
  const due = store
    .find({ collection: AGENT_FOLLOWUPS, where: [{ field: "status", op: "==", value: "pending" }] })
    .map(({ id, data }) => toAgentFollowup({ id, data: () => data }))
    .filter(({ dueAt }) => dueAt <= now);
  for (const followup of due) {
    const status = handleFollowup(store, outbox, followup, now);
    if (status) {
      store.write((batch) => batch.update(`${AGENT_FOLLOWUPS}/${followup.id}`, { status }));
    }
  }
}

/** Settles a prepared follow-up when another reply or message replaces it. */
export function endDraftedFollowup({ before, data }: StoredChange, store: Store): void {
  const id = followupIdOf(before);
  // The same id means that the prepared follow-up is still there and something else in the
  // conversation changed.
  if (!id || followupIdOf(data) === id) return;
  // If a reply is still pending, another one took the place of the follow-up; if none is, the
  // prepared text is gone.
  const status: FollowupStatus = data.pending ? "skipped" : "replaced";
  store.write((batch) => settleDraftedFollowup(batch, id, status));
}

/** Reopens snoozed conversations when their time is over. */
export function endSnoozes(store: Store, now = Date.now()): void {
  const snoozed = store.find({
    collection: INBOX_THREADS,
    where: [{ field: "status", op: "==", value: "snoozed" }],
  });
  for (const { id, path, data } of snoozed) {
    // A missing time becomes 0 or NaN. Neither is greater than now, so such a conversation is
    // reopened instead of staying snoozed.
    if (Number(data.snoozeUntil) > now) continue;
    store.write((batch) => {
      batch.update(path, { status: "open", snoozeUntil: null });
      addEvent(batch, id, "unsnoozed", { by: "Zemora", now });
    });
  }
}
