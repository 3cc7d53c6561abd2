/*
 * Applies a team member's changes to an inbox conversation. The fields present in a request select
 * rules from a table. The rights for all of them are checked first, and then they run inside a
 * single store write on one freshly read copy of the conversation. What reaches beyond the record
 * happens outside that write: a name is fetched before it, while a newly assigned colleague is
 * alerted and the assistant set going again after it.
 */
import { consolePaths, withQuery } from "../../../src/base/paths";
import type { SnoozeHours } from "../../../src/chat/inbox/agent-operations";
import { type InboxThread, inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { firstNameOf } from "../../../src/lib/names";
import { mergeNames } from "../../../src/lib/record-edit";
import { asText, asTexts } from "../../../src/lib/records";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { cutText } from "../../../src/lib/words";
import { CHAT_ORDER_DRAFTS } from "../../../src/order/chat-order-draft";
import type { PermissionSection } from "../../../src/staff/rules";
import { reject } from "../../errors";
import { withoutDraft } from "../../operations/order/chat-drafts";
import { alertMember } from "../../operations/staff/alert-staff";
import { requireManager, requireViewer } from "../../operations/staff-call";
import type { Plain } from "../../platform/values";
import { metaSender, nameOnMeta } from "../../services/meta";
import { staffNameOf } from "../../staff-name";
import type { Batch, Store } from "../../store";
import type { Endpoint } from "../endpoint";
import { answerThread } from "./answer-customer";
import { linkPhone } from "./link-phone";
import {
  addEvent,
  NO_ATTENTION,
  NOTHING_PENDING,
  STAFF_HOLD_MS,
  storedThread,
  threadPath,
} from "./thread-store";

/**
 * What each rule gets to work with. `thread` is read once before the first rule runs, so a rule
 * doesn't see in it what an earlier rule of the same request has changed.
 */
type Change = {
  batch: Batch;
  thread: InboxThread;
  input: Record<string, unknown>;
  /** Name of the team member; `uid` is their account. */
  by: string;
  /** The customer's name, if the request asks for it. */
  nameOnMeta: string;
  uid: string | null;
  now: number;
};

/**
 * How one field is handled and who may use it. Without either flag, a rule needs manager access to
 * the inbox.
 */
type Rule = {
  /** Members with read access to the inbox may do this too. */
  forViewers?: true;
  /** So may members with this right. */
  alsoFor?: PermissionSection;
  run: (change: Change) => void;
};

const change = ({ batch, thread }: Change, fields: Plain): void =>
  batch.update(threadPath(thread.id), fields);

/**
 * The request must contain one of these as a number: 4 is accepted, while 5 or the text "4" is
 * rejected.
 */
const SNOOZES: readonly SnoozeHours[] = [1, 4, 20, 72, 168];
const MOST_LABELS = 8;
const LONGEST_LABEL = 24;

function readLabels(value: unknown): string[] {
  // Labels are cut before duplicates are removed, so two that differ only after the 24th character
  // become one. Empty ones are dropped and don't count towards the limit.
  const labels = asTexts(value).map((label) => cutText(label.trim(), LONGEST_LABEL));
  const distinct = labels.filter((label, at) => label && labels.indexOf(label) === at);
  if (distinct.length > MOST_LABELS) {
    reject("invalid-argument", `A conversation has at most ${MOST_LABELS} labels.`);
  }
  return distinct;
}

/** A team member who wrote within this time may still be working on the conversation. */
const RECENT_MS = 15 * MINUTE_MS;

/**
 * A warning before the assistant takes a conversation back; empty if there is no reason against
 * it.
 */
function resumeWarning({ openTicketId, lastOutboundBy, lastOutboundAt }: InboxThread, now: number) {
  if (openTicketId) return "A support ticket of this customer is still open.";
  // A message from 14 minutes ago still counts as recent, one from exactly 15 minutes ago no
  // longer does.
  const isBusy = lastOutboundBy === "staff" && now - lastOutboundAt < RECENT_MS;
  return isBusy ? "Somebody from the team has written here in the last 15 minutes." : "";
}

/** Closes the draft among the chat orders together with the conversation's order. */
function closeDraft({ batch, thread }: Change, status: "dismissed" | "done", more: Plain = {}) {
  const path = `${CHAT_ORDER_DRAFTS}/${thread.orderDraftPrepared?.id}`;
  // Only a waiting draft changes, so one that is already done or dismissed keeps its status and
  // its orders.
  if (batch.get(path)?.status === "waiting") batch.update(path, { status, ...more });
}

/** Possible changes to a conversation, by the field that requests them. */
const CHANGES: Record<string, Rule> = {
  read: {
    forViewers: true,
    run(asked) {
      const { batch, thread } = asked;
      change(asked, { unread: 0 });
      // The chat keeps an unread count of its own, which has to be cleared along with the
      // conversation's. Conversations from other channels may have no such chat.
      const chat = `chats/${thread.chatId}`;
      if (thread.chatId && batch.get(chat)) batch.update(chat, { unreadForAdmin: 0 });
    },
  },
  refreshName: {
    run(asked) {
      // A name that is already stored wins over the fetched one, and without either the record
      // stays as it is.
      const name = asked.thread.name || asked.nameOnMeta;
      if (name) change(asked, { name });
    },
  },
  takeOver: {
    run(asked) {
      const { batch, thread, by, now, uid } = asked;
      // Resetting `resumedAt` matters when a ticket is open: `modeOf` then keeps the assistant off
      // even after `humanUntil` has passed, until somebody resumes it.
      change(asked, {
        humanUntil: now + STAFF_HOLD_MS,
        resumedAt: 0,
        // Colleagues see who answers here.
        ...(!thread.assignedTo && { assignedTo: uid, assignedName: firstNameOf(by) }),
      });
      addEvent(batch, thread.id, "taken_over", { by, now });
    },
  },
  resumeAi: {
    run(asked) {
      const { batch, thread, input, by, now } = asked;
      const reason = input.force === true ? "" : resumeWarning(thread, now);
      // `needsConfirm` tells the caller that this is a warning, which the same request with
      // `force: true` gets past.
      if (reason) reject("failed-precondition", reason, { needsConfirm: true });
      // Clearing `humanUntil` ends the hold at once. The time in `resumedAt` also lifts the block
      // that an open ticket would otherwise keep up.
      change(asked, { humanUntil: 0, resumedAt: now });
      addEvent(batch, thread.id, "resumed", { by, now });
    },
  },
  aiOff: {
    run(asked) {
      const { batch, thread, input, by, now } = asked;
      const aiOff = input.aiOff === true;
      change(asked, { aiOff });
      addEvent(batch, thread.id, aiOff ? "ai_off" : "ai_on", { by, now });
    },
  },
  status: {
    run(asked) {
      const { batch, thread, input, by, now } = asked;
      const isDone = input.status === "resolved";
      if (!isDone && input.status !== "open")
        reject("invalid-argument", "Resolve it or reopen it.");
      // Either way an earlier snooze ends. Reopening leaves a reply that waits for approval in
      // place.
      change(asked, {
        status: isDone ? "resolved" : "open",
        snoozeUntil: null,
        // A resolved conversation needs no reply any more.
        ...(isDone && NOTHING_PENDING),
      });
      addEvent(batch, thread.id, isDone ? "resolved" : "reopened", { by, now });
    },
  },
  snoozeHours: {
    run(asked) {
      const { batch, thread, input, by, now } = asked;
      const hours = SNOOZES.find((one) => one === input.snoozeHours);
      if (!hours) reject("invalid-argument", "Choose until when.");
      // Counted from the moment of the request: 4 hours chosen at 10:00 last until 14:00.
      const until = now + hours * HOUR_MS;
      change(asked, { status: "snoozed", snoozeUntil: until });
      addEvent(batch, thread.id, "snoozed", { by, now, until });
    },
  },
  assignTo: {
    run(asked) {
      const { batch, thread, input, by, now, uid: self } = asked;
      const uid = asText(input.assignTo);
      // An empty `assignTo` takes the conversation away from its member: `toName` is then empty
      // too, and both fields become null. A member without a usable name is shown as "Team".
      const toName = uid && (cutText(asText(input.assignName).trim(), 60) || "Team");
      // Owners have no member record.
      if (uid && uid !== self && batch.get(`adminUsers/${uid}`)?.status !== "active") {
        reject("failed-precondition", "This member has left the team.");
      }
      change(asked, { assignedTo: uid || null, assignedName: toName || null });
      addEvent(batch, thread.id, "assigned", { by, now, ...(toName && { toName }) });
    },
  },
  phone: {
    forViewers: true,
    alsoFor: "marketplace",
    run({ batch, thread, input, by, now }) {
      const key = inboxPhoneKey(asText(input.phone));
      if (!key) reject("invalid-argument", "Type the whole phone number, such as 01712345678.");
      // Typing the number that is already linked succeeds without changing anything.
      if (key !== thread.phoneKey) linkPhone(batch, thread, key, { by, now });
    },
  },
  attention: {
    run: (asked) => change(asked, NO_ATTENTION),
  },
  labels: {
    run(asked) {
      const { thread, input } = asked;
      // `seenLabels` are the labels that the request was based on. Merging with them takes account
      // of what a colleague has changed since. Without them, the stored labels serve as the base.
      const seen = input.seenLabels ? asTexts(input.seenLabels) : thread.labels;
      const labels = mergeNames(thread.labels, seen, readLabels(input.labels));
      // The merged list goes through the same checks again, as the first pass saw only the labels
      // in the request and the limit applies to the result.
      change(asked, { labels: readLabels(labels) });
    },
  },
  orderDraft: {
    alsoFor: "marketplace",
    run(asked) {
      const { thread, input } = asked;
      // Any value other than "dismiss" closes the draft as done.
      if (input.orderDraft === "dismiss") {
        closeDraft(asked, "dismissed");
        return change(asked, withoutDraft(thread));
      }
      // Ids without a stored order are dropped, so the draft never points to an order that doesn't
      // exist.
      const orderIds = asTexts(input.orderIds).filter((id) => asked.batch.get(`v4Orders/${id}`));
      closeDraft(asked, "done", { orderIds });
      change(asked, withoutDraft(thread, orderIds));
    },
  },
};

/** Notifies a member to whom a colleague has given a conversation. */
function tellAssigned(store: Store, before: InboxThread, { uid, by }: Pick<Change, "uid" | "by">) {
  // Read again after the write, to compare the stored result with the state before. Nobody is
  // alerted if the conversation has no member, stayed with the same one or was taken by the
  // caller.
  const { id, name, assignedTo } = storedThread(store, before.id);
  if (!assignedTo || assignedTo === uid || assignedTo === before.assignedTo) return;
  alertMember(store, assignedTo, {
    title: `${firstNameOf(by)} gave you a chat`,
    body: name || "A customer",
    link: withQuery(consolePaths.inbox, { t: id }),
    tag: `assigned-${id}`,
  });
}

/** Changes a conversation on behalf of a team member. */
export const threadEndpoint: Endpoint = async (input, { caller, store, outbox, now }) => {
  // Presence of a field selects its rule, whatever its value. The rules run in the order of the
  // table, not of the request: `{ status: "open", read: true }` runs `read` first.
  const rules = Object.entries(CHANGES).flatMap(([field, rule]) => (field in input ? rule : []));
  if (rules.length === 0) reject("invalid-argument", "There is nothing to change.");
  for (const { forViewers, alsoFor } of rules) {
    const require = forViewers ? requireViewer : requireManager;
    require(caller, alsoFor ? ["messenger", alsoFor] : "messenger", "change conversations");
  }
  const before = storedThread(store, asText(input.threadId));
  // Fetched ahead of the write, because the rules run synchronously and can't wait for an answer
  // from the network.
  const onMeta = input.refreshName ? await nameOnMeta(before.externalId, metaSender(store)) : "";
  const by = staffNameOf(caller);
  store.write((batch) => {
    // Read anew inside the write, since other requests may have changed the conversation during
    // the wait for the name.
    const thread = storedThread(batch, asText(input.threadId));
    const asked = { batch, thread, input, by, nameOnMeta: onMeta, uid: caller.uid, now };
    for (const { run } of rules) run(asked);
  });
  tellAssigned(store, before, { uid: caller.uid, by });
  // The assistant takes the conversation back and answers its open questions.
  if (input.resumeAi === true || input.aiOff === false) {
    // Not awaited, so the team member gets an answer right away, and a failure is only logged.
    // `answerThread` works out the mode itself, so setting `aiOff` to false sends no automatic
    // answer while a member still holds the conversation.
    answerThread(store, outbox, asText(input.threadId)).catch((error) =>
      console.error("[inbox] the assistant could not go on:", error),
    );
  }
  return { body: { success: true } };
};
