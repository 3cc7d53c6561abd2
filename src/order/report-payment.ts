import { doc, getDoc } from "firebase/firestore";
import { db } from "../platform/handles";
import { callOperation } from "../platform/operations";
import type { PaymentDetails, PaymentReportRequest } from "./operations";
import { toPaymentDetails } from "./payment-details";

/** Where customers send their money, read once. Never rejects. */
export async function loadOrderPaymentSettings(): Promise<PaymentDetails> {
  try {
    return toPaymentDetails((await getDoc(doc(db, "config/orderSettings"))).data());
  } catch {
    return toPaymentDetails(undefined);
  }
}

/** Tells the back end that a customer has paid, so that it looks for the money. */
export const reportPayment = (report: PaymentReportRequest) =>
  callOperation("reportPayment", report, {
    fallback: "Could not send your payment details. Try again.",
    tag: "[v4 orders] reportPayment failed:",
  });
