import { MAX_MESSAGE_LENGTH } from "../../src/chat/support-chat";
import { asNumber, asText } from "../../src/lib/records";
import { HOUR_MS, MINUTE_MS, SECOND_MS, toMillis } from "../../src/lib/time";
import type { Plain } from "../platform/values";
import type { Store, StoredChange } from "../store";
import { answerTo } from "./answers";
import { addMessage, readMessages } from "./chat-store";

/** After a reply by the team the assistant keeps out of a chat for so long. */
const QUIET_AFTER_STAFF_MS = 4 * HOUR_MS;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const isByStaff = ({ sender, via }: Plain) => sender === "admin" && via !== "agent";

/** What the customer has written since the last reply; nothing while a person is on the chat. */
function openQuestion(store: Store, chatId: string): { text: string; lastId: unknown } | null {
  const chat = store.get(`chats/${chatId}`);
  if (!chat || chat.withPerson) return null;
  const messages = readMessages(store, chatId);
  const byStaff = messages.findLast(isByStaff);
  if (byStaff && Date.now() - asNumber(byStaff.createdAt) < QUIET_AFTER_STAFF_MS) return null;
  const asked = messages.slice(messages.findLastIndex(({ sender }) => sender === "admin") + 1);
  const text = asked.map((message) => asText(message.text)).join("\n");
  return asked.length === 0
    ? null
    : { text: text.slice(-MAX_MESSAGE_LENGTH), lastId: asked.at(-1)?.id };
}

/** Chats of which a message was stored just now. */
const heard = new Set<string>();

/** Zemu answers a customer's new message, after a moment of typing. */
export async function answerCustomer({ path, data }: StoredChange, store: Store): Promise<void> {
  const isNew = Date.now() - toMillis(data.createdAt) < MINUTE_MS;
  if (data.sender !== "customer" || !isNew) return;
  const chatId = path.split("/")[1] ?? "";
  const chat = `chats/${chatId}`;
  // Somebody may store hundreds of messages at once: they are one question.
  if (heard.has(chatId)) return;
  heard.add(chatId);
  await Promise.resolve();
  heard.delete(chatId);
  const question = openQuestion(store, chatId);
  if (!question) return;

  const { text, needsPerson } = answerTo(question.text);
  const pause = Math.min(800 + text.length * 8, 2.5 * SECOND_MS);
  store.write((batch) => batch.update(chat, { agentTypingUntil: Date.now() + pause + SECOND_MS }));
  await wait(pause);

  // Whoever wrote again in the meantime gets one answer to all of it.
  const latest = openQuestion(store, chatId);
  if (latest && latest.lastId !== question.lastId) return;
  store.write((batch) => {
    if (!batch.get(chat)) return;
    batch.update(chat, { agentTypingUntil: 0, ...(latest && needsPerson && { withPerson: true }) });
    if (!latest) return;
    const reply = { sender: "admin", senderName: "Zemu", text, via: "agent" } as const;
    addMessage(batch, chatId, reply, Date.now());
  });
}
