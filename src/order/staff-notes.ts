import { list, type ReadBy, record, text, time } from "../lib/record-table";

export const ORDER_STAFF_NOTES_COLLECTION = "v4OrderStaffNotes";

/**
 * What the team tells each other about an order, by its id. It lies apart from the order, which its
 * buyer and its seller may read.
 */
export const ORDER_STAFF_NOTES = record({
  notes: list(record({ text: text(), by: text(), at: time })),
});

export type OrderStaffNotes = ReadBy<typeof ORDER_STAFF_NOTES>;
