import { type DocumentData, serverTimestamp } from "firebase/firestore";
import { updateShopRequest } from "../../../older/change-shop-request";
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
} from "../../../older/shop-request-letters";
import { auth } from "../../../platform/handles";
import { type DeskMessage, toMessage } from "../../../staff/kit/DeskNotice";

/** How staff sign what they do to a request. */
const staffName = (): string => auth.currentUser?.email || "admin";

type Step = {
  request: ShopRequest;
  status: ShopRequestStatus;
  changes?: DocumentData;
  done: string;
  /** Writes to people once it is saved, and answers what became of that. */
  tell?: (changed: ShopRequest) => Promise<string>;
};

async function take({ request, status, changes, done, tell }: Step): Promise<DeskMessage> {
  const saved = await updateShopRequest(request.id, { ...changes, status });
  const told = saved.ok && (await tell?.({ ...request, status }));
  return toMessage(saved, told ? `${done} — ${told}` : done);
}

/** Says whether a letter has really gone to the customer. */
const toCustomer =
  (send: (request: ShopRequest) => Promise<boolean>) =>
  async (request: ShopRequest): Promise<string> => {
    if (!request.customerEmail) return "no customer email on file";
    return (await send(request)) ? "customer emailed" : "the email to the customer failed";
  };

async function tellOfPayment(request: ShopRequest): Promise<string> {
  const customer = await toCustomer(sendShopPaymentReceivedEmail)(request);
  const isTeamTold = await sendShopAdminPaymentReceivedEmail(request);
  if (isTeamTold && customer === "customer emailed") return "customer & admin emailed";
  return `${customer}, ${isTeamTold ? "admin emailed" : "the email to admin failed"}`;
}

export type Payment = { method: string; number: string; transactionId: string; amount: number };

export const confirmPayment = (request: ShopRequest, payment: Payment): Promise<DeskMessage> =>
  take({
    request,
    status: "payment_confirmed",
    changes: {
      paymentMethod: payment.method,
      paymentNumber: payment.number.trim() || null,
      paymentTransactionId: payment.transactionId.trim() || null,
      paymentAmount: payment.amount || null,
      paymentConfirmedAt: serverTimestamp(),
      paymentConfirmedBy: staffName(),
    },
    done: "✅ Payment confirmed",
    tell: tellOfPayment,
  });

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

const LETTERS: Partial<Record<ShopRequestStatus, Step["tell"]>> = {
  in_transit: toCustomer(sendShopInTransitEmail),
  delivered: toCustomer(sendShopDeliveredEmail),
};

const doneAs = (status: ShopRequestStatus): string =>
  `✅ Status: ${shopRequestStyle(status).label}`;

export const moveTo = (request: ShopRequest, status: ShopRequestStatus): Promise<DeskMessage> =>
  take({ request, status, done: doneAs(status), tell: LETTERS[status] });

export const cancelRequest = (request: ShopRequest, reason: string): Promise<DeskMessage> =>
  take({
    request,
    status: "cancelled",
    done: doneAs("cancelled"),
    // Where it stood before tells whether money goes back.
    tell: () => toCustomer((before) => sendShopCancelledEmail(before, reason))(request),
  });
