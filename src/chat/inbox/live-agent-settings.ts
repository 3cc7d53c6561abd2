import { doc } from "firebase/firestore";
import { useState } from "react";
import { staffNameById } from "../../account/staff-decision";
import type { Edit } from "../../lib/record-edit";
import { asText } from "../../lib/records";
import { attempt, type Result } from "../../lib/result";
import { db } from "../../platform/handles";
import { useLiveDocument } from "../../platform/live";
import { saveEdit } from "../../platform/save-edit";
import {
  AGENT_SETTINGS,
  AGENT_SETTINGS_DEFAULTS,
  type AgentSettings,
  normalizeAgentSettings,
} from "./agent-settings";

const settingsRecord = doc(db, AGENT_SETTINGS);

/**
 * The assistant's settings, updated live. While `loaded` is false they may be defaults or
 * outdated: don't save anything based on them.
 */
export function useAgentSettings(): {
  settings: AgentSettings;
  /** True when the server has confirmed the settings, or that there are none. */
  loaded: boolean;
  failed: boolean;
  retry: () => void;
} {
  const { value, loading, failed, retry } = useLiveDocument(
    settingsRecord,
    (document) => normalizeAgentSettings(document.data()),
    { tag: "[agent settings] useAgentSettings failed:" },
  );
  const [last, setLast] = useState(AGENT_SETTINGS_DEFAULTS);
  const loaded = !loading && !failed;
  const current = loaded ? (value ?? AGENT_SETTINGS_DEFAULTS) : last;
  if (current !== last) setLast(current);
  return { settings: current, loaded, failed, retry };
}

/** Saves changed settings; only owners may. Load the settings before. */
export const saveAgentSettings = (edit: Edit<AgentSettings>, uid: string): Promise<Result> =>
  attempt(
    () =>
      saveEdit(
        {
          record: settingsRecord,
          read: (document) => normalizeAgentSettings(document.data()),
          write: (changes) => ({ ...changes, updatedAt: Date.now(), updatedBy: uid }),
          signedBy: (document, transaction) =>
            staffNameById(transaction, asText(document.get("updatedBy"))),
          mayBeNew: true,
        },
        edit,
      ),
    {
      tag: "[agent settings] saveAgentSettings failed:",
      fallback: "Only a master admin can change the AI settings.",
    },
  );
