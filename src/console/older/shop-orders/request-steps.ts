/*
 * Carries out what staff do to a shop request: save the new status with its details, then notify
 * people, then put the result into one message for the desk. Most steps go through take, which
 * keeps that order, so nobody is told of a change that wasn't saved. Quotes have their own path
 * with the same order, because they also write a notice and word a refusal differently. A letter
 * that fails doesn't undo the step; it only changes the message.
 */
import { collection, type DocumentData, serverTimestamp } from "firebase/firestore";
import { olderNotice } from "../../../account/older-notice";
import { olderPaths } from "../../../base/paths";
import { formatTaka } from "../../../lib/money";
import { inEnglish } from "../../../lib/sentence";
import { updateShopRequest } from "../../../older/change-shop-request";
import type { CalculatedQuote } from "../../../older/shop-quote";
import {
  type ShopRequest,
  type ShopRequestStatus,
  shopRequestStyle,
} from "../../../older/shop-request";
import {
  sendShopAdminPaymentReceivedEmail,
  sendShopCancelledEmail,
  sendShopDeliveredEmail,
  sendShopInTransitEmail,
  sendShopItemPurchasedEmail,
  sendShopPaymentReceivedEmail,
  sendShopQuoteSentEmail,
} from "../../../older/shop-request-letters";
import { orderShortRef } from "../../../order/order-ref";
import { normalizeTrxId } from "../../../order/payments";
import { auth, db } from "../../../platform/handles";
import { addNow } from "../../../platform/write-now";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";

/** Name stored with staff actions. */
const staffName = (): string => auth.currentUser?.email || "admin";

type Step = {
  request: ShopRequest;
  status: ShopRequestStatus;
  changes?: DocumentData;
  done: string;
  /** Runs after saving: notifies people, and returns a sentence about the result. */
  tell?: (changed: ShopRequest) => Promise<string>;
};

async function take({ request, status, changes, done, tell }: Step): Promise<DeskMessage> {
  // The request is passed as staff saw it, and the update is refused if somebody else has moved it
  // on meanwhile. The status comes last, so changes can't override it.
  const saved = await updateShopRequest(request, { ...changes, status });
  // Only the status is merged in, not the changes, since those may hold server timestamps that are
  // placeholders until written. A letter that needs a new value has to get it from the step
  // itself, as confirmPayment does.
  const told = saved.ok && (await tell?.({ ...request, status }));
  return toMessage(saved, told ? `${done} — ${told}` : done);
}

/** Says whether the e-mail was really sent. */
const toCustomer =
  (send: (request: ShopRequest) => Promise<boolean>) =>
  async (request: ShopRequest): Promise<string> => {
    if (!request.customerEmail) return "no customer email on file";
    return (await send(request)) ? "customer emailed" : "the email to the customer failed";
  };

async function notifyOfPayment(request: ShopRequest): Promise<string> {
  // The letter to the team goes out whatever became of the customer's, so a payment is reported
  // even if no customer email is on file.
  const customer = await toCustomer(sendShopPaymentReceivedEmail)(request);
  const isTeamTold = await sendShopAdminPaymentReceivedEmail(request);
  // Compares with the exact wording that toCustomer returns, so change both together. With no
  // address on file the result is "no customer email on file, admin emailed".
  if (isTeamTold && customer === "customer emailed") return "customer & admin emailed";
  return `${customer}, ${isTeamTold ? "admin emailed" : "the email to admin failed"}`;
}

export type Payment = { method: string; number: string; transactionId: string; amount: number };

/**
 * Blank fields and an amount of 0 are stored as null, so an empty entry can be told from a real
 * one.
 */
export const confirmPayment = (request: ShopRequest, payment: Payment): Promise<DeskMessage> =>
  take({
    request,
    status: "payment_confirmed",
    changes: {
      paymentMethod: payment.method,
      paymentNumber: payment.number.trim() || null,
      paymentTransactionId: normalizeTrxId(payment.transactionId) || null,
      paymentAmount: payment.amount || null,
      paymentConfirmedAt: serverTimestamp(),
      paymentConfirmedBy: staffName(),
    },
    done: "✅ Payment confirmed",
    // The request still holds the old amount, so the one just received is put in for the letters:
    // with 8,000 quoted and 4,000 received they name 4,000.
    tell: (paid) => notifyOfPayment({ ...paid, paymentAmount: payment.amount }),
  });

/**
 * Has no tell, so nobody is notified automatically; staff can do that through the WhatsApp links
 * for this status.
 */
export const assignTraveler = (
  request: ShopRequest,
  name: string,
  phone: string,
): Promise<DeskMessage> =>
  take({
    request,
    status: "traveler_assigned",
    changes: {
      travelerName: name.trim(),
      travelerPhone: phone.trim() || null,
      travelerAcceptedAt: serverTimestamp(),
    },
    done: "✅ Traveler assigned",
  });

