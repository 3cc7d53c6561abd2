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
  /** The address of the product's page. */
  url: text(),
  image: text(),
  title: text(),
  priceBdt: anyNumber,
});

export type MessageCard = ReadBy<typeof MESSAGE_CARD>;

/** A message of a conversation, `inboxThreads/{id}/messages/{id}`. */
export const toInboxMessage = documentOf(
  record({
    /** "in" is from the customer. */
    dir: oneOf("out", "in"),
    /** "system" marks automatic order updates. */
    by: oneOf("staff", "customer", "ai", "bot", "system"),
    byName: text(),
    text: text(),
    at: anyNumber,
    /** "note" is an internal note of the team; "failed" could not be delivered. */
    status: text(),
    error: textOrNull,
    attachments: list(record({ type: text(), url: text() })),
    /** The assistant's description of the customer's picture. */
    imageNote: text(),
    cards: list(MESSAGE_CARD),
    /** The `mid` of the message to which this one replies. */
    replyToMid: textOrNull,
    /** The channel's id of the message. */
    mid: text(),
    /** The language in which a website customer reads the message. */
    lang: text(),
  }),
);

export type InboxMessage = ReturnType<typeof toInboxMessage>;

/** Events in a conversation other than messages. */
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

/** An event in a conversation's history, `inboxThreads/{id}/events/{id}`. */
export const toInboxEvent = documentOf(
  record({
    type: text(),
    by: text(),
    at: anyNumber,
    /** For "assigned": the new team member; empty for nobody. */
    toName: text(),
    /** The end of a snooze; 0 for none. */
    until: anyNumber,
    ticketId: text(),
  }),
);

export type InboxEvent = ReturnType<typeof toInboxEvent>;
