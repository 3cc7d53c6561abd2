import { list, number, type ReadBy, record, text, time } from "../lib/record-table";
import type { Order } from "./order";

export const ORDER_STAFF_NOTES_COLLECTION = "v4OrderStaffNotes";

/**
 * What the team tells each other about an order, by its id. It lies apart from the order, which its
 * buyer and its seller may read.
 */
export const ORDER_STAFF_NOTES = record({
  notes: list(record({ text: text(), by: text(), at: time })),
  /** Why somebody has approved its purchase in Japan, and what that has cost. */
  purchaseNote: text(),
  purchaseJpy: number(0),
});

export type OrderStaffNotes = ReadBy<typeof ORDER_STAFF_NOTES>;

type Noted = OrderStaffNotes | null;

export const purchaseJpyOf = ({ japanPurchase }: Order, noted: Noted): number =>
  noted?.purchaseJpy || (japanPurchase?.costJpy ?? 0);

export const purchaseNoteOf = ({ purchaseApproval }: Order, noted: Noted): string =>
  noted?.purchaseNote || (purchaseApproval?.note ?? "");
