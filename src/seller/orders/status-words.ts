/*
 * Turns an order's status into the words and colour the seller sees. A base look is found by
 * status, then overlaid with the wording for Cash on Delivery and for orders that ended unpaid,
 * and at the end missing list and action labels are filled in. The label function takes a bare
 * status and skips those overlays, so its text can differ from what the full look gives for the
 * same order.
 */
import { ownValue } from "../../lib/records";
import { type Bilingual, untranslated } from "../../lib/sentence";
import type { Order } from "../../order/order";
import { endedUnpaid } from "../../order/order-money";
import { isCodOrder } from "../../order/payment-methods";
import type { OrderStatus } from "../../order/status";
import type { SellerChipTone } from "./SellerChip";

type StatusLook = {
  tone: SellerChipTone;
  /** The label on the order's page. */
  page: Bilingual;
  /** The label in the list; `page` by default. */
  list?: Bilingual;
  /** The label of the row's link; "View" by default. */
  action?: Bilingual;
};

const WAITING = { en: "Waiting for payment", bn: "পেমেন্টের অপেক্ষায়" };
export const NOT_DELIVERED = { en: "Not delivered", bn: "ডেলিভারি হয়নি" };
const TRACK = { en: "Track", bn: "ট্র্যাক করুন" };

/**
 * The Record type makes the compiler demand a look for each status. An entry leaves out `list` or
 * `action` where the default will do: `delivered` has neither, so its row reads "Delivered" with
 * the link "View".
 */
const LOOKS: Record<OrderStatus, StatusLook> = {
  awaiting_bkash_confirmation: { tone: "amber", page: WAITING },
  awaiting_shurjopay: { tone: "amber", page: WAITING },
  confirmed: {
    tone: "yellow",
    page: {
      en: "Paid — ready to pack",
      bn: "পেমেন্ট হয়েছে — প্যাক করা যাবে",
    },
    list: {
      en: "Paid — pack it",
      bn: "পেমেন্ট হয়েছে — প্যাক করুন",
    },
    action: {
      en: "Start packing",
      bn: "প্যাক শুরু করুন",
    },
  },
  processing: {
    tone: "yellow",
    page: { en: "Packing", bn: "প্যাক হচ্ছে" },
    action: {
      en: "Finish packing",
      bn: "প্যাক শেষ করুন",
    },
  },
  ready_to_ship: {
    tone: "violet",
    page: {
      en: "Packed — hand to courier",
      bn: "প্যাক হয়েছে — কুরিয়ারে দিন",
    },
    list: {
      en: "Packed — ship it",
      bn: "প্যাক হয়েছে — পাঠান",
    },
    action: {
      en: "Ship now",
      bn: "এখন পাঠান",
    },
  },
  shipped: { tone: "blue", page: { en: "Shipped", bn: "পাঠানো হয়েছে" }, action: TRACK },
  in_transit: { tone: "blue", page: { en: "In transit", bn: "পথে আছে" }, action: TRACK },
  delivered: { tone: "green", page: { en: "Delivered", bn: "ডেলিভারি হয়েছে" } },
  completed: { tone: "green", page: { en: "Completed", bn: "শেষ হয়েছে" } },
  cancelled: { tone: "red", page: { en: "Cancelled", bn: "বাতিল" } },
  refunded: { tone: "red", page: { en: "Refunded", bn: "টাকা ফেরত দেওয়া হয়েছে" } },
};

/** Cash on Delivery orders are confirmed by phone first. */
const CASH_LOOKS: Partial<Record<OrderStatus, Partial<StatusLook>>> = {
  awaiting_bkash_confirmation: { page: { en: "Confirming by phone", bn: "ফোনে কনফার্ম হচ্ছে" } },
  confirmed: {
    page: {
      en: "Confirmed — ready to pack",
      bn: "কনফার্ম হয়েছে — প্যাক করা যাবে",
    },
    list: {
      en: "Confirmed — pack it",
      bn: "কনফার্ম হয়েছে — প্যাক করুন",
    },
  },
};

/**
 * Takes any string, so a status without an entry still gets a look: its raw text as the label, in
 * amber if it starts with "awaiting" and otherwise in blue.
 */
const lookOf = (status: string): StatusLook =>
  ownValue<StatusLook>(LOOKS, status) ?? {
    tone: status.startsWith("awaiting") ? "amber" : "blue",
    page: untranslated(status),
  };

/** The seller's label for a status, whatever the payment method. */
export const sellerStatusLabel = (status: string): Bilingual => lookOf(status).page;

/** The seller's label and colour for an order's status. */
export function sellerStatusLook(order: Order): Required<StatusLook> {
  // Later spreads win, so the order of these lines matters. A confirmed cash order keeps the
  // yellow tone and "Start packing" from LOOKS but reads "Confirmed — ready to pack".
  // NOT_DELIVERED comes last to replace either page label; tone and action stay. Spreading false
  // or undefined adds nothing.
  const look = {
    ...lookOf(order.status),
    ...(isCodOrder(order) && CASH_LOOKS[order.status]),
    ...(endedUnpaid(order) && { page: NOT_DELIVERED }),
  };
  // The defaults stand before the spread so that labels in `look` replace them. `list` falls back
  // to the page label after all overlays. A look must omit a key rather than set it to undefined,
  // because the spread would copy the undefined over the default.
  return { list: look.page, action: { en: "View", bn: "দেখুন" }, ...look };
}
