/*
 * Guards the deletion with two conditions, a fresh backup and a typed word, and turns into a plain
 * record once the data is gone. The typed text stays in this card and only enables the button; the
 * parent sends the confirming word itself.
 */
import { useState } from "react";
import { useNow } from "../../../lib/hooks";
import { formatDateTime } from "../../../lib/time-text";
import { ActionButton } from "../../../staff/kit/ActionButton";
import type { P2pArchiveState } from "../../../staff/operations";
import { isFreshBackup, P2P_DELETE_WORD } from "../../../staff/p2p-archive";
import { TextField } from "../../../widgets/TextField";
import { P2pCountList } from "./P2pCountList";
import { SettingsCard } from "./SettingsCard";

type P2pDeleteCardProps = { state: P2pArchiveState; busy: boolean; onDelete: () => Promise<void> };

export function P2pDeleteCard({ state, busy, onDelete }: P2pDeleteCardProps) {
  const [typed, setTyped] = useState("");
  // Stays above the early return, because hooks must run in the same order on every render.
  const isFresh = isFreshBackup(state, useNow());
  // Zero means not deleted yet. After a deletion the form is gone, so it can't be sent again from
  // here.
  if (state.deletedAtMs > 0) {
    return (
      <SettingsCard title="2. Delete for good">
        <p className="my-2">Deleted {formatDateTime(state.deletedAtMs)}.</p>
        <P2pCountList counts={state.deletedCounts} />
      </SettingsCard>
    );
  }
  // The field is locked without a fresh backup. The button checks freshness again, so a word typed
  // earlier doesn't keep it enabled once the backup has become too old.
  return (
    <SettingsCard
      title="2. Delete for good"
      text="Removes all of the data above from the database. It cannot be undone; only the backup file remains. Works only within 24 hours of a backup."
    >
      {!isFresh && <p className="mb-3 font-semibold text-warning">Make a backup first.</p>}
      <div className="flex flex-wrap items-end gap-3">
        <TextField
          label={`Type ${P2P_DELETE_WORD}`}
          value={typed}
          onChange={setTyped}
          disabled={!isFresh || busy}
          autoComplete="off"
        />
        <ActionButton
          disabled={!isFresh || busy || typed.trim() !== P2P_DELETE_WORD}
          onClick={onDelete}
        >
          Delete old P2P data
        </ActionButton>
      </div>
    </SettingsCard>
  );
}
