import { number, orNull, type ReadBy, record, text, time, word } from "../lib/record-table";

/**
 * What a part of a payment's money has gone to, `paymentAllocations/{id}`. Without those that are
 * reversed, the allocations of a transaction tell where its money is.
 */
export const ALLOCATION = record({
  trxId: text(),
  amountBdt: number(),
  purpose: word<"price" | "real weight">(),
  /** The path of the record that it pays for. */
  target: text(),
  /** Who of the team it was; "SMS" where the payment's message was enough. */
  by: text(),
  at: time,
  /** It was a slip, or the money pays for something else since. */
  reversed: orNull(record({ by: text(), at: time })),
});

export type Allocation = ReadBy<typeof ALLOCATION> & { id: string };
