/*
 * Mirrors website chats into the inbox, in one direction. A new chat message becomes a message in
 * the matching conversation, and a changed chat renews that conversation's customer details and
 * unread count. Both paths derive the conversation's id from the chat's id, so no link between the
 * two has to be looked up. The first copied message creates the conversation; until then, changes
 * to the chat are ignored, because creation reads the chat's current state anyway.
 */
import { memoryKeyOf } from "../../../src/chat/inbox/customer-memory";
import { inboxPhoneKey } from "../../../src/chat/inbox/inbox-thread";
import { asList, asNumber, asRecord, asText } from "../../../src/lib/records";
import { toMillis } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import type { Batch, Store, StoredChange } from "../../store";
import { addThreadMessage, type NewMessage, newThread, threadPath } from "./thread-store";

/** Id of the inbox conversation that belongs to a chat on the website. */
export const chatThreadId = (chatId: string): string => `web-${chatId}`;

/**
 * Used on creation and on later updates, so a new phone number also renews both keys derived from
 * it. A chat without an order number yields no such field, rather than an empty one that would
 * replace a stored value.
 */
function customerOf(chatId: string, { customer, orderNumber }: Plain): Plain {
  const { name, phone, uid } = asRecord(customer);
  const phoneKey = inboxPhoneKey(asText(phone));
  return {
    name: asText(name),
    phoneKey,
    uid: asText(uid) || null,
    customerKey: memoryKeyOf({ id: chatThreadId(chatId), phoneKey }),
    ...(orderNumber ? { orderNumber } : {}),
  };
}

/** Creates the conversation with the chat's first message. */
function ensureThread(batch: Batch, chatId: string, at: number): void {
  const path = threadPath(chatThreadId(chatId));
  const chat = batch.get(`chats/${chatId}`) ?? {};
  // Later messages must stop here, or newThread's defaults would reset fields such as labels and
  // humanUntil.
  if (batch.get(path)) return;
  const unread = asNumber(chat.unreadForAdmin);
  const fields = { channel: "web", externalId: chatId, chatId, unread };
  batch.set(path, newThread({ ...fields, ...customerOf(chatId, chat) }, at));
}

/**
 * The choice matters to addThreadMessage: "staff" silences the assistant for STAFF_HOLD_MS and
 * clears its pending reply, while "ai" and "system" don't.
 */
function writerOf({ sender, via, isUpdate }: Plain): NewMessage["by"] {
  if (sender === "customer") return "customer";
  if (via !== "agent") return "staff";
  return isUpdate ? "system" : "ai";
}

/** Copies a message from the website's chat to the inbox. */
export function copyChatMessageToInbox({ path, id, data }: StoredChange, store: Store): void {
  // For example, "chats/abc/messages/m1" gives "abc".
  const chatId = path.split("/")[1] ?? "";
  if (!store.get(`chats/${chatId}`)) return;
  const at = toMillis(data.createdAt);
  const message = {
    by: writerOf(data),
    byName: asText(data.senderName),
    text: asText(data.text),
    at,
    lang: asText(data.lang),
    mid: id,
    cards: asList(data.cards) as Plain[],
  };
  store.write((batch) => {
    ensureThread(batch, chatId, at);
    // Needs the conversation from the step before. Reusing the chat message's id means that a
    // repeated change finds the message already stored and adds nothing.
    addThreadMessage(batch, chatThreadId(chatId), message, id);
  });
}

/**
 * Copies the customer's details and the team's unread count from the chat to its conversation.
 */
export function updateThreadOfChat({ id, before, data }: StoredChange, store: Store): void {
  const path = threadPath(chatThreadId(id));
  const thread = store.get(path);
  if (!thread) return;
  const unread = asNumber(data.unreadForAdmin);
  const isSame = JSON.stringify(before?.customer) === JSON.stringify(data.customer);
  // Without this check, each change to the chat would write to the conversation, even if neither
  // value differs.
  if (isSame && thread.unread === unread) return;
  store.write((batch) => batch.update(path, { unread, ...(!isSame && customerOf(id, data)) }));
}
