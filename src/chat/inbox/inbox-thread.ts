import { digitsOf } from "../../lib/phone";
import { documentOf, number, record, text, texts, word } from "../../lib/record-table";

export const INBOX_THREADS = "inboxThreads";

/** How customers and the team write to each other. */
export const INBOX_CHANNEL_LABELS = {
  messenger: "Messenger",
  instagram: "Instagram",
  whatsapp: "WhatsApp inbox",
  web: "Website chat",
};

export type InboxChannel = keyof typeof INBOX_CHANNEL_LABELS;

/** One customer's conversation on one channel, `inboxThreads/{id}`. Only the back end writes it. */
export const toInboxThread = documentOf(
  record({
    channel: word<InboxChannel>(),
    name: text(),
    /** As `inboxPhoneKey` gives it. */
    phoneKey: text(),
    /** The customer's account; empty for none. */
    uid: text(),
    orderIds: texts,
    /** When the customer wrote last, in ms; 0 for never. */
    lastInboundAt: number(0),
  }),
);

export type InboxThread = ReturnType<typeof toInboxThread>;

/** The form in which conversations hold a customer's phone; null for what is no number. */
export function inboxPhoneKey(phone: string): string | null {
  const digits = digitsOf(phone);
  if (/^01\d{9}$/.test(digits)) return `88${digits}`;
  if (/^1\d{9}$/.test(digits)) return `880${digits}`;
  return /^\d{8,15}$/.test(digits) ? digits : null;
}
