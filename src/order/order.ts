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
  textOrNull,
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

/** The payment that the buyer reported. */
const PAYMENT_REPORT = record({
  method: word<ReportMethod>(),
  trxId: text(),
  sender: text(),
  proofId: text(),
  /** Reported with only the phone number as proof, so it may come from a stranger. */
  byPhone: flag,
});

/** The result of comparing a reported payment with the money that arrived. */
const PAYMENT_CHECK = record({
  /**
   * "waiting" until the money arrives, "ready" for staff to check, "approved" when done;
   * "missing" when staff searched for it and found nothing.
   */
  status: word<"waiting" | "ready" | "approved" | "missing">(),
  verdict: word<PaymentVerdict | "">(),
  /** The total due for all orders of the payment. */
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
  /** "admin" for staff, "seller", "buyer" or "system". */
  actorRole: text(),
  /** The name of the staff member. */
  byName: text(),
  note: text(),
});

const TRACKING = record({
  carrierName: text(),
  trackingNumber: text(),
  /** As typed by a person: show it only through `ExternalLink`. */
  trackingUrl: text(),
  shippedAt: time,
  inTransitAt: time,
  deliveredAt: time,
});

/** The weighing of a parcel in Japan, compared with the quoted delivery. */
const WEIGH_IN = record({
  at: time,
  weightKg: number(),
  /** The real weight, or the volumetric weight of a light and bulky parcel. */
  chargedKg: number(),
  byName: text(),
  outcome: word<"same" | "extra" | "credit">(),
  /** The extra to pay, or the credit. */
  amountBdt: taka,
  extraStatus: word<"due" | "reported" | "paid" | "waived" | "">(),
  extraReport: orNull(PAYMENT_REPORT),
  /** All transactions reported for the extra. */
  extraTrxIds: texts,
  extraPaidBdt: taka,
  /** The sum of each of those transactions; older ones are only in `extraTrxIds`. */
  extraPayments: list(record({ trxId: text(), amountBdt: taka, atMs: time })),
  /** "credited" when the credit went to the wallet; otherwise it is sent by bKash. */
  creditStatus: text(),
  quotedDeliveryBdt: taka,
  realDeliveryBdt: taka,
});

export type WeighIn = ReadBy<typeof WEIGH_IN>;

/** A lot sold from Japan, whose seller is paid there in yen. */
const JAPAN_SALE = record({
  sellerNetJpy: number(),
  /** Deducted from the seller's share for the delivery to Bangladesh; null until it is known. */
  sellerDeliveryJpy: orNull(number()),
  /** Who pays for that delivery: "free" for the seller, "part" for both. */
  deliveryOffer: oneOf("winner", "free", "part"),
  /** The delivery cost that staff found out; null where a price list has it. */
  deliveryBdt: orNull(number()),
  deliveryBy: text(),
  /** The progress of the seller's payout: Zemora Japan checks the item, then pays. */
  payout: word<"checked" | "paid" | "">(),
  paidAt: time,
});

/** Set when staff approve a payment and start the order. */
const PAYMENT_APPROVAL = record({
  byEmail: text(),
  /** The approved transaction; older approvals only have it in the payment's check. */
  trxId: text(),
  /** The sum received for all orders of the payment. */
  receivedBdt: taka,
  verdict: word<PaymentVerdict>(),
  note: text(),
  /** The part of the money that was counted for this order. */
  countedBdt: taka,
  /** Deducted from the price, because staff accepted a smaller payment as enough. */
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
  /** "wallet", or "manual" for a refund that staff sent. */
  mode: text(),
  reason: text(),
  refTrx: text(),
  by: text(),
});

/**
 * One line of a purchase in any service, `v4Orders/{id}`. Sums are whole Taka, times are
 * milliseconds. Missing fields read as 0, an empty text or an empty list.
 */
