import {
  anyNumber,
  documentOf,
  list,
  oneOf,
  type ReadBy,
  record,
  text,
  textOrNull,
} from "../../lib/record-table";

const MESSAGE_CARD = record({
  id: text(),
  /** The product's page. */
  url: text(),
  image: text(),
  title: text(),
  priceBdt: anyNumber,
});

export type MessageCard = ReadBy<typeof MESSAGE_CARD>;

/** One message of a conversation, `inboxThreads/{id}/messages/{id}`. */
export const toInboxMessage = documentOf(
  record({
    /** "in" comes from the customer. */
    dir: oneOf("out", "in"),
    /** "system" are updates that an order sends by itself. */
    by: oneOf("staff", "customer", "ai", "bot", "system"),
    byName: text(),
    text: text(),
    at: anyNumber,
    /** "note" is a line of the team's own, "failed" could not be delivered. */
    status: text(),
    error: textOrNull,
    attachments: list(record({ type: text(), url: text() })),
    /** What the assistant has read in the customer's picture. */
    imageNote: text(),
    cards: list(MESSAGE_CARD),
    /** The `mid` of the message that this one answers. */
    replyToMid: textOrNull,
    /** The channel's own id of the message. */
    mid: text(),
    /** In which a customer of the website reads it. */
    lang: text(),
  }),
);

export type InboxMessage = ReturnType<typeof toInboxMessage>;

/** What happens in a conversation beside its messages. */
export type InboxEventType =
  | "assigned"
  | "taken_over"
  | "resumed"
  | "ai_off"
  | "ai_on"
  | "resolved"
  | "reopened"
  | "snoozed"
  | "unsnoozed"
  | "ticket_opened"
  | "approved"
  | "discarded"
  | "linked_phone"
  | "opted_out";

/** One line of its history, `inboxThreads/{id}/events/{id}`. */
export const toInboxEvent = documentOf(
  record({
    type: text(),
    by: text(),
    at: anyNumber,
    /** Who has it now, of "assigned"; empty for nobody. */
    toName: text(),
    /** When a snooze ends; 0 for none. */
    until: anyNumber,
    ticketId: text(),
  }),
);

export type InboxEvent = ReturnType<typeof toInboxEvent>;
