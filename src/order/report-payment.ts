import { doc } from "firebase/firestore";
import { db } from "../platform/handles";
import { type LiveDocument, useLiveDocument } from "../platform/live";
import { callOperation } from "../platform/operations";
import type { PaymentReportRequest } from "./operations";
import { type PaymentDetails, toPaymentDetails } from "./payment-details";

const SETTINGS = "config/orderSettings";

/** Where customers send their money; read only when `isWanted`. */
export const useOrderPaymentSettings = (isWanted = true): LiveDocument<PaymentDetails> =>
  useLiveDocument(isWanted && doc(db, SETTINGS), (document) => toPaymentDetails(document.data()), {
    tag: "[v4 orders] useOrderPaymentSettings failed:",
  });

/** Reports a customer's payment, so that the back end looks for the money. */
export const reportPayment = (report: PaymentReportRequest) =>
  callOperation("reportPayment", report, {
    fallback: {
      en: "Could not send your payment details. Try again.",
      bn: "পেমেন্টের তথ্য পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
    tag: "[v4 orders] reportPayment failed:",
    isRepeatable: true,
  });
