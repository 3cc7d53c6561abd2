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
  /** It is for the real weight of a parcel, not for the order's price. */
  isExtra?: boolean;
  /** Of the chat-order link on which the customer pays. */
  token?: string;
  /** With which public tracking has opened the orders. */
  phone?: string;
  method: ReportMethod;
  /** Transaction id or bank reference. */
  trxId: string;
  /** The number or account it was paid from; may be empty. */
  sender: string;
};

export type PaymentReportAnswer = {
  /** The money has arrived. */
  matched: boolean;
  /** It is the exact sum, so the orders are confirmed. */
  autoConfirmed: boolean;
  /** Still to be sent, because too little has arrived. */
  missingBdt: number;
};

export type FulfillmentRequest = {
  orderId: string;
  newStatus: OrderStatus;
  /** When the parcel is shipped. */
  tracking?: CarrierDetails;
  /** From staff. */
  note?: string;
};

export type ReturnAction = "cancel" | "accept" | "reject" | "approve" | "deny" | "refund";

/** The orders behind a chat-order link, as they are shown to whoever holds it. */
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
    /** Nobody may pay before the customs are known. */
    customsPending: boolean;
    tracking?: { carrierName: string; trackingNumber: string; trackingUrl: string };
    /** The payment is being checked. */
    paymentReported: boolean;
    payment: PayableOrder;
    weight?: ParcelWeight;
    /** That comes back, has come back or may have come too late. */
    money?: MoneyBack;
  }[];
  totalBdt: number;
  payment: PaymentDetails;
  /** The orders belong to an account. */
  claimed: boolean;
  /** They belong to the caller's. */
  yours: boolean;
};

/** What staff type to order or quote for somebody they chat with. */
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
    /** Null while not typed. */
    deliveryBdt: number | null;
    notes: string;
  }[];
};

type SharedLink = { totalBdt: number; url: string; waUrl: string; message: string };

export type CreatedChatOrder = SharedLink & {
  orderIds: string[];
  /** They went into an account that the customer had. */
  existingAccount?: boolean;
  /** An earlier try had gone through, which wanted something else. */
  isEarlier?: boolean;
};

/** What becomes of an order that was found in a conversation. */
export type ChatDraftDecision =
  | { draftId: string; action: "approve" | "dismiss" }
  | { draftId: string; action: "done"; orderIds: string[] };

/** The orders of an approved one, and how to tell their customer. */
export type ApprovedChatDraft = {
  message?: string;
  phone?: string;
  orderIds?: string[];
  /** At the prices of the day, which the draft may not have known. */
  totalBdt?: number;
  url?: string;
};

export type CreatedQuote = SharedLink & {
  id: string;
  quoteNumber: string;
  /** Items whose delivery is still to be priced. */
  pendingDelivery: number;
  emailSent: boolean;
};

/** An order, or a request that may become one, as public tracking tells of it. */
export type TrackedOrder = {
  /** Masked when it was found by phone. */
  ref: string;
  /** Its place among the parcels of one purchase, which have one number; absent for a single one. */
  parcel?: { number: number; of: number };
  /** An `OrderKind`, or "request". */
  kind: string;
  /** A lot that its seller sends from within Bangladesh. */
  isLocal?: true;
  channel: string;
  /** What it waits for or where it has ended; "moving" while it goes from stage to stage. */
  state:
    | "payment_due"
    | "quote"
    | "quoted"
    | "moving"
    | "delivered"
    | "cancelled"
    | "refunded"
    | "unavailable";
  /** How far it has come, as an index of `TRACK_STAGES`; negative for none. */
  stage: number;
  /** The payment is being checked. */
  paymentReported: boolean;
  cod: boolean;
  /** Nobody may pay before the customs are known. */
  customsPending: boolean;
  placedAt: number;

  // Only for those who know the order number.
  updatedAt?: number;
  /** `at` is 0 for a step whose time is not known. */
  steps?: { key: TrackStage; done: boolean; at: number }[];
  title?: string;
  quantity?: number;
  firstInitial?: string;
  /** Its real weight costs more than was quoted; how much opens with the phone number. */
  hasExtra?: true;
  /** A courier is on the way with it; who that is opens with the phone number. */
  hasCourier?: true;

  // Only for those who know the phone number on it too.
  courier?: { name: string; number: string; url: string };
  orderId?: string;
  totalBdt?: number;
  dueBdt?: number;
  /** While money can be sent for it. */
  payment?: PayableOrder;
  weight?: ParcelWeight;
  /** That comes back, has come back or may have come too late. */
  money?: MoneyBack;
};

export type TrackingAnswer =
  | { ok: true; mode: "phone" | "ref"; phone: string; orders: TrackedOrder[] }
  | { ok: false; error: "rate_limited" | "invalid" };

/** What staff do with a lot that was sold from Japan. */
export type JapanSellerStep =
  /** The item has come and is right, or its seller has the money. */
  | { action: "checked" | "paid" }
  /** What the way to Bangladesh costs, where no price list says it; a slip is named with its correction. */
  | { action: "delivery"; deliveryBdt: number; correctsBdt?: number };

/** What the call about a Cash on Delivery checkout has come to. */
export type CodDecision = {
  /** See `codKeyOf`. */
  checkout: string;
  /** For the team alone. */
  note: string;
} & (
  | {
      action: "no_answer";
      /** A call beyond these is a colleague's, who was faster. */
      callsKnown: number;
    }
  | { action: "confirm" }
  | { action: "cancel"; reason: CodCancelReason }
);

/** What staff do with money that belongs to no order. */
type ArrivedPaymentStep = {
  /** Of `incomingPayments`. */
  paymentId: string;
} & (
  | {
      action: "sent_back";
      /** Of the money that went back. */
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
  updateV4Return: (step: { orderId: string; action: ReturnAction; note: string }) => { ok: true };
  trackOrders: (search: { q: string; phone?: string }) => TrackingAnswer;
  getChatOrderLink: (link: { token: string }) => ChatOrderLink;
  claimChatOrders: (link: { token: string }) => { ok: true };
  /** Whoever tries again with the same `requestId`, because no answer has come, orders nothing twice. */
  createChatOrder: (request: ChatOrderRequest & { requestId?: string }) => CreatedChatOrder;
  chatOrderDraftAction: (decision: ChatDraftDecision) => ApprovedChatDraft;
  createStaffQuote: (request: ChatOrderRequest) => CreatedQuote;
};
