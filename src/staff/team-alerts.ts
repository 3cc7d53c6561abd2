import { useEffect, useState } from "react";
import { callOperation } from "../platform/operations";
import type { TeamAlertStaffRow } from "./operations";

/** Shown until the next answer arrives. */
let lastRows: TeamAlertStaffRow[] = [];

/**
 * The team's devices. Reads again when the key changes, and keeps the previous list meanwhile.
 */
export function useTeamAlertStatus(refreshKey: unknown): {
  rows: TeamAlertStaffRow[];
  error: string;
} {
  const [status, setStatus] = useState({ rows: lastRows, error: "" });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key has to load again.
  useEffect(() => {
    let current = true;
    const fallback = "Could not load the team list.";
    callOperation("teamAlertStatus", {}, { fallback, isRead: true }).then((answer) => {
      if (!current) return;
      lastRows = answer.ok ? answer.data.staff : [];
      setStatus({ rows: lastRows, error: answer.ok ? "" : fallback });
    });
    return () => {
      current = false;
    };
  }, [refreshKey]);
  return status;
}

export async function sendTestAlert(): Promise<{ ok: boolean; devices: number; reason: string }> {
  const fallback = "Could not send the test.";
  const answer = await callOperation("sendTestAlert", {}, { fallback });
  if (!answer.ok) return { ok: false, devices: 0, reason: fallback };
  const { devices } = answer.data;
  const reason = devices > 0 ? "" : "No device of yours has alerts on yet.";
  return { ok: devices > 0, devices, reason };
}
