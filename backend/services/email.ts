import { asRecord, asText } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { completeLetter } from "../complete-letter";
import type { Outbox } from "../outbox";
import { Time } from "../platform/values";
import type { Store } from "../store";

/** The platform's mail extension sends each document of this collection and notes what came of it. */
const MAIL = "mail";

/** In bytes. A document can hold 1 MB, and an attachment grows by a third in it. */
const MAX_ATTACHMENT = 600_000;

const TOO_LARGE =
  "<p>The PDF was too large for this e-mail. You find it in your account, or ask us for it.</p>";

/** Sends letters through the hosted platform. */
export const createMailer = (store: Store): Outbox => ({
  send({ attachment, ...letter }) {
    const { to, from, replyTo, unsubscribe, subject, html, text } = completeLetter(letter);
    const isSmall = attachment && attachment.pdf.length <= MAX_ATTACHMENT;
    const attachments = isSmall
      ? [
          {
            filename: attachment.name,
            content: attachment.pdf.toString("base64"),
            encoding: "base64",
            contentType: "application/pdf",
          },
        ]
      : [];
    const note = attachment && !isSmall ? TOO_LARGE : "";
    store.write((batch) =>
      batch.add(MAIL, {
        to: [to],
        from,
        ...(replyTo && { replyTo }),
        ...(unsubscribe && { headers: { "List-Unsubscribe": `<${unsubscribe}>` } }),
        message: {
          subject,
          text,
          ...(html && { html: html + note }),
          ...(attachments.length > 0 && { attachments }),
        },
        createdAt: new Time(Date.now()),
      }),
    );
  },
});

/** The extension takes a few seconds for a letter. */
const SENT_WITHIN_MS = 10 * MINUTE_MS;

/** Why letters don't arrive; empty while the platform sends them. */
export function emailProblem({ find }: Pick<Store, "find">, now: number): string {
  const [last] = find({
    collection: MAIL,
    where: [{ field: "createdAt", op: "<=", value: new Time(now - SENT_WITHIN_MS) }],
    orderBy: [{ field: "createdAt", direction: "desc" }],
    limit: 1,
  });
  if (!last) return "";
  const { state, error } = asRecord(last.data.delivery);
  if (state === undefined) return "Nobody sends e-mails: the platform’s mail extension is missing.";
  return state === "ERROR" ? `The last e-mail was refused: ${asText(error).slice(0, 200)}` : "";
}
