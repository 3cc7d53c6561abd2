import { PROFILE } from "../../src/account/profile";
import { chatLink, olderPaths } from "../../src/base/paths";
import { normaliseChat } from "../../src/chat/support/support-chat";
import { asText } from "../../src/lib/records";
import { MINUTE_MS, toMillis } from "../../src/lib/time";
import { sendLetter } from "../operations/documents/send-letter";
import type { Outbox } from "../outbox";
import { type Plain, Time } from "../platform/values";
import type { Store, StoredChange } from "../store";

/** Chats with an answer of the team that the customer may not have read. */
const WAITING = "unreadChatAnswers";

/** The team often writes several messages, and the customer may still be reading. */
const QUIET_MS = 3 * MINUTE_MS;

const isOfTeam = ({ sender, via }: Plain): boolean => sender === "admin" && !via;

/** Notes an answer, so that an email can follow if it stays unread. */
export function noteChatAnswer({ path, data }: StoredChange, store: Store): void {
  if (!isOfTeam(data) || Date.now() - toMillis(data.createdAt) > MINUTE_MS) return;
  const chatId = path.split("/")[1] ?? "";
  store.write((batch) => batch.set(`${WAITING}/${chatId}`, { at: new Time(Date.now()) }));
}

const TEXTS = {
  en: {
    subject: "Zemora replied to your message",
    badge: "ZEMORA REPLIED",
    chat: "OPEN CHAT",
    order: "VIEW REPLY",
  },
  bn: {
    subject: "Zemora আপনার মেসেজের উত্তর দিয়েছে",
    badge: "ZEMORA-র উত্তর",
    chat: "চ্যাট খুলুন",
    order: "উত্তর দেখুন",
  },
};

/** Emails the unread answers of a chat to its customer, in the language of the site there. */
function mailUnread(chatId: string, store: Store, outbox: Outbox): void {
  const chat = normaliseChat(chatId, store.get(`chats/${chatId}`) ?? {});
  const { customer, orderNumber, unreadForCustomer } = chat;
  if (!customer?.email || unreadForCustomer === 0) return;
  const messages = store
    .find({ collection: `chats/${chatId}/messages`, orderBy: [{ field: "createdAt" }] })
    .map(({ data }) => data);
  const unread = messages.filter(({ sender }) => sender === "admin").slice(-unreadForCustomer);
  const answers = unread.filter(isOfTeam).map(({ text }) => asText(text));
  if (answers.length === 0) return;
  const own = messages.findLast(({ sender, lang }) => sender === "customer" && lang);
  const profile = customer.uid ? store.get(`v4Users/${customer.uid}`) : null;
  const { language } = PROFILE(profile ?? { language: own?.lang });
  const { subject, badge, chat: openChat, order } = TEXTS[language];
  sendLetter(outbox, {
    to: customer.email,
    lang: language,
    subject: `💬 ${subject} | Zemora`,
    badge,
    headline: subject,
    // Without the customer's name and messages: guests can type another person's address.
    text: answers.join("\n\n"),
    path: orderNumber ? olderPaths.trackOrder(encodeURIComponent(orderNumber)) : chatLink,
    button: orderNumber ? order : openChat,
  });
}

/** Emails answers that stayed unread, one letter per chat. */
export function mailUnreadAnswers(store: Store, outbox: Outbox, now = Date.now()): void {
  const due = store.find({
    collection: WAITING,
    where: [{ field: "at", op: "<=", value: new Time(now - QUIET_MS) }],
  });
  for (const { path, id } of due) {
    store.write((batch) => batch.delete(path));
    mailUnread(id, store, outbox);
  }
}
