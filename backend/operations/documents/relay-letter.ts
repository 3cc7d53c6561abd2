import type { RelayedEmail } from "../../../src/documents/operations";
import { reject } from "../../errors";
import type { OperationContext } from "../handlers";

/** Sends a letter that staff have written, to anybody. */
export function relayLetter(
  { purpose, to, subject, html }: RelayedEmail,
  { caller, outbox }: OperationContext,
): { ok: boolean } {
  if (purpose !== "admin_notify" || !caller.isStaff) {
    reject("permission-denied", "Only staff send letters to other people.");
  }
  outbox.send({ to: String(to), subject: String(subject), html: String(html) });
  return { ok: true };
}
