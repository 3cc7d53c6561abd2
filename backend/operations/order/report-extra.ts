/*
 * Stores a transaction ID that was reported for a weigh-in's extra, and settles the extra at once
 * if the payment is known. All refusals and the null answers come before the write, so they leave
 * the order unchanged. After null, reportPayment treats the report as one for the price.
 */
import type { PaymentReportAnswer } from "../../../src/order/operations";
import type { Order } from "../../../src/order/order";
import { extraDueBdt, isExtraOpen } from "../../../src/order/order-money";
import { reject } from "../../errors";
import type { Store } from "../../store";
import { freeMoney } from "./allocations";
import { extrasReportedWith, ordersReportedWith } from "./payments";
import { PAYMENT_FOUND, rejectUsedTransaction } from "./report-refusals";
import { addReportedTrxId, type ReportedPayment } from "./reported-orders";
import { settleExtra } from "./settle-payment";
import { orderPath } from "./stored-orders";

/**
 * Handles a reported payment for the extra for the real weight. Null when the report is about
 * something else.
 */
export function reportExtra(
  store: Store,
  [order, ...others]: readonly Order[],
  { report, payment, allocations }: ReportedPayment,
): PaymentReportAnswer | null {
  const { trxId } = report;
  // An extra is paid for one order at a time. A report for several leaves this undefined, so it
  // ends in null or, if the ID is already on an extra, in a refusal.
  const only = others.length === 0 ? order : undefined;
  const matched = payment !== undefined;
  const [reported] = extrasReportedWith(store, trxId);
  if (reported && reported.id !== only?.id) rejectUsedTransaction();
  // Sent again after a lost answer.
  if (reported && payment?.matched) return { matched, autoConfirmed: false, missingBdt: 0 };
  if (!only?.weighIn || !isExtraOpen(only)) return null;
  if (extraDueBdt(only) === 0) reject("failed-precondition", PAYMENT_FOUND);
  if (payment?.matched || ordersReportedWith(store, trxId).length > 0) rejectUsedTransaction();
  const extraTrxIds = addReportedTrxId(only.weighIn.extraTrxIds, report);
  return store.write((batch) => {
    batch.update(orderPath(only.id), {
      "weighIn.extraStatus": "reported",
      "weighIn.extraReport": report,
      "weighIn.extraTrxIds": extraTrxIds,
    });
    // Without a payment this is undefined, and spreading it changes nothing in the answer.
    // Otherwise its fields replace the defaults before it.
    const settlement = payment && settleExtra(batch, freeMoney(payment, allocations), only);
    return { matched, autoConfirmed: false, missingBdt: 0, ...settlement };
  });
}
