import { callOperation } from "../platform/operations";
import type { CodFeePayment } from "./operations";

/** An owner has seen the money that a seller owed; it settles all the seller's delivered orders. */
export const recordV4CodFeeCollection = (payment: CodFeePayment) =>
  callOperation("recordV4CodFeeCollection", payment, {
    fallback: "Could not save the payment. Refresh and try again.",
  });
