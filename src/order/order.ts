import {
  flag,
  list,
  number,
  numberOrNull,
  oneOf,
  orNull,
  type ReadBy,
  record,
  text,
  texts,
  time,
  word,
} from "../lib/record-table";
import { asNumber, asText } from "../lib/records";
import type { CancelReason } from "./cancel-reasons";
import { COD_CALL } from "./cod/cod-calls";
import { JAPAN_STEPS } from "./japan-steps";
import type { ReportMethod } from "./payment-methods";
import type { PaymentVerdict } from "./payment-verdict";
import { normalizeOrderPayments } from "./payments";
import type { ReturnStatus } from "./return-request";
import type { OrderStatus } from "./status";

export type OrderKind = "shop" | "proxy" | "auction" | "deposit";

const taka = number();

/** What the buyer says to have paid. */
const PAYMENT_REPORT = record({
  method: word<ReportMethod>(),
  trxId: text(),
  sender: text(),
  proofId: text(),
  /** Whoever has reported it has shown nothing but the phone number, and may be anybody. */
  byPhone: flag,
});

/** How a reported payment compares with the money that has arrived. */
const PAYMENT_CHECK = record({
  /**
   * "waiting" until the money arrives, "ready" for staff to look at, "approved" when done; "missing"
   * once staff have looked for it and found nothing.
   */
  status: word<"waiting" | "ready" | "approved" | "missing">(),
  verdict: word<PaymentVerdict | "">(),
  /** Due for all the orders of the payment together. */
  expectedBdt: taka,
  receivedBdt: orNull(taka),
  method: text(),
  trxId: text(),
  source: text(),
  orderIds: texts,
  at: time,
});

const FULFILLMENT_STEP = record({
  previousStatus: word<OrderStatus>(),
  newStatus: word<OrderStatus>(),
  at: time,
  /** "admin" for staff; "seller", "buyer" or "system". */
  actorRole: text(),
  /** Who of the team it was. */
  byName: text(),
  note: text(),
});

const TRACKING = record({
  carrierName: text(),
  trackingNumber: text(),
  /** As somebody typed it: show it through `ExternalLink`. */
  trackingUrl: text(),
  shippedAt: time,
  inTransitAt: time,
  deliveredAt: time,
});

/** What the scales in Japan say about a quoted delivery. */
const WEIGH_IN = record({
  at: time,
  weightKg: number(),
  /** The weight or, for a light and bulky parcel, its volume as kilograms. */
  chargedKg: number(),
  byName: text(),
  outcome: word<"same" | "extra" | "credit">(),
  /** The extra to pay or the credit. */
  amountBdt: taka,
  extraStatus: word<"due" | "reported" | "paid" | "waived" | "">(),
  extraReport: orNull(PAYMENT_REPORT),
  /** All transactions that were reported for the extra. */
  extraTrxIds: texts,
  extraPaidBdt: taka,
  /** What of that each transaction has brought; older ones are in `extraTrxIds` alone. */
  extraPayments: list(record({ trxId: text(), amountBdt: taka, atMs: time })),
  /** "credited" when the credit went to the wallet; else it comes by bKash. */
  creditStatus: text(),
  quotedDeliveryBdt: taka,
  realDeliveryBdt: taka,
});

export type WeighIn = ReadBy<typeof WEIGH_IN>;

/** A lot that was sold from Japan: its seller is paid there, in Yen. */
const JAPAN_SALE = record({
  sellerNetJpy: number(),
  /** Taken off the seller's share for the way to Bangladesh; null until that is known. */
  sellerDeliveryJpy: orNull(number()),
  /** Who pays that way: "free" for the seller, "part" for both. */
  deliveryOffer: oneOf("winner", "free", "part"),
  /** What staff have found out that the way costs; null where the price list says it. */
  deliveryBdt: orNull(number()),
  deliveryBy: text(),
  /** Zemora Japan has checked the item, and then paid its seller. */
  payout: word<"checked" | "paid" | "">(),
  paidAt: time,
});

/** Staff have seen the money and begun the order. */
const PAYMENT_APPROVAL = record({
  byEmail: text(),
  /** The transaction that they have seen; older approvals have it in the payment's check alone. */
  trxId: text(),
  /** Seen for all the orders of the payment together. */
  receivedBdt: taka,
  verdict: word<PaymentVerdict>(),
  note: text(),
  /** What of the money was counted for this order. */
  countedBdt: taka,
  /** What was taken off its price, because less was agreed as enough. */
  forgivenBdt: taka,
});

const PRICE_ADJUSTMENT = record({
  at: time,
  fromBdt: taka,
  toBdt: taka,
  reason: text(),
  by: text(),
});

const REFUND = record({
  at: time,
  amountBdt: taka,
  /** "wallet", or "manual" for money that staff have sent. */
  mode: text(),
  reason: text(),
  refTrx: text(),
  by: text(),
});

/**
 * One line of a purchase, whatever the service, `v4Orders/{id}`. Sums are whole Taka, times
 * milliseconds. What isn't there reads as 0, an empty text or an empty list.
 */
