/*
 * Lets a visitor without an account start a support chat, read it and write in it. Starting a chat
 * hands out its id with a random token, and the later calls must send both to get at the chat.
 * Reading it while signed in also ties the chat to that account. The two rate limits are created
 * once when the module loads, so all requests share them.
 */
import { createHash, randomBytes, timingSafeEqual } from "node:crypto";
import {
  CHAT_UNKNOWN,
  CUSTOMER_NAME,
  GENERAL_SUBJECT,
  MAX_MESSAGE_LENGTH,
} from "../../src/chat/support/support-chat";
import { asText } from "../../src/lib/records";
import { HOUR_MS } from "../../src/lib/time";
import { cutText } from "../../src/lib/words";
import type { Visitor } from "../access/visitor";
import { PlatformError, reject } from "../errors";
import { createMessageRateLimit, createRateLimit } from "../rate-limits";
import type { Store } from "../store";
import { addChat, addCustomerMessage, openChat, readChat } from "./chat-store";
import type { Endpoint } from "./endpoint";

const starts = createRateLimit(20, HOUR_MS);
const countMessage = createMessageRateLimit();

/** Stores only the hash of a guest's token, where browsers can't read it. */
const keyOf = (chatId: string) => `guestChatKeys/${chatId}`;
const hashOf = (token: string) => createHash("sha256").update(token).digest();

/** The id of the chat that the token belongs to. */
function requireOwnChat(store: Store, input: Record<string, unknown>): string {
  const chatId = asText(input.chatId);
  // The id becomes part of a store path, so one with a slash or other special characters is never
  // looked up and counts as unknown.
  const stored = /^\w+$/.test(chatId) ? store.get(keyOf(chatId)) : null;
  const hash = Buffer.from(asText(stored?.hash), "hex");
  const given = hashOf(asText(input.token));
  // `timingSafeEqual` throws on buffers of different lengths, so the lengths are compared first.
  // The chat itself must also still be there, since a key alone doesn't prove that.
  if (hash.length === given.length && timingSafeEqual(hash, given) && readChat(store, chatId)) {
    return chatId;
  }
  const sentence = {
    en: "This chat has ended. Please start a new one.",
    bn: "এই চ্যাটটি শেষ হয়ে গেছে। নতুন একটি শুরু করুন।",
  };
  throw new PlatformError("not-found", sentence, { code: CHAT_UNKNOWN });
}

/** Moves a guest's chat to their account, so that they see later answers too. */
function moveToAccount(store: Store, chatId: string, { uid, email }: Visitor): void {
  store.write((batch) => {
    const customer = readChat(batch, chatId)?.customer;
    // The first account to open the chat keeps it: once `customer.uid` is set, later visits change
    // nothing.
    if (!uid || !customer || customer.uid) return;
    const name = asText(batch.get(`users/${uid}`)?.fullName) || customer.name;
    batch.update(`chats/${chatId}`, { customer: { ...customer, name, email, uid } });
  });
}

/** Reads the text of a customer's message. `writer` is the key for the rate limit. */
export function readMessageText(value: unknown, writer: string, now: number): string {
  const text = asText(value).trim();
  if (!text)
    reject("invalid-argument", { en: "Please write a message first.", bn: "আগে মেসেজটি লিখুন।" });
  if (text.length > MAX_MESSAGE_LENGTH) {
    reject("invalid-argument", {
      en: "This message is too long. Please send it in parts.",
      bn: "মেসেজটি অনেক বড়। কয়েক ভাগে পাঠান।",
    });
  }
  // Counted last, so that an empty or too long text doesn't use up the sender's allowance.
  countMessage(writer, now);
  return text;
}

export const guestChatEndpoints: Record<string, Endpoint> = {
  "POST /chat-general/start"({ name, phone, email }, { store, address, now }) {
    if (starts.isReached(address, now)) {
      reject("resource-exhausted", {
        en: "Too many new chats. Please try again later.",
        bn: "অল্প সময়ে অনেক নতুন চ্যাট শুরু হয়েছে। একটু পরে আবার চেষ্টা করুন।",
      });
    }
    starts.count(address, now);
    const [guestName, guestPhone, guestEmail] = [name, phone, email].map((text) =>
      cutText(asText(text).trim(), 200),
    ) as [string, string, string];
    const customer = { name: guestName, phone: guestPhone, email: guestEmail };
    // 24 random bytes give 32 characters. This answer is the only time the token leaves the
    // server, as the store gets just its hash.
    const token = randomBytes(24).toString("base64url");
    // The chat and its key are stored in one write, because a chat without a key could never be
    // opened by its guest.
    const chatId = store.write((batch) => {
      const id = addChat(batch, GENERAL_SUBJECT, customer, now);
      batch.set(keyOf(id), { hash: hashOf(token).toString("hex") });
      return id;
    });
    return { body: { success: true, chatId, token } };
  },

  "GET /chat-general"(input, { store, caller }) {
    const chatId = requireOwnChat(store, input);
    moveToAccount(store, chatId, caller);
    return { body: { success: true, ...openChat(store, chatId, input.mark === "1") } };
  },

  "POST /chat-general/send"(input, { store, address, now }) {
    // Ownership comes first, so a wrong token fails before a message is counted. The count goes by
    // address, so several chats from one address share it.
    const chatId = requireOwnChat(store, input);
    const text = readMessageText(input.text, address, now);
    const senderName = readChat(store, chatId)?.customer.name || CUSTOMER_NAME;
    const message = { senderName, text, lang: asText(input.lang).slice(0, 10) };
    const shouldNotifyAdmin = store.write((batch) =>
      addCustomerMessage(batch, chatId, message, input.messageId, now),
    );
    return { body: { success: true, shouldNotifyAdmin } };
  },
};
