import { number, orNull, type ReadBy, record, text, time, word } from "../lib/record-table";

/** What part of a payment was used for. */
export type AllocationPurpose =
  | "price"
  | "real weight"
  /** More money arrived than the orders cost: staff have to check it. */
  | "to check"
  | "sent back"
  | "seller’s fees"
  | "quotation"
  | "business order"
  | "older order";

/**
 * A part of a payment and what it pays for: `paymentAllocations/{id}`. The allocations of a
 * transaction that aren't reversed show where its money is.
 */
export const ALLOCATION = record({
  trxId: text(),
  amountBdt: number(),
  purpose: word<AllocationPurpose>(),
  /** The path of the record that received the money. */
  target: text(),
  /** The staff member who allocated it; "SMS" when the payment's message was enough. */
  by: text(),
  at: time,
  /** Set when the allocation was a mistake, or the money now pays for something else. */
  reversed: orNull(record({ by: text(), at: time })),
});

export type Allocation = ReadBy<typeof ALLOCATION> & { id: string };
