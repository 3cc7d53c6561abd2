import { asList, asNumber, asRecord, asText, asTexts, isRecord } from "../lib/records";
import { toMillis } from "../lib/time";
import type { ReportMethod } from "./payment-methods";
import { normalizeOrderPayments, type OrderPayment } from "./payments";
import type { ReturnStatus } from "./return-request";
import type { OrderStatus } from "./status";

export type OrderKind = "shop" | "proxy" | "auction" | "deposit";

/** What the buyer says to have paid. */
export type PaymentReport = {
  method: ReportMethod;
  trxId: string;
  sender: string;
  proofId: string;
};

/** How a reported payment compares with the money that has arrived. */
export type PaymentCheck = {
  /** "waiting" until the money arrives, "ready" for staff to look at, "approved" when done. */
  status: "waiting" | "ready" | "approved";
  verdict: "exact" | "short" | "over" | "";
  /** Due for all the orders of the payment together. */
  expectedBdt: number;
  receivedBdt: number | null;
  method: string;
  trxId: string;
  source: string;
  orderIds: string[];
  at: number;
};

export type FulfillmentStep = {
  previousStatus: OrderStatus;
  newStatus: OrderStatus;
  at: number;
  /** "admin" for staff; "seller", "buyer" or "system". */
  actorRole: string;
  note: string;
};

export type OrderTracking = {
  carrierName: string;
  trackingNumber: string;
  /** As somebody typed it: show it through `ExternalLink`. */
  trackingUrl: string;
  shippedAt: number;
  inTransitAt: number;
  deliveredAt: number;
};

/** What the scales in Japan say about a quoted delivery. */
export type WeighIn = {
  chargedKg: number;
  outcome: "same" | "extra" | "credit";
  /** The extra to pay or the credit. */
  amountBdt: number;
  extraStatus: "due" | "reported" | "paid" | "waived" | "";
  /** "credited" when the credit went to the wallet; else it comes by bKash. */
  creditStatus: string;
  quotedDeliveryBdt: number;
  realDeliveryBdt: number;
};

export type CodCall = { atMs: number; outcome: string; by: string; note: string };

/** Why an order was cancelled; empty when nobody has said. */
export type CancelReason =
  | "payment_overdue"
  | "payment_not_received_48h"
  | "cod_no_answer"
  | "cod_declined"
  | "cod_wrong_number"
  | "";

/**
 * One line of a purchase, whatever the service, `v4Orders/{id}`. Sums are whole Taka, times
 * milliseconds. What isn't there reads as 0, an empty text or an empty list.
 */
