import { asNumber, asRecord } from "../src/lib/records";
import { dhakaDayKey } from "../src/lib/time";
import { dhakaWeekKey, type FinishedWork } from "../src/staff/finished-work";
import type { Batch } from "./store";

/**
 * Counts a finished piece of work for a member of the team. Owners have no such record and aren't
 * counted.
 */
export function countStaffWork(
  batch: Batch,
  uid: string | null,
  kind: FinishedWork,
  now: number,
): void {
  const path = `adminUsers/${uid}`;
  const record = uid ? batch.get(path) : null;
  if (!record) return;
  const day = dhakaDayKey(now);
  const week = dhakaWeekKey(now);
  const kinds = record.doneWeek === week ? asRecord(record.doneKinds) : {};
  batch.update(path, {
    doneDay: day,
    doneToday: (record.doneDay === day ? asNumber(record.doneToday) : 0) + 1,
    doneWeek: week,
    doneKinds: { ...kinds, [kind]: asNumber(kinds[kind]) + 1 },
  });
}
