/*
 * Shows the last backup, if there is one, with its counts, and a button to make another. An empty
 * `backupPath` means that no backup exists, and then the details and counts are left out. The
 * backup itself is made by the parent through `onBackUp`.
 */
import { useNow } from "../../../lib/hooks";
import { formatDateTime } from "../../../lib/time-text";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN } from "../../../staff/kit/pill-colors";
import type { P2pArchiveState } from "../../../staff/operations";
import { isFreshBackup } from "../../../staff/p2p-archive";
import { P2pCountList } from "./P2pCountList";
import { SettingsCard } from "./SettingsCard";

type P2pBackupCardProps = { state: P2pArchiveState; busy: boolean; onBackUp: () => Promise<void> };

export const P2pBackupCard = ({ state, busy, onBackUp }: P2pBackupCardProps) => (
  <SettingsCard
    title="1. Back up"
    text="The P2P carrier service is closed. This copies every trip, booking, rating, send request and carrier check (with chat messages) into one file. It is kept on the Zemora server (not visible on the website) and downloaded to this computer."
  >
    <p className="mb-2 wrap-anywhere">
      Last backup: {state.backupPath ? <LastBackup {...state} /> : "none yet"}
    </p>
    {state.backupPath && <P2pCountList counts={state.backupCounts} />}
    <ActionButton primary disabled={busy} onClick={onBackUp}>
      Back up now
    </ActionButton>
  </SettingsCard>
);

/**
 * A component of its own, so that `useNow` runs only when there is a backup: a hook can't be
 * called conditionally inside the card.
 */
function LastBackup({ backupPath, backupAtMs, backupBytes }: P2pArchiveState) {
  const isFresh = isFreshBackup({ backupPath, backupAtMs }, useNow());
  // The size is rounded to whole kilobytes: 10240 bytes show as "10 KB", and 500 bytes as "0 KB".
  return (
    <>
      {isFresh ? (
        <Pill label="Ready for delete" {...GREEN} />
      ) : (
        <Pill label="Older than 24 h" {...AMBER} />
      )}{" "}
      {formatDateTime(backupAtMs)} · {(backupBytes / 1024).toFixed(0)} KB ·{" "}
      <span className="font-mono text-xs">{backupPath}</span>
    </>
  );
}
