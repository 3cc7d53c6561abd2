import type { RecordedPayment } from "./payments";
import type { PriceShare } from "./price-change";
import type { OrderStatus } from "./status";

/** Who carries a parcel, as it was typed. */
export type CarrierDetails = { carrierName: string; trackingNumber: string; trackingUrl?: string };

/** What staff do with an order, each with what it needs to be told. */
export type OrderAction =
  | {
      action: "approve_payment";
      /** What they see in the account, for all the orders of the payment. */
      receivedBdt: number;
      /** Of the payment; what the customer has reported unless given. */
      trxId?: string;
      /** It is less than what is due, and they begin the order all the same. */
      acceptShort: boolean;
      /** The missing part was agreed with the customer; otherwise it stays due. */
      isEnough?: boolean;
      note?: string;
    }
  | { action: "confirm_payment" }
  | { action: "confirm_customs"; customsBdt: number }
  | ({ action: "record_payment" } & RecordedPayment)
  /** Money that has arrived without an order, named by its record, is this order's. */
  | { action: "place_payment"; paymentId: string }
  /** What the customer has reported for an order that waits for no money was not found. */
  | { action: "payment_missing" }
  | { action: "void_payment"; paymentId: string; reason: string }
  | { action: "status"; newStatus: OrderStatus; tracking?: CarrierDetails }
  | {
      action: "adjust_price";
      newTotalBdt: number;
      /** The price that stood there when it was typed: a colleague may have changed it since. */
      seenTotalBdt?: number;
      reason: string;
      /** The answer to its `priceQuestion`. */
      share?: PriceShare;
    }
  | { action: "undo_approval"; reason: string }
  | {
      action: "undo_status";
      reason: string;
      /** Where the order stood for whoever takes the step back: pressed twice, it goes back once. */
      from?: OrderStatus;
    }
  | {
      action: "cancel";
      note?: string;
      /** It can't be bought in Japan any more, so that also a paid order ends. */
      isSoldOut?: boolean;
    }
  | {
      action: "refund";
      amountBdt: number;
      /** Into the buyer's wallet now, or sent by hand before. */
      mode: "wallet" | "manual";
      reason: string;
      refTrx?: string;
    }
  | { action: "note"; text: string };

export type OrderActionAnswer = {
  ok: true;
  /** Somebody had done it before. */
  alreadyInStatus?: true;
  /** Somebody had approved the payment before. */
  already?: true;
  /** Orders that were approved together. */
  count?: number;
  /** Of a recorded payment, and what is paid and due after it. */
  amountBdt?: number;
  paidBdt?: number;
  dueBdt?: number;
  /** The payment has begun the order. */
  confirmed?: boolean;
  /** What a voided payment was. */
  undone?: string;
  statusNow?: OrderStatus;
};

/** So long a reason must be for what changes money or takes a step back. */
export const MIN_REASON_LENGTH = 3;

/** What is longer would be cut. */
export const MAX_REASON_LENGTH = 300;
export const MAX_STAFF_NOTE = 2_000;
export const MAX_PAYMENT_NOTE = 200;
export const MAX_REF_LENGTH = 60;

/** Shorter ones name no payment. */
export const MIN_REF_LENGTH = 4;
