import { doc, getDoc } from "firebase/firestore";
import { db } from "../platform/handles";
import { callOrderOperation } from "./call-order-operation";
import type { ChatOrderRequest, PaymentDetails, PaymentReportRequest } from "./operations";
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
  callOrderOperation("reportPayment", report, "Could not send your payment details. Try again.");

/** The orders behind a chat-order link; whoever holds it may see them. */
export const getChatOrderLink = (token: string) =>
  callOrderOperation(
    "getChatOrderLink",
    { token },
    "Could not open this order. Check your connection and try again.",
  );

/** Puts the orders of a chat-order link into the signed-in account. */
export const claimChatOrders = (token: string) =>
  callOrderOperation(
    "claimChatOrders",
    { token },
    "Could not add these orders to your account. Try again.",
  );

export const createChatOrder = (request: ChatOrderRequest) =>
  callOrderOperation(
    "createChatOrder",
    request,
    "Could not create the order. Check your connection and try again.",
  );

export const createStaffQuote = (request: ChatOrderRequest) =>
  callOrderOperation(
    "createStaffQuote",
    request,
    "Could not make the quotation. Check your connection and try again.",
  );
