/*
 * Writes the assistant's style notes and an entry for the new version in one Firestore
 * transaction, so neither is stored without the other. The edit is applied to the settings as they
 * are read inside the transaction.
 */
import { collection, doc } from "firebase/firestore";
import type { Edit } from "../../lib/record-edit";
import { attempt, type Result } from "../../lib/result";
import { cutText } from "../../lib/words";
import { db } from "../../platform/handles";
import { withEdit } from "../../platform/save-edit";
import { runTransaction } from "../../platform/transaction";
import {
  AGENT_SETTINGS,
  type AgentSettings,
  LONGEST_STYLE_NOTES,
  normalizeAgentSettings,
} from "./agent-settings";
import { AGENT_STYLE_VERSIONS } from "./knowledge";

type StyleNotes = Pick<AgentSettings, "styleNotes">;

/** Saves the style notes together with a new version. Unchanged notes don't create a version. */
export const saveStyleNotes = (edit: Edit<StyleNotes>, by: string): Promise<Result> =>
  attempt(
    () => {
      // The callback may run again after a conflict; a time taken out here is the same in each
      // run.
      const at = Date.now();
      return runTransaction(db, async (transaction) => {
        const settings = await transaction.get(doc(db, AGENT_SETTINGS));
        const stored = normalizeAgentSettings(settings.data());
        const { styleNotes: typed } = withEdit<StyleNotes>(stored, edit);
        const styleNotes = cutText(typed, LONGEST_STYLE_NOTES);
        // Compared after the cut, so an edit that the cut undoes writes nothing.
        if (stored.styleNotes === styleNotes) return;
        const changes = { styleNotes, updatedAt: at, updatedBy: by };
        // Merging keeps the other settings; the version gets a new id of its own.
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
