import { doc } from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveDocument, useLiveDocument } from "../platform/live";
import { callOperation } from "../platform/operations";
import type { PaymentReportRequest } from "./operations";
import { type PaymentDetails, toPaymentDetails } from "./payment-details";

const SETTINGS = "config/orderSettings";

/** Where customers send their money; nothing is asked unless it is wanted. */
export const useOrderPaymentSettings = (isWanted = true): LiveDocument<PaymentDetails> =>
  useLiveDocument(isWanted && doc(db, SETTINGS), (document) => toPaymentDetails(document.data()), {
    tag: "[v4 orders] useOrderPaymentSettings failed:",
  });

/** Tells the back end that a customer has paid, so that it looks for the money. */
export const reportPayment = (report: PaymentReportRequest) =>
  callOperation("reportPayment", report, {
    fallback: {
      en: "Could not send your payment details. Try again.",
      bn: "পেমেন্টের তথ্য পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
    tag: "[v4 orders] reportPayment failed:",
  });
