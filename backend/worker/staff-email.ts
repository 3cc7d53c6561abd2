import { consolePaths } from "../../src/base/paths";
import { buildDetailCard, buildDetailRow, escapeHtml } from "../../src/documents/email-layout";
import { asText, ownValue } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { OPERATOR_DETAILS, OWNER_EMAILS } from "../../src/platform/settings";
import { reject } from "../errors";
import { createLimit } from "../limits";
import { sendLetter } from "../operations/documents/send-letter";
import type { Endpoint } from "./endpoint";

/** What the site may tell the team, and where in the console it is dealt with. */
const NOTES: Record<string, { subject: string; desk: string }> = {
  chat_message: { subject: "New chat message", desk: consolePaths.chats },
  product_question: { subject: "New product question", desk: consolePaths.reviews },
};

const FIELDS: Record<string, string> = {
  name: "Name",
  phone: "Phone",
  replyEmail: "Email",
  orderNumber: "Order",
};

const letters = createLimit(10, 10 * MINUTE_MS);

/** Always to the team's own address, whoever asks and whatever they send. */
export const sendEmail: Endpoint = (input, { caller, address, outbox, now }) => {
  const note = input.type === "guest_internal_notify" && ownValue(NOTES, asText(input.noteType));
  if (!note) reject("invalid-argument", "There is no such letter.");

  const sender = caller.uid ?? address;
  if (letters.isReached(sender, now)) {
    reject("resource-exhausted", "Too many letters. Please try again later.");
  }
  letters.count(sender, now);

  const read = (field: string, length: number) => asText(input[field]).trim().slice(0, length);
  const rows = Object.entries(FIELDS).map(([field, label]) => {
    const value = read(field, 200);
    return value && buildDetailRow(label, escapeHtml(value));
  });
  const who = (read("name", 80) || "Website visitor").replace(/\s+/g, " ");
  const message = escapeHtml(read("message", 4_000)).replaceAll("\n", "<br>");
  sendLetter(outbox, {
    to: OPERATOR_DETAILS.supportEmail || OWNER_EMAILS[0] || "",
    subject: `${note.subject} from ${who}`,
    badge: "WEBSITE",
    headline: note.subject,
    text: who,
    bodyHtml: `${buildDetailCard(rows.join(""))}<p>${message}</p>`,
    path: note.desk,
    button: "OPEN",
  });
  return { body: { success: true } };
};
