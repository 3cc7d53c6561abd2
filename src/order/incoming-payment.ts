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
  /** Staff have sent it back without an order. */
  sentBack: orNull(record({ at: time, by: text(), refTrx: text() })),
});

export type IncomingPayment = ReadBy<typeof INCOMING_PAYMENT> & { id: string };
