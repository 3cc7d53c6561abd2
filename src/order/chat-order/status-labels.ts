import { CHECKING_PAYMENT } from "../payable-orders";
import type { OrderStatus } from "../status";

type StatusLabel = { words: readonly [en: string, bn: string]; color: string };

const AMBER = "text-shop-ink";
const GREEN = "text-success";
const BLUE = "text-proxy-ink";
const GREY = "text-console-muted";

const waiting: StatusLabel = {
  words: ["Waiting for payment", "পেমেন্টের অপেক্ষায়"],
  color: AMBER,
};

export const PAYMENT_BEING_CHECKED: StatusLabel = { words: CHECKING_PAYMENT, color: AMBER };

/** What each status means to somebody whose order was made in a chat. */
export const CHAT_ORDER_STATUS_LABELS: Record<OrderStatus, StatusLabel> = {
  awaiting_bkash_confirmation: waiting,
  awaiting_shurjopay: waiting,
  confirmed: {
    words: ["Paid — Zemora is buying it in Japan", "পেমেন্ট হয়েছে — Zemora জাপানে কিনছে"],
    color: GREEN,
  },
  processing: {
    words: ["Bought — preparing in Japan", "কেনা হয়েছে — জাপানে প্রস্তুত হচ্ছে"],
    color: GREEN,
  },
  ready_to_ship: {
    words: ["Packed — ready to send", "প্যাক করা হয়েছে — পাঠানোর জন্য তৈরি"],
    color: GREEN,
  },
  shipped: { words: ["On the way to Bangladesh", "বাংলাদেশের পথে"], color: BLUE },
  in_transit: { words: ["Out for delivery", "ডেলিভারির জন্য বের হয়েছে"], color: BLUE },
  delivered: { words: ["Delivered", "ডেলিভারি হয়েছে"], color: GREEN },
  completed: { words: ["Completed", "সম্পন্ন"], color: GREEN },
  cancelled: { words: ["Cancelled", "বাতিল"], color: GREY },
  refunded: { words: ["Refunded", "টাকা ফেরত দেওয়া হয়েছে"], color: GREY },
};
