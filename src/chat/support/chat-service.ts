import {
  collection,
  doc,
  getDoc,
  getDocs,
  limit,
  onSnapshot,
  orderBy,
  query,
  serverTimestamp,
  where,
} from "firebase/firestore";
import { pageLanguage } from "../../base/lang";
import { localStore } from "../../lib/browser-storage";
import { asNumber } from "../../lib/records";
import { wasForbidden } from "../../lib/result";
import { db } from "../../platform/handles";
import { type LiveList, useLiveQuery, WITH_METADATA_CHANGES } from "../../platform/live";
import { queueUpdate } from "../../platform/queued-writes";
import { runTransaction } from "../../platform/transaction";
import { addNow } from "../../platform/write-now";
import { storeChat } from "./stored-chat";
import {
  type ChatCustomer,
  type ChatSide,
  type ChatSubject,
  chatSummary,
  GENERAL_SUBJECT,
  newChat,
  newMessage,
  normaliseChat,
  otherSide,
  type SupportChat,
  type SupportChatMessage,
  toChatMessage,
  unreadField,
} from "./support-chat";

const CHATS = "chats";
const chatRef = (chatId: string) => doc(db, CHATS, chatId);
const messagesOf = (chatId: string) => collection(db, CHATS, chatId, "messages");

async function createChat(subject: ChatSubject, customer: ChatCustomer): Promise<string> {
  const chat = newChat(subject, customer, serverTimestamp());
  return (await addNow(collection(db, CHATS), chat)).id;
}

export async function createGeneralChat(customer: ChatCustomer): Promise<string> {
  const id = await createChat(GENERAL_SUBJECT, customer);
  storeChat({ id, token: null });
  return id;
}

/** Checks whether this visitor can open the chat. */
const isThere = (chatId: string): Promise<boolean> =>
  getDoc(chatRef(chatId)).then(
    (chat) => chat.exists(),
    (error) => {
      if (wasForbidden(error)) return false;
      throw error;
    },
  );

/** Finds a chat that was started in another browser, or before the customer had an account. */
async function findOrderChat(orderId: string, uid: string): Promise<string | null> {
  const own = [where("customer.uid", "==", uid), where("orderId", "==", orderId)];
  const found = await getDocs(query(collection(db, CHATS), ...own, limit(1)));
  return found.docs[0]?.id ?? null;
}

async function openOrderChat(
  orderNumber: string,
  orderId: string,
  customer: ChatCustomer,
): Promise<string> {
  const key = `zemora_chat_order_${orderNumber}`;
  const known = localStore.get(key);
  if (known && (await isThere(known))) return known;
  const id =
    (customer.uid && (await findOrderChat(orderId, customer.uid))) ||
    (await createChat({ type: "order", orderId, orderNumber }, customer));
  localStore.set(key, id);
  return id;
}

const opening = new Map<string, Promise<string>>();

/** Returns the chat about an order, or creates it. Simultaneous calls get the same chat. */
export function ensureOrderChat(...order: Parameters<typeof openOrderChat>): Promise<string> {
  const [, orderId] = order;
  const chat =
    opening.get(orderId) ?? openOrderChat(...order).finally(() => opening.delete(orderId));
  opening.set(orderId, chat);
  return chat;
}

/** Calls back with null only when the server confirms that this visitor has no such chat. */
export const subscribeChat = (
  chatId: string,
  receive: (chat: SupportChat | null) => void,
): (() => void) =>
  onSnapshot(
    chatRef(chatId),
    WITH_METADATA_CHANGES,
    (chat) => {
      if (chat.exists()) receive(normaliseChat(chat.id, chat.data()));
      else if (!chat.metadata.fromCache) receive(null);
    },
    (error) => {
      console.error("[chat] subscribeChat failed:", error);
      if (wasForbidden(error)) receive(null);
    },
  );

/** All messages, oldest first. */
export function subscribeChatMessages(
  chatId: string,
  receive: (messages: SupportChatMessage[]) => void,
): () => void {
  // Until the server has confirmed access, the cache may have a previous user's messages.
  let agreed = false;
  return onSnapshot(
    query(messagesOf(chatId), orderBy("createdAt", "asc")),
    WITH_METADATA_CHANGES,
    ({ docs, metadata }) => {
      agreed ||= !metadata.fromCache;
      if (!agreed) return;
      receive(docs.map((message) => toChatMessage(message.id, message.data())));
    },
    (error) => {
      console.error("[chat] subscribeChatMessages failed:", error);
      receive([]);
    },
  );
}

/** All messages of a chat, oldest first. For staff. */
export const useChatMessages = (chatId: string): LiveList<SupportChatMessage> =>
  useLiveQuery(
    query(messagesOf(chatId), orderBy("createdAt", "asc")),
    (message) => toChatMessage(message.id, message.data()),
    { tag: "[chat] useChatMessages failed:" },
  );

/** The 200 chats with the latest messages, newest first. For staff. */
export const useRecentChats = (): LiveList<SupportChat> =>
  useLiveQuery(
    query(collection(db, CHATS), orderBy("lastMessageAt", "desc"), limit(200)),
    (chat) => normaliseChat(chat.id, chat.data()),
    { tag: "[chat] useRecentChats failed:" },
  );

/** Messages that may be stored although the answer was lost. */
const unanswered = new Set<string>();

/**
 * Stores a message and updates the chat's summary; ignores an empty text. With the same
 * `messageId`, the message is stored only once.
 */
export async function sendChatMessage(
  chatId: string,
  sender: ChatSide,
  senderName: string,
  text: string,
  messageId: string = crypto.randomUUID(),
): Promise<void> {
  const trimmed = text.trim();
  if (!trimmed) return;
  const message = doc(messagesOf(chatId), messageId);
  try {
    await runTransaction(db, async (transaction) => {
      const chat = await transaction.get(chatRef(chatId));
      const now = serverTimestamp();
      const unread = unreadField(otherSide(sender));
      transaction.set(message, {
        ...newMessage(sender, senderName, trimmed, now),
        lang: pageLanguage(),
      });
      transaction.update(chat.ref, {
        ...chatSummary(trimmed, now),
        [unread]: asNumber(chat.get(unread)) + 1,
      });
    });
  } catch (error) {
    // Messages can't be changed, so a second attempt is denied when the first one had succeeded.
    if (!wasForbidden(error)) unanswered.add(message.path);
    if (!wasForbidden(error) || !unanswered.has(message.path)) throw error;
  }
  unanswered.delete(message.path);
}

export const markChatRead = (chatId: string, side: ChatSide): Promise<unknown> =>
  queueUpdate(chatRef(chatId), { [unreadField(side)]: 0 });

export const markAdminEmailed = (chatId: string): Promise<unknown> =>
  queueUpdate(chatRef(chatId), { lastAdminEmailAt: Date.now() });

/** Notifies the team by e-mail. Returns at once and ignores failures. */
export function notifyStaffOfChatMessage(
  chat: Pick<SupportChat, "id" | "type" | "orderNumber" | "customer">,
  text: string,
): void {
  import("../../documents/customer-notes")
    .then(({ sendChatAdminNotificationEmail }) => sendChatAdminNotificationEmail(chat, text))
    .catch(() => {});
}
