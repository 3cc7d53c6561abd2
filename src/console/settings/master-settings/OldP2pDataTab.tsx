/*
 * Sends the archive steps "status", "backup" and "delete" through one function, `take`, which
 * keeps the returned state and a message about the outcome. Both cards get the same state, so a
 * finished backup in the first card unlocks the second without another request. They also share
 * one busy flag, which disables their buttons while a step runs.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { downloadFile } from "../../../lib/download";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { P2pArchiveAnswer, P2pArchiveState, P2pArchiveStep } from "../../../staff/operations";
import { P2P_DELETE_WORD } from "../../../staff/p2p-archive";
import { runP2pArchive } from "../../../staff/stored-settings";
import { FormError } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { P2pBackupCard } from "./P2pBackupCard";
import { P2pDeleteCard } from "./P2pDeleteCard";

/** Downloads a new backup, and says where the server keeps it. */
function keepBackup({ state, json }: P2pArchiveAnswer): string {
  if (json === undefined) return "Backed up on the Zemora server (too big to download here).";
  // "a/b/c.json" gives "c.json". An empty path splits into one empty string, not into nothing, so
  // `||` is needed here rather than `??`.
  const name = state.backupPath.split("/").at(-1) || "zemora-p2p-backup.json";
  downloadFile(name, new Blob([json], { type: "application/json" }));
  return "Backed up. The file is saved on this computer and on the Zemora server.";
}

const DELETED =
  "Deleted. The old P2P data is gone from the database; the backup stays on the server.";

/** Data of the closed carrier service. Owners back it up, then delete it. */
export function OldP2pDataTab() {
  const [state, setState] = useState<P2pArchiveState | null>(null);
  const [result, setResult] = useState<Result<string> | null>(null);
  const { busy, run } = useBusy();

  // `tell` runs only after a success and returns the message. For a backup it also starts the
  // download.
  const take = (step: P2pArchiveStep, tell: (answer: P2pArchiveAnswer) => string) =>
    run(async () => {
      setResult(null);
      const answer = await runP2pArchive(step);
      // A failure leaves `state` alone, so the cards keep showing the last known state above the
      // error.
      if (!answer.ok) return setResult(answer);
      setState(answer.data.state);
      setResult({ ok: true, data: tell(answer.data) });
    });
  // The empty text means that a plain status check shows no success notice.
  const start = useEffectEvent(() => take({ op: "status" }, () => ""));
  useEffect(() => {
    start();
  }, []);

  // This is `false` when nothing failed, which lets the next line fall through to "Checking…".
  // Before the first state arrives, an error takes the place of the whole tab.
  const failure = result?.ok === false && <FormError text={result.reason} />;
  if (!state) return failure || <p role="status">Checking…</p>;
  return (
    <>
      <P2pBackupCard
        state={state}
        busy={busy}
        onBackUp={() => take({ op: "backup" }, keepBackup)}
      />
      <P2pDeleteCard
        state={state}
        busy={busy}
        onDelete={() => take({ op: "delete", confirm: P2P_DELETE_WORD }, () => DELETED)}
      />
      {failure}
      {result?.ok && result.data && (
        <Notice tone="success" role="status">
          {result.data}
        </Notice>
      )}
    </>
  );
}
