import { DAY_MS } from "../lib/time";
import type { P2pArchiveState } from "./operations";

/** The old data can be deleted only within this time after a backup. */
const P2P_DELETE_WINDOW_MS = DAY_MS;

/** Has to be typed to confirm the deletion. */
export const P2P_DELETE_WORD = "DELETE";

export const isFreshBackup = (
  { backupPath, backupAtMs }: Pick<P2pArchiveState, "backupPath" | "backupAtMs">,
  now: number,
): boolean => backupPath !== "" && now - backupAtMs < P2P_DELETE_WINDOW_MS;
