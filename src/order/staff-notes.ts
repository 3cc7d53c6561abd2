import { list, number, type ReadBy, record, text, time } from "../lib/record-table";
import type { Order } from "./order";

export const ORDER_STAFF_NOTES_COLLECTION = "v4OrderStaffNotes";

/**
 * The team's notes about an order, by its id. They are stored apart from the order, which its
 * buyer and seller may read.
 */
export const ORDER_STAFF_NOTES = record({
  notes: list(record({ text: text(), by: text(), at: time })),
  /**
   * The reasons for payments, changes and undone steps. `at` is the time of the matching entry on
   * the order.
   */
  reasons: list(record({ text: text(), at: time })),
  /** Why the purchase in Japan was approved, and its cost. */
  purchaseNote: text(),
  purchaseJpy: number(0),
  /** Who has sent money for the order by hand, first one first. */
  handPayments: list(record({ by: text(), refTrx: text() })),
});

export type OrderStaffNotes = ReadBy<typeof ORDER_STAFF_NOTES>;

type Noted = OrderStaffNotes | null;

export const purchaseJpyOf = ({ japanPurchase }: Order, noted: Noted): number =>
  noted?.purchaseJpy || (japanPurchase?.costJpy ?? 0);

export const purchaseNoteOf = ({ purchaseApproval }: Order, noted: Noted): string =>
  noted?.purchaseNote || (purchaseApproval?.note ?? "");

/** Adds the team's private reasons to an order. Older orders store them themselves. */
export function withStaffReasons(order: Order, noted: Noted): Order {
  const orKept = (text: string, time: number): string =>
    text || (noted?.reasons.find(({ at }) => at === time)?.text ?? "");
  const withReason = <Entry extends { at: number; reason: string }>(entry: Entry): Entry => ({
    ...entry,
    reason: orKept(entry.reason, entry.at),
  });
  const { paymentApproval: approval, paymentConfirmedAt } = order;
  return {
    ...order,
    priceAdjustments: order.priceAdjustments.map(withReason),
    refunds: order.refunds.map(withReason),
    undoLog: order.undoLog.map(withReason),
    payments: order.payments.map(({ voided, ...payment }) => ({
      ...payment,
      note: orKept(payment.note, payment.atMs),
      voided: voided && { ...voided, reason: orKept(voided.reason, voided.atMs) },
    })),
    paymentApproval: approval && { ...approval, note: orKept(approval.note, paymentConfirmedAt) },
  };
}
