import { asList } from "../../../src/lib/records";
import { ORDER_STAFF_NOTES, ORDER_STAFF_NOTES_COLLECTION } from "../../../src/order/staff-notes";
import { type Plain, Time } from "../../platform/values";
import type { Batch } from "../../store";

type StaffNote = { text: string; by: string; now: number };

/** Keeps with an order what its buyer and its seller may not read. */
export function keepForStaff(batch: Batch, orderId: string, changes: Plain): void {
  const path = `${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`;
  batch.set(path, { ...batch.get(path), ...changes });
}

/** Keeps why the team has done something. What the order itself says of it has the same time. */
export function keepReason(batch: Batch, orderId: string, text: string, now: number): void {
  const stored = batch.get(`${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`) ?? {};
  const isKept = ORDER_STAFF_NOTES(stored).reasons.some((reason) => reason.at === now);
  if (!text || isKept) return;
  keepForStaff(batch, orderId, {
    reasons: [...asList(stored.reasons), { text, at: new Time(now) }],
  });
}

/** Adds to what the team notes about an order; the same words again are the same note. */
export function writeStaffNote(batch: Batch, orderId: string, { text, by, now }: StaffNote): void {
  const stored = batch.get(`${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`) ?? {};
  const last = ORDER_STAFF_NOTES(stored).notes.at(-1);
  if (last?.text === text && last.by === by) return;
  const notes = [...asList(stored.notes), { text, by, at: new Time(now) }];
  keepForStaff(batch, orderId, { notes });
}
