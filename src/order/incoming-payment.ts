import {
  flag,
  number,
  orNull,
  type ReadBy,
  record,
  text,
  texts,
  time,
  word,
} from "../lib/record-table";
import { MINUTE_MS } from "../lib/time";
import type { ReportMethod } from "./payment-methods";

/**
 * Money that arrived in one of Zemora's accounts, `incomingPayments/{id}`. Orders record their
 * part of it under the same transaction.
 */
export const INCOMING_PAYMENT = record({
  channel: word<ReportMethod>(),
  trxId: text(),
  amountBdt: number(),
  /** The sender's number, if the message contains it. */
  sender: text(),
  atMs: number(),
  /** Fully allocated: to the orders below, or sent back. */
  matched: flag,
  orderIds: texts,
  /** The sum that these orders received, while the rest is still unallocated. */
  placedBdt: number(),
  /** Set when staff sent the money back without an order. */
  sentBack: orNull(record({ at: time, amountBdt: number(), by: text(), refTrx: text() })),
});

export type IncomingPayment = ReadBy<typeof INCOMING_PAYMENT> & { id: string };

/** How long customers may take to report a transaction. */
const CLAIM_MS = 15 * MINUTE_MS;

/** True when money arrived and nobody reported it in time. */
export const isUnclaimed = ({ matched, atMs }: IncomingPayment, now: number): boolean =>
  !matched && now - atMs > CLAIM_MS;

/** The part that isn't allocated yet. */
export const unallocatedBdt = ({ matched, amountBdt, placedBdt }: IncomingPayment): number =>
  matched ? 0 : amountBdt - placedBdt;
