import { asList } from "../../../src/lib/records";
import { ORDER_STAFF_NOTES, ORDER_STAFF_NOTES_COLLECTION } from "../../../src/order/staff-notes";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";

type StaffNote = { text: string; by: string; now: number };

/** Adds to what the team notes about an order; the same words again are the same note. */
export function writeStaffNote(batch: Batch, orderId: string, { text, by, now }: StaffNote): void {
  const path = `${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`;
  const stored = batch.get(path) ?? {};
  const last = ORDER_STAFF_NOTES(stored).notes.at(-1);
  if (last?.text === text && last.by === by) return;
  batch.set(path, { notes: [...asList(stored.notes), { text, by, at: new Time(now) }] });
}
