import { INBOX_CHANNEL_LABELS } from "../../src/chat/inbox/channels";
import {
  INBOX_THREADS,
  type InboxThread,
  replyWindowLeft,
  toInboxThread,
} from "../../src/chat/inbox/inbox-thread";
import { asText } from "../../src/lib/records";
import { HOUR_MS } from "../../src/lib/time";
import { reject } from "../errors";
import { isRequestId } from "../operations/once";
import { admitManager } from "../operations/staff-call";
import { staffNameOf } from "../staff-name";
import { newId, type Store } from "../store";
import type { Endpoint } from "./endpoint";

/** So long the assistant leaves a conversation to the person who has written in it. */
const STAFF_HOLD_MS = 4 * HOUR_MS;

const channelOf = ({ channel }: InboxThread): string => INBOX_CHANNEL_LABELS[channel];

function openThread({ get }: Store, id: string, now: number): InboxThread {
  const stored = id ? get(`${INBOX_THREADS}/${id}`) : null;
  if (!stored) reject("not-found", "This conversation is no longer there.");
  const thread = toInboxThread({ id, data: () => stored });
  if (thread.channel === "web") {
    reject("failed-precondition", "Answer this customer on the Chats page.");
  }
  if (replyWindowLeft(thread, now) === 0) {
    reject(
      "failed-precondition",
      `The customer’s last message is more than 24 hours old, so ${channelOf(thread)} takes no answer.`,
    );
  }
  return thread;
}

export const inboxEndpoints: Record<string, Endpoint> = {
  /** Says something in a customer's conversation. */
  "POST /agent/send"(input, { caller, store, outbox, now }) {
    admitManager(caller, ["messenger", "marketplace"], "write to customers");
    const text = asText(input.text).trim();
    if (!text) reject("invalid-argument", "Write the message first.");
    const named = asText(input.messageId);
    const messageId = isRequestId(named) ? named : newId();
    const thread = openThread(store, asText(input.threadId), now);
    const path = `${INBOX_THREADS}/${thread.id}`;
    const isSent = store.write((batch) => {
      if (batch.get(`${path}/messages/${messageId}`)) return true;
      const byName = staffNameOf(caller);
      const message = { dir: "out", by: "staff", byName, text, at: now, status: "sent" };
      batch.set(`${path}/messages/${messageId}`, message);
      batch.update(path, {
        lastMessage: text,
        lastMessageAt: now,
        lastOutboundAt: now,
        lastOutboundBy: "staff",
        humanUntil: now + STAFF_HOLD_MS,
      });
      return false;
    });
    if (!isSent) {
      const to = `${thread.name || "Customer"} (${channelOf(thread)})`;
      outbox.send({ to, subject: "Message from the team", text });
    }
    return { body: { success: true } };
  },
};
