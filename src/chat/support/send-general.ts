/*
 * Sends a message to the general chat, for a signed-in customer through the chat service and for a
 * guest through the worker. Both ways start a chat when there is none, or when the known one turns
 * out to be gone, and then write the same message there. The caller learns of a new chat through
 * `onStart`, and of a failure through a rejected promise. Staff are notified only after the
 * message was written.
 */
import type { User } from "firebase/auth";
import { Refused } from "../../lib/result";
import {
  createGeneralChat,
  markAdminEmailed,
  notifyStaffOfChatMessage,
  sendChatMessage,
} from "./chat-service";
import { sendGuestChatMessage, startGuestChat } from "./guest-chat";
import { type StoredChat, storeChat } from "./stored-chat";
import { CHAT_UNKNOWN, type ChatCustomer, CUSTOMER_NAME, isStaffEmailDue } from "./support-chat";

type Outgoing = {
  messageId: string;
  text: string;
  chat: StoredChat;
  /** Called at once when a new chat was created. */
  onStart: (chat: StoredChat) => void;
};

function notifyStaff(chatId: string, customer: ChatCustomer, text: string) {
  const named = { ...customer, name: customer.name || "Website visitor" };
  notifyStaffOfChatMessage(
    { id: chatId, type: "general", orderNumber: null, customer: named },
    text,
  );
}

/**
 * A denied write counts as a missing chat. Other errors, such as a lost connection, must not
 * match, because each match starts a new chat.
 */
const isGone = (error: unknown): boolean =>
  ["not-found", "permission-denied"].includes((error as { code?: string } | null)?.code ?? "");

export async function sendAsCustomer(
  { displayName, email, uid }: User,
  lastAdminEmailAt: number | null,
  { messageId, text, chat, onStart }: Outgoing,
): Promise<void> {
  const customer = { name: displayName?.trim() ?? "", phone: "", email: email ?? "", uid };
  const write = (chatId: string) =>
    sendChatMessage(chatId, "customer", customer.name || CUSTOMER_NAME, text, messageId);

  async function writeToNewChat() {
    const id = await createGeneralChat(customer);
    // Reported before the write, so that the caller knows the new chat even if the write then
    // fails.
    onStart({ id, token: null });
    await write(id);
    return id;
  }

  const known = chat.id;
  const id = known
    ? await write(known).then(
        () => known,
        (error) => (isGone(error) ? writeToNewChat() : Promise.reject(error)),
      )
    : await writeToNewChat();
  // `lastAdminEmailAt` belongs to the known chat. A replacement chat has had no e-mail yet, so
  // null makes one due at once.
  if (isStaffEmailDue(id === known ? lastAdminEmailAt : null, Date.now())) {
    notifyStaff(id, customer, text);
    // Not awaited: the message is already written, so a failure here must not make it look unsent.
    markAdminEmailed(id).catch((error) => console.error("[chat] markAdminEmailed failed:", error));
  }
}

async function startAsGuest(onStart: Outgoing["onStart"]) {
  const started = await startGuestChat("", "");
  if (!started.ok) throw new Refused(started.reason);
  const { chatId, token } = started.data;
  if (!chatId || !token)
    throw new Refused({
      en: "Could not start the chat. Please try again.",
      bn: "চ্যাট শুরু করা যায়নি। আবার চেষ্টা করুন।",
    });
  const chat = { id: chatId, token };
  storeChat(chat);
  onStart(chat);
  return chat;
}

export async function sendAsGuest({
  messageId,
  text,
  chat: { id, token },
  onStart,
}: Outgoing): Promise<void> {
  let chat = id && token ? { id, token } : await startAsGuest(onStart);
  let answer = await sendGuestChatMessage(chat.id, chat.token, text, messageId);
  // Tried again only once. If the new chat is unknown too, the answer is thrown below like other
  // refusals.
  if (!answer.ok && answer.code === CHAT_UNKNOWN) {
    chat = await startAsGuest(onStart);
    answer = await sendGuestChatMessage(chat.id, chat.token, text, messageId);
  }
  if (!answer.ok) throw new Refused(answer.reason);
  if (answer.data.shouldNotifyAdmin) notifyStaff(chat.id, { name: "", phone: "", email: "" }, text);
}
