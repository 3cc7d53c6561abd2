import type { RelayedEmail } from "../../../src/documents/operations";
import { asText } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import type { PermissionSection } from "../../../src/staff/rules";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { createLetterRateLimit } from "../../rate-limits";
import type { OperationContext } from "../handlers";

const isSameAddress = (a: string, b: string): boolean => a.toLowerCase() === b.toLowerCase();

/** Who manages one of these sections writes to customers there; who may only look at it doesn't. */
const WRITING_SECTIONS: PermissionSection[] = ["quotations", "orders", "chats"];

/** Anybody can confirm an address. */
const countOwnLetter = createLetterRateLimit(20, HOUR_MS);

/** Staff write to their customers; other people to nobody but themselves. */
function admitRecipient(purpose: string, to: string, caller: Visitor): string {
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

/** Sends a letter that was written in the browser. */
export function relayLetter(
  letter: RelayedEmail,
  { caller, outbox, now }: OperationContext,
): { ok: boolean } {
  const to = admitRecipient(letter.purpose, asText(letter.to).trim(), caller);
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
