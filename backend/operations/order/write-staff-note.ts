import { asList } from "../../../src/lib/records";
import { ORDER_STAFF_NOTES, ORDER_STAFF_NOTES_COLLECTION } from "../../../src/order/staff-notes";
import { type Plain, Time } from "../../platform/values";
import type { Batch } from "../../store";

type StaffNote = { text: string; by: string; now: number };

/**
 * Stores private data of an order apart from it, because its buyer and seller may read the order.
 */
export function storeForStaff(batch: Batch, orderId: string, changes: Plain): void {
  const path = `${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`;
  batch.set(path, { ...batch.get(path), ...changes });
}

/**
 * Stores the team's reason for a change. The order's entry about the change has the same time.
 */
export function storeStaffReason(batch: Batch, orderId: string, text: string, now: number): void {
  const stored = batch.get(`${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`) ?? {};
  const isKept = ORDER_STAFF_NOTES(stored).reasons.some((reason) => reason.at === now);
  if (!text || isKept) return;
  storeForStaff(batch, orderId, {
    reasons: [...asList(stored.reasons), { text, at: new Time(now) }],
  });
}

/** Adds a team note to an order. The same text again doesn't create a second note. */
export function writeStaffNote(batch: Batch, orderId: string, { text, by, now }: StaffNote): void {
  const stored = batch.get(`${ORDER_STAFF_NOTES_COLLECTION}/${orderId}`) ?? {};
  const last = ORDER_STAFF_NOTES(stored).notes.at(-1);
  if (last?.text === text && last.by === by) return;
  const notes = [...asList(stored.notes), { text, by, at: new Time(now) }];
  storeForStaff(batch, orderId, { notes });
}
