import { INBOX_CHANNEL_LABELS } from "../../../src/chat/inbox/channels";
import { type InboxThread, replyWindowLeft } from "../../../src/chat/inbox/inbox-thread";
import { formatTaka } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { messageOf } from "../../../src/lib/result";
import { IS_LOCAL } from "../../../src/platform/settings";
import { reject } from "../../errors";
import type { Outbox } from "../../outbox";
import type { Plain } from "../../platform/values";
import { metaProblem, metaSender, sendByMeta } from "../../services/meta";
import { siteOrigin } from "../../site-origin";
import { type Batch, newId, type Store } from "../../store";
import { addMessage } from "../chat-store";
import { storedAgentSettings } from "./settings";
import { addThreadMessage, threadPath } from "./thread-store";
import { isWhatsAppOff } from "./whatsapp-link";

export type Outgoing = {
  by: "ai" | "staff" | "system";
  byName: string;
  text: string;
  /** Products shown with the message. */
  cards?: Plain[];
  /** The message's id, so that a repeated request sends it only once. */
  id?: string;
};

/** Whether the website's chat was deleted, so that nothing can be sent there any more. */
export const isChatDeleted = ({ get }: Pick<Store, "get">, { channel, chatId }: InboxThread) =>
  channel === "web" && !get(`chats/${chatId}`);

/** Why the channel can't send a message now, or null if it can. */
export function deliveryObstacle(store: Store, thread: InboxThread, now: number): string | null {
  const { channel } = thread;
  if (channel === "web") return isChatDeleted(store, thread) ? "This chat has been deleted." : null;
  if (channel === "whatsapp" && isWhatsAppOff(store)) {
    return "WhatsApp isn’t connected to the inbox. The owner can connect it in the AI settings.";
  }
  const problem = metaProblem(store, channel);
  if (problem) return problem;
  const hasTemplate = channel === "whatsapp" && storedAgentSettings(store).waTemplate.name !== "";
  if (replyWindowLeft(thread, now) > 0 || hasTemplate) return null;
  return `The customer’s last message is more than 24 hours old, so ${INBOX_CHANNEL_LABELS[channel]} takes no answer.`;
}

/** The website's chat shows only text, so a product becomes its title, price and link. */
const cardLine = ({ title, priceBdt, url }: Plain): string =>
  `${asText(title)} — ${formatTaka(asNumber(priceBdt))}\n${siteOrigin()}${asText(url)}`;

function sendOnWebsite(batch: Batch, chatId: string, message: Outgoing, at: number): boolean {
  const { by, byName, text, cards = [], id = newId() } = message;
  if (batch.get(`chats/${chatId}/messages/${id}`)) return false;
  const reply = {
    ...({ sender: "admin", senderName: byName } as const),
    text: cards.length > 0 ? cards.map(cardLine).join("\n\n") : text,
    ...(cards.length > 0 && { cards }),
    ...(by !== "staff" && { via: "agent" }),
    ...(by === "system" && { isUpdate: true }),
  };
  addMessage(batch, chatId, reply, at, id);
  return true;
}

/** Hands a stored message to Meta. If that fails, the conversation shows why. */
async function sendByChannel(
  store: Store,
  { id: threadId, channel, externalId, ...thread }: InboxThread,
  { id, text, cards = [] }: Outgoing,
): Promise<void> {
  const isLate = replyWindowLeft({ channel, ...thread }, Date.now()) === 0;
  const path = `${threadPath(threadId)}/messages/${id}`;
  try {
    const message = {
      channel,
      externalId,
      text: [text, ...cards.map(cardLine)].filter(Boolean).join("\n\n"),
      ...(isLate && { template: storedAgentSettings(store).waTemplate }),
    };
    const mid = await sendByMeta(message, metaSender(store));
    store.write((batch) => batch.update(path, { mid }));
  } catch (error) {
    store.write((batch) => batch.update(path, { status: "failed", error: messageOf(error) }));
  }
}

const sendOnOtherChannel = (
  batch: Batch,
  threadId: string,
  { id, ...message }: Outgoing,
  at: number,
): boolean => addThreadMessage(batch, threadId, { ...message, at }, id);

/**
 * Sends a message on the conversation's channel, and applies the changes in `also` in the same
 * write. Throws when the channel can't send now.
 */
export function deliver(
  store: Store,
  outbox: Outbox,
  thread: InboxThread,
  messages: readonly Outgoing[],
  now: number,
  also: (batch: Batch) => void = () => {},
): void {
  const reason = deliveryObstacle(store, thread, now);
  if (reason) reject("failed-precondition", reason);
  const { id, channel, chatId, name } = thread;
  const outgoing = messages.map((message) => ({ id: newId(), ...message }));
  const sent = store.write((batch) => {
    const isNew = outgoing.filter((message, at) =>
      chatId
        ? sendOnWebsite(batch, chatId, message, now + at)
        : sendOnOtherChannel(batch, id, message, now + at),
    );
    if (batch.get(threadPath(id))) also(batch);
    return isNew;
  });
  if (chatId) return;
  if (!IS_LOCAL) {
    for (const message of sent) sendByChannel(store, thread, message);
    return;
  }
  // Here the outbox shows what the customer would get.
  const to = `${name || "Customer"} (${INBOX_CHANNEL_LABELS[channel]})`;
  for (const { text, by } of sent) {
    const from = by === "staff" ? "the team" : "the assistant";
    outbox.send({ to, subject: `Message from ${from}`, text });
  }
}