export type Order = {
  id: string;
  kind: OrderKind;
  status: OrderStatus;

  /** The shop product, the proxy request or the auction listing. */
  itemId: string;
  itemTitle: string;
  category: string;
  variantId: string | null;
  /** "Red / M" */
  variantLabel: string;
  quantity: number;
  unitPriceBdt: number;

  sellerId: string;
  /** Begins with "chat_" while a chat's customer has no account. */
  buyerId: string;
  buyerName: string;
  buyerPhone: string;
  buyerAddress: string;
  buyerNote: string;
  deliveryDetailsSubmittedAt: number;

  /** Shared by the orders of one checkout; empty for a single order. */
  checkoutGroupId: string;
  /** "chat" or "quote" for orders that staff have made. */
  source: string;
  /** Where it came from, as stored; see `normalizeOrderChannel`. */
  channel: string;
  /** The order of the winner who didn't pay. */
  secondChanceOf: string;

  /** Price of a piece times the pieces, before discounts. */
  subtotalBdt: number;
  discountBdt: number;
  sellerDiscountBdt: number;
  zemoraDiscountBdt: number;
  couponCodes: string[];
  /** Is part of the total. */
  deliveryFeeBdt: number;
  deliveryZone: string;
  customsBdt: number;
  /** What staff have added to the price or taken off. */
  adminAdjustmentBdt: number;
  /** What the buyer owes in all; `orderMoney` tells what of it is paid. */
  totalBdt: number;
  /** The part that the wallet has paid. */
  walletAppliedBdt: number;
  /** Received in money; null for an order without such a record. */
  paidBdt: number | null;
  payments: OrderPayment[];
  refundedBdt: number;
  zemoraFeeBdt: number;
  sellerFeeRatePct: number;
  sellerPayoutBdt: number;
  commissionWaived: boolean;

  /** "bkash_manual", "cod", "wallet" or "shurjopay"; see `orderPaymentLabel`. */
  paymentMethod: string;
  /** The `PaymentMethod` that the buyer chose at the checkout; may be empty. */
  payChoice: string;
  paymentDueAt: number;
  /** The transaction that the buyer has reported; empty before. */
  bkashTrxId: string;
  paymentReport: PaymentReport | null;
  paymentCheck: PaymentCheck | null;
  paymentConfirmedAt: number;
  /** "pending" while staff find out the customs: nobody may pay yet. */
  customsCheck: "pending" | "confirmed" | "";
  codCalls: CodCall[];
  codConfirmedAt: number;

  fulfillmentHistory: FulfillmentStep[];
  tracking: OrderTracking | null;
  trackingPhotos: { url: string; caption: string }[];
  japanArrivedAt: number;
  weighIn: WeighIn | null;
  cancelReason: CancelReason;
  cancelNote: string;
  /** When the buyer said that it has come. */
  receivedAt: number;
  /** Null when no return was ever asked for. */
  returnStatus: ReturnStatus | null;

  createdAt: number;
  updatedAt: number;
};

const recordOrNull = <T>(stored: unknown, read: (data: Record<string, unknown>) => T): T | null =>
  isRecord(stored) ? read(stored) : null;

/** Reads a stored order. */
export const toOrder = (id: string, data: Record<string, unknown>): Order => ({
  id,
  kind: data.kind as OrderKind,
  status: data.status as OrderStatus,

  itemId: asText(data.itemId),
  itemTitle: asText(data.itemTitle),
  category: asText(data.category),
  variantId: asText(data.variantId) || null,
  variantLabel: asText(data.variantLabel),
  quantity: asNumber(data.quantity) || 1,
  unitPriceBdt: asNumber(data.unitPriceBdt),

  sellerId: asText(data.sellerId),
  buyerId: asText(data.buyerId),
  buyerName: asText(data.buyerName),
  buyerPhone: asText(data.buyerPhone),
  buyerAddress: asText(data.buyerAddress),
  buyerNote: asText(data.buyerNote),
  deliveryDetailsSubmittedAt: toMillis(data.deliveryDetailsSubmittedAt),

  checkoutGroupId: asText(data.checkoutGroupId),
  source: asText(data.source),
  channel: asText(data.channel),
  secondChanceOf: asText(data.secondChanceOf),

  subtotalBdt: asNumber(data.subtotalBdt),
  discountBdt: asNumber(data.discountBdt),
  sellerDiscountBdt: asNumber(data.sellerDiscountBdt),
  zemoraDiscountBdt: asNumber(data.zemoraDiscountBdt),
  couponCodes: Array.isArray(data.couponCodes)
    ? asTexts(data.couponCodes)
    : [asText(data.couponCode)].filter(Boolean),
  deliveryFeeBdt: asNumber(data.deliveryFeeBdt),
  deliveryZone: asText(data.deliveryZone),
  customsBdt: asNumber(data.customsBdt),
  adminAdjustmentBdt: asNumber(data.adminAdjustmentBdt),
  totalBdt: asNumber(data.totalBdt),
  walletAppliedBdt: asNumber(data.walletAppliedBdt),
  paidBdt: typeof data.paidBdt === "number" ? data.paidBdt : null,
  payments: normalizeOrderPayments(data.payments),
  refundedBdt: asNumber(data.refundedBdt),
  zemoraFeeBdt: asNumber(data.zemoraFeeBdt),
  sellerFeeRatePct: asNumber(data.sellerFeeRatePct),
  sellerPayoutBdt: asNumber(data.sellerPayoutBdt),
  commissionWaived: data.commissionWaived === true,

  paymentMethod: asText(data.paymentMethod),
  payChoice: asText(data.payChoice),
  paymentDueAt: toMillis(data.paymentDueAt),
  bkashTrxId: asText(data.bkashTrxId),
  paymentReport: recordOrNull(data.paymentReport, ({ method, trxId, sender, proofId }) => ({
    method: method as ReportMethod,
    trxId: asText(trxId),
    sender: asText(sender),
    proofId: asText(proofId),
  })),
  paymentCheck: recordOrNull(data.paymentCheck, readPaymentCheck),
  paymentConfirmedAt: toMillis(data.paymentConfirmedAt),
  customsCheck: asText(data.customsCheck) as Order["customsCheck"],
  codCalls: asList(data.codCalls)
    .map(asRecord)
    .map(({ atMs, outcome, by, note }) => ({
      atMs: asNumber(atMs),
      outcome: asText(outcome),
      by: asText(by),
      note: asText(note),
    })),
  codConfirmedAt: toMillis(data.codConfirmedAt),

  fulfillmentHistory: asList(data.fulfillmentHistory).map(asRecord).map(readStep),
  tracking: recordOrNull(data.tracking, readTracking),
  trackingPhotos: asList(data.trackingPhotos)
    .map(asRecord)
    .map(({ url, caption }) => ({ url: asText(url), caption: asText(caption) })),
  japanArrivedAt: toMillis(data.japanArrivedAt),
  weighIn: recordOrNull(data.weighIn, readWeighIn),
  cancelReason: asText(data.cancelReason) as CancelReason,
  cancelNote: asText(data.cancelNote),
  receivedAt: toMillis(data.receivedAt),
  returnStatus: (asText(data.returnStatus) as ReturnStatus) || null,

  createdAt: toMillis(data.createdAt),
  updatedAt: toMillis(data.updatedAt),
});

