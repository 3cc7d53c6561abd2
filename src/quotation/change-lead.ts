import { doc, serverTimestamp } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { updateNow } from "../platform/write-now";
import type { QuoteLead } from "./quote-lead";

/** Staff write down what became of a quotation. */
export const changeLead = (
  id: string,
  change: Pick<QuoteLead, "status"> | Pick<QuoteLead, "adminNote">,
): Promise<Result> =>
  attempt(
    () => {
      const { email, uid } = auth.currentUser ?? {};
      const handledBy = email || uid;
      const changes = { ...change, handledBy, updatedAt: serverTimestamp() };
      return updateNow(doc(db, "proxyQuoteLeads", id), changes);
    },
    {
      tag: "[quote leads] update failed",
      fallback: "Could not save. Check your admin access and try again.",
    },
  );
