import type { Refusal } from "../lib/result";
import type { OrderChannel } from "./channels";
import type { CodCancelReason } from "./cod/cod-calls";
import type { MoneyBack } from "./money-back";
import type { ParcelWeight, PayableOrder } from "./payable-orders";
import type { PaymentDetails } from "./payment-details";
import type { ReportMethod } from "./payment-methods";
import type { ReturnReason } from "./return-request";
import type { CarrierDetails, OrderAction, OrderActionAnswer } from "./staff-actions";
import type { OrderStatus } from "./status";
import type { TrackStage } from "./track-stages";
import type { WeighInRequest, WeighInResult } from "./weigh-in";

export type PaymentReportRequest = {
  /** The orders that one payment is for. */
  orderIds: string[];
  /** Pays for the real weight of a parcel, not for the order's price. */
  isExtra?: boolean;
  /** The token of the chat-order link on which the customer pays. */
  token?: string;
  /** The phone number that opened the orders in public tracking. */
  phone?: string;
  method: ReportMethod;
  /** Transaction id or bank reference. */
  trxId: string;
  /** The number or account that paid; may be empty. */
  sender: string;
};

export type PaymentReportAnswer = {
  /** True when the money has arrived. */
  matched: boolean;
  /** True when the exact sum arrived and the orders were confirmed. */
  autoConfirmed: boolean;
  /** Still due, because too little arrived. */
  missingBdt: number;
};

export type FulfillmentRequest = {
  orderId: string;
  newStatus: OrderStatus;
  /** Required when the parcel is shipped. */
  tracking?: CarrierDetails;
  /** Only from staff. */
  note?: string;
};

export type ReturnAction = "cancel" | "accept" | "reject" | "approve" | "deny" | "refund";

/** The orders behind a chat-order link, as shown to anybody with the link. */
export type ChatOrderLink = {
  name: string;
  orders: {
    id: string;
    title: string;
    imageUrl?: string;
    marketplace: string;
    priceJpy?: number;
    quantity: number;
    itemBdt: number;
    feeBdt: number;
    shippingBdt: number;
    customsBdt: number;
    totalBdt: number;
    status: OrderStatus;
    /** Can't be paid until the customs charge is known. */
    customsPending: boolean;
    tracking?: { carrierName: string; trackingNumber: string; trackingUrl: string };
    /** The payment is being checked. */
    paymentReported: boolean;
    payment: PayableOrder;
    weight?: ParcelWeight;
    /** Refunds, and payments that may have arrived too late. */
    money?: MoneyBack;
  }[];
  totalBdt: number;
  payment: PaymentDetails;
  /** True when the orders belong to an account. */
  claimed: boolean;
  /** True when that account is the caller's. */
  yours: boolean;
};

/** An order or quote that staff enter for a customer in a chat. */
export type ChatOrderRequest = {
  customer: { name: string; phone: string; address: string; email?: string };
  channel: OrderChannel;
  items: {
    title: string;
    url: string;
    imageUrl: string;
    marketplace: string;
    priceJpy: number;
    quantity: number;
    category: string;
    /** Null when nothing was typed. */
    deliveryBdt: number | null;
    notes: string;
  }[];
};

type SharedLink = { totalBdt: number; url: string; waUrl: string; message: string };

export type CreatedChatOrder = SharedLink & {
  orderIds: string[];
  /** The orders were added to the customer's existing account. */
  existingAccount?: boolean;
  /** An earlier attempt succeeded, with different content. */
  isEarlier?: boolean;
};

/** What staff decide about an order found in a conversation. */
export type ChatDraftDecision =
  | { draftId: string; action: "approve" | "dismiss" }
  | { draftId: string; action: "done"; orderIds: string[] };

/** The orders made from an approved draft, and how to inform their customer. */
export type ApprovedChatDraft = {
  message?: string;
  phone?: string;
  orderIds?: string[];
  /** At today's prices, which can differ from the draft's. */
  totalBdt?: number;
  url?: string;
};

export type CreatedQuote = SharedLink & {
  id: string;
  quoteNumber: string;
  /** The number of items without a delivery price yet. */
  pendingDelivery: number;
  emailSent: boolean;
};

