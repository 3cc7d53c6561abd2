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
 * Money that has arrived on one of the service's accounts, `incomingPayments/{id}`. What an order has got
 * of it stands there, by the same transaction.
 */
export const INCOMING_PAYMENT = record({
  channel: word<ReportMethod>(),
  trxId: text(),
  amountBdt: number(),
  /** The number that it came from, as far as the message tells it. */
  sender: text(),
  atMs: number(),
  /** It has its place: with the orders below, or back with whoever sent it. */
  matched: flag,
  orderIds: texts,
  /** What of it these orders have got, while the rest still waits for its place. */
  placedBdt: number(),
  /** Staff have sent it back without an order. */
  sentBack: orNull(record({ at: time, amountBdt: number(), by: text(), refTrx: text() })),
});

export type IncomingPayment = ReadBy<typeof INCOMING_PAYMENT> & { id: string };

/** So long customers may take to type the transaction of what they have sent. */
const CLAIM_MS = 15 * MINUTE_MS;

/** It has arrived, and nobody has said for what in all that time. */
export const isUnclaimed = ({ matched, atMs }: IncomingPayment, now: number): boolean =>
  !matched && now - atMs > CLAIM_MS;

/** What of it has no place yet. */
export const unallocatedBdt = ({ matched, amountBdt, placedBdt }: IncomingPayment): number =>
  matched ? 0 : amountBdt - placedBdt;
