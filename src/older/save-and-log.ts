import type { Transaction } from "firebase/firestore";
import { attempt, type Result } from "../lib/result";
import { writeNow } from "../platform/write-now";
import { logAdminAction } from "../staff/audit-trail";

/** Writes what an older configuration page has changed, and then tells the audit log of it. */
export async function saveAndLog(
  write: (transaction: Transaction) => void,
  failure: { tag: string; fallback: string },
  entry: Parameters<typeof logAdminAction>[0],
): Promise<Result> {
  const saved = await attempt(() => writeNow(write), failure);
  if (saved.ok) await logAdminAction(entry);
  return saved;
}