/** An order, or a request that can become one, as shown by public tracking. */
export type TrackedOrder = {
  /** Masked when the order was found by phone number. */
  ref: string;
  /**
   * The position among the parcels of one purchase, which share a number; absent for a single
   * parcel.
   */
  parcel?: { number: number; of: number };
  /** An `OrderKind`, or "request". */
  kind: string;
  /** An auction lot that is sent from within Bangladesh. */
  isLocal?: true;
  channel: string;
  /** What the order waits for or how it ended; "moving" in normal progress. */
  state:
    | "payment_due"
    | "quote"
    | "quoted"
    | "moving"
    | "delivered"
    | "cancelled"
    | "refunded"
    | "unavailable";
  /** The stage reached, as an index of `TRACK_STAGES`; negative for none. */
  stage: number;
  /** The payment is being checked. */
  paymentReported: boolean;
  cod: boolean;
  /** Can't be paid until the customs charge is known. */
  customsPending: boolean;
  placedAt: number;

  // Only in results for an order number.
  updatedAt?: number;
  /** `at` is 0 when the time isn't known. */
  steps?: { key: TrackStage; done: boolean; at: number }[];
  title?: string;
  quantity?: number;
  firstInitial?: string;
  /** The real weight costs more than the quote; the sum is only shown with the phone number. */
  hasExtra?: true;
  /** A courier has the parcel; the courier's name is only shown with the phone number. */
  hasCourier?: true;

  // Only in results for an order number with its phone number.
  courier?: { name: string; number: string; url: string };
  orderId?: string;
  totalBdt?: number;
  dueBdt?: number;
  /** Set while the order can be paid. */
  payment?: PayableOrder;
  weight?: ParcelWeight;
  /** Refunds, and payments that may have arrived too late. */
  money?: MoneyBack;
};

export type TrackingAnswer =
  | { ok: true; mode: "phone" | "ref"; phone: string; orders: TrackedOrder[] }
  | { ok: false; error: "rate_limited" | "invalid" };

/** The steps that staff take for a lot sold from Japan. */
export type JapanSellerStep =
  /** The item arrived and was checked. */
  | { action: "checked" }
  /** `requestId` tells a repeated request from a second payment. `refTrx` is the bank's reference. */
  | { action: "paid"; requestId?: string; refTrx?: string }
  /** Takes back "paid", which was recorded with the same `requestId`. */
  | { action: "not_paid"; requestId: string }
  /**
   * The delivery cost to Bangladesh, where no price list has it. A correction names the wrong
   * sum.
   */
  | { action: "delivery"; deliveryBdt: number; correctsBdt?: number };

/** The outcome of a call about a Cash on Delivery checkout. */
export type CodDecision = {
  /** From `codKeyOf`. */
  checkout: string;
  /** Only the team can read this. */
  note: string;
} & (
  | {
      action: "no_answer";
      /**
       * How many calls the caller has seen. More on record means that a colleague called in the
       * meantime.
       */
      callsKnown: number;
    }
  | { action: "confirm" }
  | { action: "cancel"; reason: CodCancelReason }
);

/** What staff do with money that belongs to no order. */
type ArrivedPaymentStep = {
  /** The id in `incomingPayments`. */
  paymentId: string;
} & (
  | {
      action: "sent_back";
      /** The transaction that returned the money. */
      refTrx: string;
    }
  | { action: "undo_sent_back" }
);

export type OrderOperations = {
  reportPayment: (report: PaymentReportRequest) => PaymentReportAnswer;
  advanceV4ShopOrderFulfillment: (move: FulfillmentRequest) => { ok: true } | Refusal;
  adminOrderAction: (request: OrderAction & { orderId: string }) => OrderActionAnswer;
  incomingPaymentAction: (step: ArrivedPaymentStep) => { ok: true };
  weighInAction: (request: WeighInRequest & { orderId: string }) => WeighInResult;
  orderPhotoAction: (photo: {
    orderId: string;
    /** A JPEG. */
    dataUrl: string;
    stage: "packed";
    caption: string;
  }) => { ok: true };
  japanSellerParcel: (step: JapanSellerStep & { orderId: string }) => { ok: true };
  codDeskAction: (decision: CodDecision) => { ok: true; already?: true };
  requestV4Return: (request: {
    orderId: string;
    reason: ReturnReason;
    details: string;
    photos: string[];
  }) => { ok: true };
  updateV4Return: (step: {
    orderId: string;
    action: ReturnAction;
    note: string;
    /** Tells a repeated request from a second refund. */
    requestId?: string;
  }) => { ok: true };
  trackOrders: (search: { q: string; phone?: string }) => TrackingAnswer;
  getChatOrderLink: (link: { token: string }) => ChatOrderLink;
  claimChatOrders: (link: { token: string }) => { ok: true };
  /** Sending the same `requestId` again, after a lost answer, doesn't order twice. */
  createChatOrder: (
    request: ChatOrderRequest & {
      requestId?: string;
      /** The conversation that the order comes from. */
      threadId?: string;
      /** Orders again, although somebody has just made an order from the conversation. */
      isAnother?: boolean;
    },
  ) => CreatedChatOrder;
  chatOrderDraftAction: (decision: ChatDraftDecision) => ApprovedChatDraft;
  createStaffQuote: (request: ChatOrderRequest) => CreatedQuote;
};
