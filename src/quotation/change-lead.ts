/*
 * Saves a staff member's changes to a quotation lead through the shared saveEdit, which gets
 * functions to read the document, build the update and tell who signed it. Failures become a
 * Result with a message for staff.
 */
import { doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { asText } from "../lib/records";
import { attempt, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { saveEdit } from "../platform/save-edit";
import { QUOTE_LEAD, type QuoteLead } from "./quote-lead";

type FollowUp = Pick<QuoteLead, "status" | "adminNote">;

/** Saves what staff recorded about a quotation's follow-up. */
export const changeLead = (id: string, edit: Edit<FollowUp>): Promise<Result> =>
  attempt(
    () => {
      // Without an email address, the uid identifies who handled the lead.
      const { email, uid } = auth.currentUser ?? {};
      return saveEdit<FollowUp>(
        {
          record: doc(db, "proxyQuoteLeads", id),
          read: (document) => QUOTE_LEAD(document.data()),
          // The signature and time come after the changes, so the edit can't override them.
          // handledBy is also the field that signedBy reads back.
          write: (changes) => ({
            ...changes,
            handledBy: email || uid,
            updatedAt: serverTimestamp(),
          }),
          signedBy: (document) => asText(document.get("handledBy")),
        },
        edit,
      );
    },
    {
      tag: "[quote leads] update failed",
      fallback: "Could not save. Check your admin access and try again.",
    },
  );
