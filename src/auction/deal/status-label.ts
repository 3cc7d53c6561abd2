import { ownValue } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { type OrderStatus, V4_ORDER_STATUS_LABELS } from "../../order/status";

const IN_BENGALI: Record<OrderStatus, string> = {
  awaiting_bkash_confirmation: "পেমেন্ট বাকি",
  awaiting_shurjopay: "পেমেন্ট বাকি",
  confirmed: "অর্ডার কনফার্ম হয়েছে",
  processing: "বিক্রেতা প্যাক করছেন",
  ready_to_ship: "পাঠানোর জন্য তৈরি",
  shipped: "পাঠানো হয়েছে",
  in_transit: "আপনার কাছে আসছে",
  delivered: "ডেলিভারি হয়েছে",
  completed: "সম্পন্ন",
  cancelled: "বাতিল",
  refunded: "টাকা ফেরত দেওয়া হয়েছে",
};

/** How an order stands, in English and in Bengali. */
export const statusWords = (status: string): Bilingual => ({
  en: ownValue<string>(V4_ORDER_STATUS_LABELS, status) ?? status,
  bn: ownValue<string>(IN_BENGALI, status) ?? status,
});
