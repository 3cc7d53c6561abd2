import type { DocumentOperations } from "../../../src/documents/operations";
import { PlatformError } from "../../errors";
import type { Handlers } from "../handlers";

export const documentOperations: Handlers<DocumentOperations> = {
  relayAppEmail({ purpose, to, subject, html }, { caller, outbox }) {
    if (purpose !== "admin_notify" || !caller.isStaff) {
      throw new PlatformError("permission-denied", "Only staff send letters to other people.");
    }
    outbox.send({ to: String(to), subject: String(subject), html: String(html) });
    return { ok: true };
  },
};