export const ORDER = record({
  kind: word<OrderKind>(),
  status: word<OrderStatus>(),

  /** The shop product, the proxy request or the auction listing. */
  itemId: text(),
  itemTitle: text(),
  category: text(),
  variantId: (stored) => asText(stored) || null,
  /** "Red / M" */
  variantLabel: text(),
  /** The seller's own code for it. */
  sku: text(),
  quantity: (stored) => asNumber(stored) || 1,
  unitPriceBdt: taka,

  sellerId: text(),
  japanSale: orNull(JAPAN_SALE),
  /** Staff still have to say what the way to Bangladesh costs. */
  japanDeliveryPending: flag,
  /** Begins with "chat_" while a chat's customer has no account. */
  buyerId: text(),
  buyerName: text(),
  buyerPhone: text(),
  buyerAddress: text(),
  buyerNote: text(),
  deliveryDetailsSubmittedAt: time,

  /** Shared by the orders of one checkout; empty for a single order. */
  checkoutGroupId: text(),
  /** "chat" or "quote" for orders that staff have made. */
  source: text(),
  /** Where it came from, as stored; see `normalizeOrderChannel`. */
  channel: text(),
  /** The order of the winner who didn't pay. */
  secondChanceOf: text(),

  /** Price of a piece times the pieces, before discounts. */
  subtotalBdt: taka,
  discountBdt: taka,
  sellerDiscountBdt: taka,
  zemoraDiscountBdt: taka,
  couponCodes: texts,
  /** Is part of the total. */
  deliveryFeeBdt: taka,
  deliveryZone: text(),
  customsBdt: taka,
  /** What staff have added to the price or taken off. */
  adminAdjustmentBdt: taka,
  /** What the buyer owes in all; `orderMoney` tells what of it is paid. */
  totalBdt: taka,
  /** The part that the wallet has paid. */
  walletAppliedBdt: taka,
  /** What of that was Zem Lite, and has not gone back. */
  walletLiteBdt: taka,
  /** What of the Zem Lite was a welcome credit, and has not gone back. */
  walletWelcomeBdt: taka,
  /** Points that the buyer has got for it: how many, and for how much money. */
  points: orNull(record({ liteBdt: taka, purchaseBdt: taka })),
  /** Received in money; null for an order without such a record. */
  paidBdt: numberOrNull,
  payments: normalizeOrderPayments,
  refundedBdt: taka,
  refunds: list(REFUND),
  priceAdjustments: list(PRICE_ADJUSTMENT),
  zemoraFeeBdt: taka,
  sellerFeeRatePct: number(),
  sellerPayoutBdt: taka,
  commissionWaived: flag,

  /**
   * Of what is bought in Japan: the price of a piece in its shop, and the parts of the order's price.
   * Null where only the request tells them.
   */
  jpyPrice: numberOrNull,
  productCostBdt: numberOrNull,
  handlingFeeBdt: numberOrNull,
  shippingBdt: numberOrNull,
  /** Taka for a Yen: what the buyer was charged, and what the market took on the day of the payment. */
  fxRate: numberOrNull,
  marketRate: numberOrNull,

  /** "bkash_manual", "cod", "wallet" or "shurjopay"; see `orderPaymentLabel`. */
  paymentMethod: text(),
  /** The `PaymentMethod` that the buyer chose at the checkout; may be empty. */
  payChoice: text(),
  paymentDueAt: time,
  /** The transaction that was reported last; empty before. */
  bkashTrxId: text(),
  /** Every transaction that was reported, the last one at the end. */
  reportedTrxIds: texts,
  paymentReport: orNull(PAYMENT_REPORT),
  paymentCheck: orNull(PAYMENT_CHECK),
  paymentApproval: orNull(PAYMENT_APPROVAL),
  /** A message of the bank or the payment service has confirmed it. */
  paymentAutoConfirmed: orNull(record({ by: text(), channel: text(), trxId: text() })),
  paymentConfirmedAt: time,
  /** "pending" while staff find out the customs: nobody may pay yet. */
  customsCheck: word<"pending" | "confirmed" | "">(),
  customsConfirmedBy: text(),
  /** Of older orders; newer calls are `COD_CALLS`. */
  codCalls: list(COD_CALL),
  codConfirmedAt: time,

  fulfillmentHistory: list(FULFILLMENT_STEP),
  /** Steps that staff have taken back. */
  undoLog: list(record({ at: time, what: text(), reason: text(), by: text() })),
  tracking: orNull(TRACKING),
  /** Photos of the parcel, which its buyer sees too. */
  trackingPhotos: list(record({ url: text(), stage: text(), caption: text() })),
  ...JAPAN_STEPS,
  weighIn: orNull(WEIGH_IN),
  cancelReason: word<CancelReason>(),
  /** Who of the team has ended a win that nobody paid, to pass the lot on. */
  cancelledBy: text(),
  cancelNote: text(),
  /** When the buyer said that it has come. */
  receivedAt: time,
  /** Null when no return was ever asked for. */
  returnStatus: (stored) => (asText(stored) as ReturnStatus) || null,

  createdAt: time,
  updatedAt: time,
});

export type Order = ReadBy<typeof ORDER> & {
  id: string;
  /** Older orders don't say what the service earns by them. */
  hasFee: boolean;
};

/** Reads a stored order. */
export function toOrder(id: string, data: Record<string, unknown>): Order {
  const order = ORDER(data);
  // Older orders have one coupon and one transaction at most.
  const couponCodes = data.couponCodes
    ? order.couponCodes
    : texts([data.couponCode]).filter(Boolean);
  const latestTrxId = order.bkashTrxId || order.paymentReport?.trxId;
  const reportedTrxIds = data.reportedTrxIds
    ? order.reportedTrxIds
    : texts([latestTrxId]).filter(Boolean);
  // A copy of each would make thousands of them several times as slow to search.
  const hasFee = numberOrNull(data.zemoraFeeBdt) !== null;
  return Object.assign(order, { couponCodes, reportedTrxIds, hasFee, id });
}
