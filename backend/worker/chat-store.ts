import {
  type ChatCustomer,
  type ChatSide,
  type ChatSubject,
  chatSummary,
  isStaffEmailDue,
  newChat,
  newMessage,
  normaliseChat,
  otherSide,
  unreadField,
} from "../../src/chat/support/support-chat";
import { asNumber, asText } from "../../src/lib/records";
import { toMillis } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { type Batch, newId, type Store } from "../store";

export const readChat = (store: Pick<Store, "get">, chatId: string) => {
  const stored = store.get(`chats/${chatId}`);
  return stored && normaliseChat(chatId, stored);
};

export const addChat = (
  batch: Batch,
  subject: ChatSubject,
  customer: ChatCustomer,
  now: number,
): string => batch.add("chats", newChat(subject, customer, new Time(now)));

/** Stores a message and updates the chat's preview and unread count. */
export function addMessage(
  batch: Batch,
  chatId: string,
  {
    sender,
    senderName,
    text,
    ...more
  }: { sender: ChatSide; senderName: string; text: string } & Plain,
  now: number,
  id = newId(),
): void {
  const time = new Time(now);
  const unread = unreadField(otherSide(sender));
  const chat = `chats/${chatId}`;
  batch.set(`${chat}/messages/${id}`, { ...newMessage(sender, senderName, text, time), ...more });
  batch.update(chat, {
    ...chatSummary(text, time),
    [unread]: asNumber(batch.get(chat)?.[unread]) + 1,
  });
}

/**
 * Stores a customer's message. Sending it again with the same `messageId` has no effect. Returns
 * whether the team should get an email about it.
 */
export function addCustomerMessage(
  batch: Batch,
  chatId: string,
  message: { senderName: string; text: string; lang?: string },
  messageId: unknown,
  now: number,
): boolean {
  const id = /^[\w-]{8,64}$/.test(asText(messageId)) ? asText(messageId) : newId();
  const emailedAt = readChat(batch, chatId)?.lastAdminEmailAt ?? null;
  const earlier = batch.get(`chats/${chatId}/messages/${id}`);
  // On a repeated request, give the same answer: the first one may have been lost.
  if (earlier) return emailedAt === toMillis(earlier.createdAt);
  const isDue = isStaffEmailDue(emailedAt, now);
  addMessage(batch, chatId, { sender: "customer", ...message }, now, id);
  if (isDue) batch.update(`chats/${chatId}`, { lastAdminEmailAt: now });
  return isDue;
}

/** All messages, oldest first, in the site's format. */
const readMessages = (store: Store, chatId: string): Plain[] =>
  store
    .find({ collection: `chats/${chatId}/messages`, orderBy: [{ field: "createdAt" }] })
    .map(({ id, data }) => ({ ...data, id, createdAt: toMillis(data.createdAt) }));

/** Answers a poll for new messages. `mark` means that the customer is looking at the chat. */
export function openChat(store: Store, chatId: string, mark: boolean): Plain {
  const chat = readChat(store, chatId);
  const unread = chat?.unreadForCustomer ?? 0;
  if (mark && unread > 0) {
    store.write((batch) => batch.update(`chats/${chatId}`, { unreadForCustomer: 0 }));
  }
  return {
    chatId,
    messages: readMessages(store, chatId),
    unreadForCustomer: mark ? 0 : unread,
    agentTypingUntil: asNumber(chat?.agentTypingUntil),
  };
}
