import { DAY_MS } from "../lib/time";
import type { P2pArchiveState } from "./operations";

/** For so long after a backup the old data may be deleted. */
const P2P_DELETE_WINDOW_MS = DAY_MS;

/** What has to be typed before the old data is deleted. */
export const P2P_DELETE_WORD = "DELETE";

export const isFreshBackup = (
  { backupPath, backupAtMs }: Pick<P2pArchiveState, "backupPath" | "backupAtMs">,
  now: number,
): boolean => backupPath !== "" && now - backupAtMs < P2P_DELETE_WINDOW_MS;
