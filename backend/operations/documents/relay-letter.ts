import type { RelayedEmail } from "../../../src/documents/operations";
import { asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import type { PermissionSection } from "../../../src/staff/rules";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { createLetterRateLimit } from "../../rate-limits";
import type { OperationContext } from "../handlers";

const isSameAddress = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();

/** Staff who manage one of these sections may write to customers. Read access isn't enough. */
const WRITING_SECTIONS: PermissionSection[] = ["quotations", "orders", "chats"];

/** Anyone can register and confirm an address, so letters to oneself are limited too. */
const countOwnLetter = createLetterRateLimit(20, HOUR_MS);

/** Staff may write to customers, other people only to themselves. */
function checkRecipient(purpose: string, to: string, caller: Visitor): string {
  if (purpose === "own_email") {
    const isOwn = caller.emailVerified && (!to || isSameAddress(to, caller.email));
    return isOwn
      ? caller.email
      : reject("permission-denied", "This letter may only go to your own address.");
  }
  const mayWrite = WRITING_SECTIONS.some((section) => caller.may(section, "manage"));
  if (purpose !== "admin_notify" || !mayWrite) {
    reject("permission-denied", "Your account may not send letters to other people.");
  }
  return to || reject("invalid-argument", "This letter has no recipient.");
}

/** Sends a letter that the browser has composed. */
export function relayLetter(
  letter: RelayedEmail,
  { caller, outbox, now }: OperationContext,
): { ok: boolean } {
  const to = checkRecipient(letter.purpose, asText(letter.to).trim(), caller);
  if (letter.purpose === "own_email") countOwnLetter(to, now);
  const content = asText(letter.attachmentBase64);
  outbox.send({
    to,
    subject: asText(letter.subject),
    html: asText(letter.html),
    ...(content && {
      attachment: {
        name: asText(letter.attachmentName) || "Zemora.pdf",
        pdf: Buffer.from(content, "base64"),
      },
    }),
  });
  return { ok: true };
}
