/*
 * Turns short scripts of who said what into support chats: one document for the chat and one for
 * each message under it. The helpers that shape chats and messages come from the chat code itself,
 * so the samples take their fields from there. All times are counted back from the moment the
 * module loads. The last message decides both the chat's summary and whose side has something
 * unread.
 */
import {
  type ChatCustomer,
  type ChatSubject,
  chatSummary,
  GENERAL_SUBJECT,
  newChat,
  newMessage,
  otherSide,
  type SupportChatMessage,
  unreadField,
} from "../../src/chat/support/support-chat";
import { MINUTE_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { CHATTING_GUEST, olderOrderDocuments } from "./older-orders";
import { PEOPLE } from "./people";

/**
 * Holds just what varies between writers; "via" sets apart the replies that an agent wrote.
 */
type Speaker = Pick<SupportChatMessage, "sender" | "senderName" | "via">;

const ZEMU: Speaker = { sender: "admin", senderName: "Zemu", via: "agent" };
const TEAM: Speaker = { sender: "admin", senderName: "Sadia Rahman" };

/** Messages are two minutes apart. Those after the last reply are unread. */
function chat(
  id: string,
  customer: ChatCustomer,
  minutesAgo: number,
  lines: [speaker: Speaker | "customer", text: string][],
  subject: ChatSubject = GENERAL_SUBJECT,
): [string, Plain][] {
  // The age given is that of the first message, not the last. With 95 minutes and five lines, the
  // last line is 95 - 4 * 2 = 87 minutes old.
  const startedAt = Date.now() - minutesAgo * MINUTE_MS;
  // A guest without a name still needs a sender name, so an empty one falls back to "Customer".
  const writer: Speaker = { sender: "customer", senderName: customer.name || "Customer" };
  // The index makes the message id unique within its chat and also sets the time.
  const messages = lines.map(([speaker, text], at): [string, Plain] => {
    // newMessage takes the sender and the name as arguments. Whatever is left, here "via", is
    // spread over its result, so a writer without it adds no such field.
    const { sender, senderName, ...more } = speaker === "customer" ? writer : speaker;
    const time = new Time(startedAt + at * 2 * MINUTE_MS);
    return [
      `chats/${id}/messages/line-${at}`,
      { ...newMessage(sender, senderName, text, time), ...more },
    ];
  });
  // The summary reads the text and time of this message, so a chat needs at least one line.
  const last = messages.at(-1)?.[1] ?? {};
  // Stored values have no precise type, so this narrows the sender to one of the two sides that
  // otherSide is given.
  const lastSender = last.sender === "admin" ? "admin" : "customer";
  // Later entries win over the defaults from newChat. The unread count belongs to the side that
  // didn't write last, and it is 1 because each script ends with a single message from its last
  // writer.
  const stored = {
    ...newChat(subject, customer, new Time(startedAt)),
    ...chatSummary(String(last.text), last.createdAt),
    [unreadField(otherSide(lastSender))]: 1,
  };
  return [[`chats/${id}`, stored], ...messages];
}

/**
 * Picks the four customer fields, so anything else that a person in PEOPLE carries stays out of
 * the chat.
 */
const person = ({ uid, name, phone, email }: ChatCustomer & { uid: string }): ChatCustomer => ({
  uid,
  name,
  phone,
  email,
});

/** Chats on the website, for the team's inbox. */
export const chatDocuments: Record<string, Plain> = Object.fromEntries([
  ...chat("sample-chat-customer", person(PEOPLE.customer), 95, [
    ["customer", "Hi! Can you bring a Hario dripper from Rakuten?"],
    [
      ZEMU,
      "Yes. Send the link as with any other shop. For clothes and shoes, add your size and colour as the page shows them.",
    ],
    ["customer", "Talk to a person please, I have two colours to choose from."],
    [TEAM, "Hello Nusrat! Sadia here. Send me both links and I compare them for you."],
    ["customer", "Great, the olive wood one is on the request I sent yesterday."],
  ]),
  ...chat("sample-chat-other", person(PEOPLE.otherCustomer), 26 * 60, [
    ["customer", "ডেলিভারি কত দিনে পাব?"],
    [
      ZEMU,
      "Zem Proxy অর্ডার পেমেন্ট কনফার্ম হওয়ার পর সাধারণত ২৫–৩০ দিনে পৌঁছায়। Zem Shop-এর পণ্য দেশেই থাকে, তাই সাধারণত ২–৩ দিন।",
    ],
  ]),
  ...chat(
    "sample-chat-order",
    CHATTING_GUEST,
    5 * 60,
    [
      ["customer", "আমার অর্ডারটা কবে আসবে?"],
      [TEAM, "আপু, পার্সেলটি ঢাকায় এসেছে। কাল কুরিয়ারে দেওয়া হবে।"],
      ["customer", "ধন্যবাদ! ঠিকানা বদলানো যাবে?"],
    ],
    {
      type: "order",
      orderId: "sample-older-order-4109",
      orderNumber: String(olderOrderDocuments["orders/sample-older-order-4109"]?.orderNumber),
    },
  ),
  ...chat("sample-chat-guest", { name: "", phone: "", email: "" }, 12, [
    ["customer", "I sent 2,450 by bKash this morning. Did it arrive?"],
  ]),
]);