export const ORDER = record({
  kind: word<OrderKind>(),
  status: word<OrderStatus>(),

  /** The id of the shop product, the proxy request or the auction listing. */
  itemId: text(),
  itemTitle: text(),
  category: text(),
  variantId: textOrNull,
  /** "Red / M" */
  variantLabel: text(),
  /** The seller's own product code. */
  sku: text(),
  quantity: (stored) => asNumber(stored) || 1,
  unitPriceBdt: taka,

  sellerId: text(),
  /** For lots: the days from payment to shipping that the buyer has read, such as "2-3". */
  shipDays: text(),
  japanSale: orNull(JAPAN_SALE),
  /** Set until staff enter the delivery cost from Japan. */
  japanDeliveryPending: flag,
  /** Starts with "chat_" while a chat customer has no account. */
  buyerId: text(),
  buyerName: text(),
  buyerPhone: text(),
  buyerAddress: text(),
  buyerNote: text(),
  deliveryDetailsSubmittedAt: time,

  /** Shared by all orders of a checkout; empty for a single order. */
  checkoutGroupId: text(),
  /** "chat" or "quote" for orders made by staff. */
  source: text(),
  /** Where the order came from, as stored; see `normalizeOrderChannel`. */
  channel: text(),
  /** The order of the earlier winner who didn't pay. */
  secondChanceOf: text(),

  /** The unit price times the quantity, before discounts. */
  subtotalBdt: taka,
  discountBdt: taka,
  sellerDiscountBdt: taka,
  zemoraDiscountBdt: taka,
  couponCodes: texts,
  /** Included in the total. */
  deliveryFeeBdt: taka,
  deliveryZone: text(),
  customsBdt: taka,
  /** The price change made by staff; below 0 for a discount. */
  adminAdjustmentBdt: taka,
  /** The full price for the buyer; `orderMoney` returns the paid part. */
  totalBdt: taka,
  /** The part paid from the wallet. */
  walletAppliedBdt: taka,
  /** The part of it paid with Zem Lite, without refunds. */
  walletLiteBdt: taka,
  /** The part of the Zem Lite that was a welcome credit, without refunds. */
  walletWelcomeBdt: taka,
  /** Points that the buyer earned (`liteBdt`), and the purchase sum that they are based on. */
  points: orNull(record({ liteBdt: taka, purchaseBdt: taka })),
  /** Money received; null for an order without such a record. */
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
   * For purchases in Japan: the unit price in the shop, and the parts of the order's price. Null
   * where only the request has them.
   */
  jpyPrice: numberOrNull,
  productCostBdt: numberOrNull,
  handlingFeeBdt: numberOrNull,
  shippingBdt: numberOrNull,
  /** Taka per yen: the rate charged to the buyer, and the market rate on the day of payment. */
  fxRate: numberOrNull,
  marketRate: numberOrNull,

  /** "bkash_manual", "cod", "wallet" or "shurjopay"; see `orderPaymentLabel`. */
  paymentMethod: text(),
  /** The `PaymentMethod` that the buyer chose at the checkout; may be empty. */
  payChoice: text(),
  paymentDueAt: time,
  /** The transaction reported last; empty before the first report. */
  bkashTrxId: text(),
  /** All reported transactions, the latest last. */
  reportedTrxIds: texts,
  paymentReport: orNull(PAYMENT_REPORT),
  paymentCheck: orNull(PAYMENT_CHECK),
  paymentApproval: orNull(PAYMENT_APPROVAL),
  /** Set when a message from the bank or payment service confirmed the payment. */
  paymentAutoConfirmed: orNull(record({ by: text(), channel: text(), trxId: text() })),
  paymentConfirmedAt: time,
  /** "pending" while staff find out the customs charge; the order can't be paid until then. */
  customsCheck: word<"pending" | "confirmed" | "">(),
  customsConfirmedBy: text(),
  /** Only in older orders; newer calls are stored in `COD_CALLS`. */
  codCalls: list(COD_CALL),
  codConfirmedAt: time,

  fulfillmentHistory: list(FULFILLMENT_STEP),
  /** Steps that staff have undone. */
  undoLog: list(record({ at: time, what: text(), reason: text(), by: text() })),
  tracking: orNull(TRACKING),
  /** Photos of the parcel, also shown to its buyer. */
  trackingPhotos: list(record({ url: text(), stage: text(), caption: text() })),
  ...JAPAN_STEPS,
  weighIn: orNull(WEIGH_IN),
  cancelReason: word<CancelReason>(),
  /** The staff member who cancelled an unpaid win, to offer the lot to the next bidder. */
  cancelledBy: text(),
  cancelNote: text(),
  /** When the buyer confirmed the delivery. */
  receivedAt: time,
  /** Null when no return was requested. */
  returnStatus: (stored): ReturnStatus | null => (asText(stored) as ReturnStatus) || null,

  createdAt: time,
  updatedAt: time,
});

export type Order = ReadBy<typeof ORDER> & {
  id: string;
  /** False for older orders, which don't store Zemora's fee. */
  hasFee: boolean;
};

export function toOrder(id: string, data: Record<string, unknown>): Order {
  const order = ORDER(data);
  // Older orders have at most one coupon and one transaction.
  const couponCodes = data.couponCodes
    ? order.couponCodes
    : texts([data.couponCode]).filter(Boolean);
  const latestTrxId = order.bkashTrxId || order.paymentReport?.trxId;
  const reportedTrxIds = data.reportedTrxIds
    ? order.reportedTrxIds
    : texts([latestTrxId]).filter(Boolean);
  // Added in place: copying thousands of orders would make searching several times slower.
  const hasFee = numberOrNull(data.zemoraFeeBdt) !== null;
  return Object.assign(order, { couponCodes, reportedTrxIds, hasFee, id });
}
