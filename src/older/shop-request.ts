/*
 * Defines a shop request and how it is read from Firestore. A table of field readers converts the
 * stored document, and the request's type is inferred from that table, so a new field is added in
 * one place. The status labels play a similar part: the status type comes from their keys, and the
 * sequence of the journey from the order of those keys. Moving a label therefore changes which
 * steps count as passed.
 */
import { collection } from "firebase/firestore";
import {
  documentOf,
  type FieldReader,
  flag,
  number,
  numberOrNull,
  orNull,
  type ReadBy,
  record,
  text,
  time,
} from "../lib/record-table";
import { asRecord, ownValue } from "../lib/records";
import { db } from "../platform/handles";
import type { PillStyle } from "../staff/kit/order-status";
import {
  AMBER,
  BLUE,
  CYAN,
  EMERALD,
  GREEN,
  GREY,
  INDIGO,
  ORANGE,
  RED,
  TEAL,
  VIOLET,
  YELLOW,
} from "../staff/kit/pill-colors";

/** The statuses of a request to buy something through a traveller, in sequence. */
const SHOP_REQUEST_STATUS_LABELS = {
  pending_quote: "Awaiting Quote",
  quote_sent: "Quote Sent",
  payment_pending: "Payment Pending",
  payment_confirmed: "Payment Confirmed ✅",
  finding_traveler: "Preparing Order",
  traveler_assigned: "Buying in Japan",
  item_purchased: "Item Purchased ✅",
  in_transit: "On the Way 🚀",
  arrived_at_hub: "At Dhaka Hub 📦",
  out_for_delivery: "Out for Delivery 🚚",
  delivered: "Delivered ✅",
  completed: "Completed ⭐",
  cancelled: "Cancelled ❌",
};

/**
 * A new label extends this type, and the badges then fail to compile until they have an entry for
 * it.
 */
export type ShopRequestStatus = keyof typeof SHOP_REQUEST_STATUS_LABELS;

/**
 * Looked up by the stored text, which may be a status that isn't listed. Such a status is shown as
 * it is, in grey.
 */
const SHOP_REQUEST_STATUS_BADGES: Record<ShopRequestStatus, Omit<PillStyle, "label">> = {
  pending_quote: GREY,
  quote_sent: BLUE,
  payment_pending: AMBER,
  payment_confirmed: TEAL,
  finding_traveler: VIOLET,
  traveler_assigned: INDIGO,
  item_purchased: CYAN,
  in_transit: BLUE,
  arrived_at_hub: ORANGE,
  out_for_delivery: YELLOW,
  delivered: GREEN,
  completed: EMERALD,
  cancelled: RED,
};

/** `<Pill {...shopRequestStyle(status)} />` */
export const shopRequestStyle = (status: string): PillStyle => ({
  label: ownValue<string>(SHOP_REQUEST_STATUS_LABELS, status) ?? status,
  ...(ownValue(SHOP_REQUEST_STATUS_BADGES, status) ?? GREY),
});

/**
 * Text keys keep the order in which they are written. "in_transit" is at 7 and "payment_pending"
 * at 2, so the first is past the second. A status that isn't in the list is at -1, which is past
 * nothing, and this is how cancelled requests are handled.
 */
const JOURNEY = Object.keys(SHOP_REQUEST_STATUS_LABELS).filter((status) => status !== "cancelled");

/** True when a request has passed this step. Cancelled requests have passed none. */
export const isPast = (status: string, step: ShopRequestStatus): boolean =>
  JOURNEY.indexOf(status) > JOURNEY.indexOf(step);

/** Reads a period such as "7-14 days". Older requests store it as two numbers. */
const estimate: FieldReader<string> = (stored) => {
  // Newer texts are kept unchanged. A stored minimum of 7 and maximum of 14 become "7-14 days",
  // and the text is empty if both are missing or 0.
  if (typeof stored === "string") return stored;
  const { min, max } = asRecord(stored);
  return min || max ? `${min ?? ""}-${max ?? ""} days` : "";
};

/**
 * Leaves out the Taka amounts of the item and of shipping in Japan, because `inTaka` derives them
 * again from the Yen amounts and the rate.
 */
const readQuote = record({
  exchangeRate: number(),
  itemPriceJPY: number(),
  japanShippingJPY: number(),
  carrierFeeBDT: number(),
  zemoraFeeBDT: number(),
  zemoraFeePercent: text(),
  bdDeliveryBDT: number(),
  customsBDT: number(),
  totalBDT: number(),
  validUntil: text(),
  estimatedDelivery: text(),
  notes: text(),
});

/** `shopOrders/{id}` */
const readShopRequest = record({
  status: text(),
  createdAt: time,
  updatedAt: time,

  customerName: text(),
  customerPhone: text(),
  customerEmail: text(),
  customerId: text(),

  productName: text(),
  productDescription: text(),
  productLink: text(),
  estimatedPriceJpy: numberOrNull,
  itemCategory: text(),
  isHighValue: flag,

  /** "collect" for collection at the office, otherwise the courier. */
  deliveryMethod: text(),
  bdDeliveryMethod: text(),
  deliveryDistrict: text(),
  deliveryCity: text(),
  deliveryAddress: text(),
  estimatedDelivery: estimate,

  quotedPriceJpy: numberOrNull,
  quotedPriceBdt: numberOrNull,
  exchangeRate: numberOrNull,
  zemoraFeeBdt: numberOrNull,
  deliveryFeeBdt: numberOrNull,
  totalAmountBdt: numberOrNull,
  quoteNotes: text(),
  quote: orNull(readQuote),

  paymentMethod: text(),
  paymentNumber: text(),
  paymentTransactionId: text(),
  paymentAmount: numberOrNull,

  travelerName: text(),
  travelerPhone: text(),
  purchasedPriceJpy: numberOrNull,
  courierName: text(),
  trackingNumber: text(),

  /** From older requests. New notes are stored where the customer can't read them. */
  adminNotes: text(),
});

/**
 * The ID is added separately because it is the document's name and not one of its stored fields.
 */
export type ShopRequest = ReadBy<typeof readShopRequest> & { id: string };

export const shopRequests = collection(db, "shopOrders");

export const toShopRequest = documentOf(readShopRequest);
