import { number, orNull, type ReadBy, record, text, time, word } from "../lib/record-table";

/** What money of a payment is for. */
export type AllocationPurpose =
  | "price"
  | "real weight"
  /** More has come than the orders cost, and staff have to look at it. */
  | "to check"
  | "sent back"
  | "seller’s fees"
  | "quotation"
  | "business order"
  | "older order";

/**
 * A part of a payment, and what it pays for: `paymentAllocations/{id}`. Those of a transaction that
 * aren't reversed tell where its money is.
 */
export const ALLOCATION = record({
  trxId: text(),
  amountBdt: number(),
  purpose: word<AllocationPurpose>(),
  /** The path of the record that has got it. */
  target: text(),
  /** Who of the team it was; "SMS" where the payment's message was enough. */
  by: text(),
  at: time,
  /** It was a slip, or the money pays for something else since. */
  reversed: orNull(record({ by: text(), at: time })),
});

export type Allocation = ReadBy<typeof ALLOCATION> & { id: string };
