/*
 * Gives each order status the words and text colour that chat customers see. The table is typed by
 * OrderStatus, so a new status won't compile until it has a label here.
 */
import type { Bilingual } from "../../lib/sentence";
import { CHECKING_PAYMENT } from "../payable-orders";
import type { OrderStatus } from "../status";

type StatusLabel = { words: Bilingual; color: string };

const AMBER = "text-shop-ink";
const GREEN = "text-success";
const BLUE = "text-proxy-ink";
const GREY = "text-console-muted";

/**
 * Shared by both awaiting statuses, so a customer reads the same words whichever payment method
 * the order waits on.
 */
const waiting: StatusLabel = {
  words: { en: "Waiting for payment", bn: "পেমেন্টের অপেক্ষায়" },
  color: AMBER,
};

/**
 * Kept outside the table because a payment being checked is not an order status of its own: code
 * that shows it must choose it in place of the status label. Its words are shared with
 * payable-orders.
 */
export const PAYMENT_BEING_CHECKED: StatusLabel = { words: CHECKING_PAYMENT, color: AMBER };

/** Status labels for customers whose order was made in a chat. */
export const CHAT_ORDER_STATUS_LABELS: Record<OrderStatus, StatusLabel> = {
  awaiting_bkash_confirmation: waiting,
  awaiting_shurjopay: waiting,
  confirmed: {
    words: { en: "Paid — Zemora is buying it in Japan", bn: "পেমেন্ট হয়েছে — Zemora জাপানে কিনছে" },
    color: GREEN,
  },
  processing: {
    words: { en: "Bought — preparing in Japan", bn: "কেনা হয়েছে — জাপানে প্রস্তুত হচ্ছে" },
    color: GREEN,
  },
  ready_to_ship: {
    words: { en: "Packed — ready to send", bn: "প্যাক করা হয়েছে — পাঠানোর জন্য তৈরি" },
    color: GREEN,
  },
  shipped: { words: { en: "On the way to Bangladesh", bn: "বাংলাদেশের পথে" }, color: BLUE },
  in_transit: { words: { en: "Out for delivery", bn: "ডেলিভারির জন্য বের হয়েছে" }, color: BLUE },
  delivered: { words: { en: "Delivered", bn: "ডেলিভারি হয়েছে" }, color: GREEN },
  completed: { words: { en: "Completed", bn: "সম্পন্ন" }, color: GREEN },
  cancelled: { words: { en: "Cancelled", bn: "বাতিল" }, color: GREY },
  refunded: { words: { en: "Refunded", bn: "টাকা ফেরত দেওয়া হয়েছে" }, color: GREY },
};
