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

/** What of it has no place yet. */
export const unplacedBdt = ({ matched, amountBdt, placedBdt }: IncomingPayment): number =>
  matched ? 0 : amountBdt - placedBdt;