const readPaymentCheck = (stored: Record<string, unknown>): PaymentCheck => ({
  status: asText(stored.status) as PaymentCheck["status"],
  verdict: asText(stored.verdict) as PaymentCheck["verdict"],
  expectedBdt: asNumber(stored.expectedBdt),
  receivedBdt: typeof stored.receivedBdt === "number" ? stored.receivedBdt : null,
  method: asText(stored.method),
  trxId: asText(stored.trxId),
  source: asText(stored.source),
  orderIds: asTexts(stored.orderIds),
  at: toMillis(stored.at),
});

const readStep = (stored: Record<string, unknown>): FulfillmentStep => ({
  previousStatus: stored.previousStatus as OrderStatus,
  newStatus: stored.newStatus as OrderStatus,
  at: toMillis(stored.at),
  actorRole: asText(stored.actorRole),
  note: asText(stored.note),
});

const readTracking = (stored: Record<string, unknown>): OrderTracking => ({
  carrierName: asText(stored.carrierName),
  trackingNumber: asText(stored.trackingNumber),
  trackingUrl: asText(stored.trackingUrl),
  shippedAt: toMillis(stored.shippedAt),
  inTransitAt: toMillis(stored.inTransitAt),
  deliveredAt: toMillis(stored.deliveredAt),
});

const readWeighIn = (stored: Record<string, unknown>): WeighIn => ({
  chargedKg: asNumber(stored.chargedKg),
  outcome: asText(stored.outcome) as WeighIn["outcome"],
  amountBdt: asNumber(stored.amountBdt),
  extraStatus: asText(stored.extraStatus) as WeighIn["extraStatus"],
  creditStatus: asText(stored.creditStatus),
  quotedDeliveryBdt: asNumber(stored.quotedDeliveryBdt),
  realDeliveryBdt: asNumber(stored.realDeliveryBdt),
});
