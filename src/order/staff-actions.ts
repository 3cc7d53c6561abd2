import type { RecordedPayment } from "./payments";
import type { PriceShare } from "./price-change";
import type { OrderStatus } from "./status";

/** The courier of a parcel, as typed. */
export type CarrierDetails = { carrierName: string; trackingNumber: string; trackingUrl?: string };

/** What staff can do with an order. */
export type OrderAction =
  | {
      action: "approve_payment";
      /** The sum that arrived for all orders of the payment. */
      receivedBdt: number;
      /** The payment's transaction; by default the one that the customer reported. */
      trxId?: string;
      /** Start the order although less arrived than is due. */
      acceptShort: boolean;
      /** The missing part was waived; otherwise it stays due. */
      isEnough?: boolean;
      note?: string;
    }
  | { action: "confirm_payment" }
  | { action: "confirm_customs"; customsBdt: number }
  | ({ action: "record_payment" } & RecordedPayment)
  /** Assigns money that arrived without an order to this one. */
  | { action: "place_payment"; paymentId: string }
  /** A payment that was reported for an order without a due sum wasn't found. */
  | { action: "payment_missing" }
  | { action: "void_payment"; paymentId: string; reason: string }
  | { action: "status"; newStatus: OrderStatus; tracking?: CarrierDetails }
  | {
      action: "adjust_price";
      newTotalBdt: number;
      /** The price that the staff member saw while typing; detects a colleague's change. */
      seenTotalBdt?: number;
      reason: string;
      /** The answer to `priceQuestion`. */
      share?: PriceShare;
    }
  | { action: "undo_approval"; reason: string }
  | {
      action: "undo_status";
      reason: string;
      /** The status that the caller saw, so that a double tap undoes only one step. */
      from?: OrderStatus;
    }
  | {
      action: "cancel";
      note?: string;
      /** The item is sold out in Japan, so even a paid order is cancelled. */
      isSoldOut?: boolean;
    }
  | {
      action: "refund";
      amountBdt: number;
      /** "wallet" refunds to the buyer's wallet now; "manual" records a refund already sent. */
      mode: "wallet" | "manual";
      reason: string;
      refTrx?: string;
    }
  | { action: "note"; text: string };

export type OrderActionAnswer = {
  ok: true;
  /** The order already had this status. */
  alreadyInStatus?: true;
  /** The payment was already approved. */
  already?: true;
  /** How many orders were approved together. */
  count?: number;
  /** The recorded sum, followed by the sums paid and due after it. */
  amountBdt?: number;
  paidBdt?: number;
  dueBdt?: number;
  /** The payment was enough to start the order. */
  confirmed?: boolean;
  /** What the voided payment had been recorded as. */
  undone?: string;
  statusNow?: OrderStatus;
};

/** For reasons that are required, such as for a changed price or an undone step. */
export const MIN_REASON_LENGTH = 3;

/** The back end cuts longer texts. */
export const MAX_REASON_LENGTH = 300;
export const MAX_STAFF_NOTE = 2_000;
export const MAX_PAYMENT_NOTE = 200;
export const MAX_REF_LENGTH = 60;

/** A shorter reference doesn't identify a payment. */
export const MIN_REF_LENGTH = 4;
