/*
 * Turns a message from the site into a letter to the team. The kind of note picks the subject and
 * the page behind the button, and the visitor's fields become rows of a card. A limit keyed by
 * sender and content is checked and counted before anything is built, so a repeated request gets
 * the same answer without another letter.
 */
import { consolePaths } from "../../src/base/paths";
import {
  buildDetailCard,
  buildDetailRow,
  escapeHtml,
  escapeLines,
} from "../../src/documents/email-blocks";
import { asText, ownValue } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { cutText } from "../../src/lib/words";
import { TEAM_INBOX_ADDRESS } from "../../src/platform/operator";
import { MAX_CONTACT_MESSAGE_LENGTH } from "../../src/site/contact/contact-message";
import { reject } from "../errors";
import { sendLetter } from "../operations/documents/send-letter";
import { createRateLimit } from "../rate-limits";
import type { Endpoint } from "./endpoint";

/** Subjects of the site's messages to the team, and the console page that handles each. */
const NOTES: Record<string, { subject: string; desk?: string }> = {
  chat_message: { subject: "New chat message", desk: consolePaths.chats },
  product_question: { subject: "New product question", desk: consolePaths.reviews },
  order_new: { subject: "New order", desk: consolePaths.olderOrders },
  order_payment_submitted: { subject: "Payment reported", desk: consolePaths.olderOrders },
  /** Not stored anywhere: the team answers by email. */
  contact_form: { subject: "New message" },
};

/**
 * Only these fields become rows, in this order. The message itself stands below the card.
 */
const FIELDS: Record<string, string> = {
  name: "Name",
  phone: "Phone",
  replyEmail: "Email",
  orderNumber: "Order",
  paymentMethod: "Payment",
  amountLabel: "Amount",
  proofLabel: "Proof",
  subjectLine: "Subject",
};

/** A repeated request sends no second letter. */
const sent = createRateLimit(1, 10 * MINUTE_MS);

/**
 * The address goes into a mailto link, where a question mark would start extra fields: "a@b"
 * passes, "a@b?cc=c" doesn't.
 */
const isEmail = (text: string): boolean => /^[^\s@?&]+@[^\s@?&]+$/.test(text);

/** Always goes to the team's own address, regardless of the caller and the content. */
export const sendStaffNote: Endpoint = (input, { caller, address, outbox, now }) => {
  const note = ownValue(NOTES, asText(input.noteType));
  if (!note) reject("invalid-argument", "There is no such letter.");
  // The whole input is part of the key, so changing one character makes it a new letter.
  const letter = JSON.stringify([caller.uid ?? address, input]);
  if (sent.isReached(letter, now)) return { body: { success: true } };
  sent.count(letter, now);
  // Trimmed before it is cut, so spaces at the start don't use up the length.
  const read = (field: string, length: number) => cutText(asText(input[field]).trim(), length);
  const rows = Object.entries(FIELDS).map(([field, label]) => {
    // An empty value gives no row. Escaping comes after the cut, which could otherwise split an
    // escaped character.
    const value = read(field, 200);
    return value && buildDetailRow(label, escapeHtml(value));
  });
  const who = read("name", 80) || "Website visitor";
  const writer = read("replyEmail", 200);
  // Used only for notes without a desk. If the visitor left no usable address, the button leads to
  // the console's home page.
  const answer = isEmail(writer) ? `mailto:${writer}` : consolePaths.home;
  sendLetter(outbox, {
    to: TEAM_INBOX_ADDRESS,
    subject: `${note.subject} from ${who}`,
    badge: "WEBSITE",
    headline: note.subject,
    text: who,
    bodyHtml: `${buildDetailCard(rows.join(""))}<p>${escapeLines(read("message", MAX_CONTACT_MESSAGE_LENGTH))}</p>`,
    path: note.desk ?? answer,
    button: note.desk ? "OPEN" : "ANSWER",
  });
  return { body: { success: true } };
};
