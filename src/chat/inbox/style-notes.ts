import { collection, doc, runTransaction } from "firebase/firestore";
import { attempt, type Result } from "../../lib/result";
import { db } from "../../platform/handles";
import { AGENT_SETTINGS, LONGEST_STYLE_NOTES } from "./agent-settings";
import { AGENT_STYLE_VERSIONS } from "./knowledge";

/**
 * Tells the assistant how to talk, and keeps it among the versions: both or neither. What it has been
 * told already is no new version.
 */
export const saveStyleNotes = (text: string, by: string): Promise<Result> =>
  attempt(
    () => {
      const styleNotes = text.slice(0, LONGEST_STYLE_NOTES);
      const at = Date.now();
      const changes = { styleNotes, updatedAt: at, updatedBy: by };
      return runTransaction(db, async (transaction) => {
        const settings = await transaction.get(doc(db, AGENT_SETTINGS));
        if (settings.get("styleNotes") === styleNotes) return;
        transaction
          .set(settings.ref, changes, { merge: true })
          .set(doc(collection(db, AGENT_STYLE_VERSIONS)), { styleNotes, by, at });
      });
    },
    {
      tag: "[knowledge] saveStyleNotes failed:",
      fallback: "Only a master admin can change how the AI talks.",
    },
  );