export const markPurchased = (request: ShopRequest, yen: number): Promise<DeskMessage> =>
  take({
    request,
    status: "item_purchased",
    changes: { purchasedPriceJpy: yen || null, purchasedAt: serverTimestamp() },
    done: "✅ Marked as purchased",
    tell: toCustomer(sendShopItemPurchasedEmail),
  });

export const markShipped = (
  request: ShopRequest,
  courier: string,
  trackingNumber: string,
): Promise<DeskMessage> =>
  take({
    request,
    status: "out_for_delivery",
    changes: {
      courierName: courier || null,
      trackingNumber: trackingNumber.trim() || null,
      shippedAt: serverTimestamp(),
    },
    done: "✅ Marked as shipped",
  });

/**
 * Statuses without an entry are saved silently, and the message is then just the new status, such
 * as "✅ Status: At Dhaka Hub 📦".
 */
const LETTERS: Partial<Record<ShopRequestStatus, Step["tell"]>> = {
  in_transit: toCustomer(sendShopInTransitEmail),
  delivered: toCustomer(sendShopDeliveredEmail),
};

const doneAs = (status: ShopRequestStatus): string =>
  `✅ Status: ${shopRequestStyle(status).label}`;

export const setRequestStatus = (
  request: ShopRequest,
  status: ShopRequestStatus,
): Promise<DeskMessage> => take({ request, status, done: doneAs(status), tell: LETTERS[status] });

/**
 * The reason goes only into the letter and isn't stored with the request. An empty one doesn't
 * stop the cancellation.
 */
export const cancelRequest = (request: ShopRequest, reason: string): Promise<DeskMessage> =>
  take({
    request,
    status: "cancelled",
    done: doneAs("cancelled"),
    // The previous status decides whether the letter mentions a refund.
    tell: () => toCustomer((before) => sendShopCancelledEmail(before, reason))(request),
  });

/**
 * A failure is caught and logged here, so a missing notice can't make a saved quote look failed.
 */
const notifyOfQuote = ({ id, customerId }: ShopRequest, totalBDT: number): Promise<unknown> =>
  addNow(
    collection(db, "notifications"),
    olderNotice({
      createdAt: serverTimestamp(),
      userId: customerId,
      type: "shop_quote",
      title: "Your quote is ready! 💰",
      body: `Your Zemora Shop quote for order ${orderShortRef(id)} is ready. Total: ${formatTaka(totalBDT)}. Tap to view.`,
      linkUrl: olderPaths.shop,
    }),
  ).catch((error) => console.error("Error creating notification:", error));

/**
 * All three results begin with "Quote saved", because this runs only after the save has succeeded.
 */
async function quoteOutcome(request: ShopRequest, quote: CalculatedQuote): Promise<string> {
  if (!request.customerEmail) return "✅ Quote saved (no customer email on file)";
  return (await sendShopQuoteSentEmail(request, quote))
    ? "✅ Quote saved & emailed to customer"
    : "✅ Quote saved (email failed — see console)";
}

export async function sendQuote(
  request: ShopRequest,
  quote: CalculatedQuote,
): Promise<DeskMessage> {
  // Keeps these two taka amounts out of the nested quote. The item price is stored beside it as
  // quotedPriceBdt; the Japanese shipping follows from its yen amount and the rate, as in 500 ×
  // 0.81 = 405.
  const { itemPriceBDT, japanShippingBDT, ...stored } = quote;
  // The main figures are written twice, as fields of the request and inside quote, and have to
  // agree. sentAt comes from the device's clock, quotedAt from the server.
  const saved = await updateShopRequest(request, {
    quotedPriceJpy: quote.itemPriceJPY,
    quotedPriceBdt: itemPriceBDT,
    exchangeRate: quote.exchangeRate,
    zemoraFeeBdt: quote.zemoraFeeBDT,
    deliveryFeeBdt: quote.bdDeliveryBDT,
    totalAmountBdt: quote.totalBDT,
    quoteNotes: quote.notes || null,
    quote: { ...stored, sentAt: new Date().toISOString() },
    status: "quote_sent",
    quotedAt: serverTimestamp(),
    quotedBy: staffName(),
  });
  // After a refusal no email or notice goes out. The text also warns off the WhatsApp message,
  // which would name a total that isn't stored.
  if (!saved.ok) {
    return {
      ok: false,
      text: `${inEnglish(saved.reason)} The quote was not saved: don’t send the WhatsApp message.`,
    };
  }
  const text = await quoteOutcome(request, quote);
  // Requests without a customerId have nobody to show a notice to. The result is ok even if the
  // email failed, since the quote itself is saved.
  if (request.customerId) await notifyOfQuote(request, quote.totalBDT);
  return { ok: true, text };
}
