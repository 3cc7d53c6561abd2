import { PRODUCT_DOMAIN } from "../../platform/settings";
import type { OrderChannel } from "../channels";
import type { TrackedOrder } from "../operations";
import { CHECKING_CUSTOMS, CHECKING_PAYMENT } from "../payable-orders";
import { TRACK_STAGES, type TrackStage } from "../track-stages";

/** For `t(...words)`. */
export type Words = readonly [en: string, bn: string];

const SHOP_STAGES: Record<TrackStage, Words> = {
  placed: ["Order placed", "অর্ডার হয়েছে"],
  paid: ["Payment received", "পেমেন্ট পেয়েছি"],
  prep: ["Packing your order", "প্যাক করা হচ্ছে"],
  shipped: ["With the courier", "কুরিয়ারের কাছে"],
  transit: ["On the way to you", "আপনার কাছে আসছে"],
  delivered: ["Delivered", "ডেলিভারি হয়েছে"],
};

const JAPAN_STAGES: Record<TrackStage, Words> = {
  ...SHOP_STAGES,
  prep: ["Buying in Japan", "জাপানে কেনা হচ্ছে"],
  shipped: ["Shipped from Japan", "জাপান থেকে পাঠানো হয়েছে"],
};

/** What a stage means for this order. */
export function trackStageLabel(
  stage: TrackStage,
  { kind, isLocal, cod }: Pick<TrackedOrder, "kind" | "isLocal" | "cod">,
): Words {
  if (stage === "paid" && cod) return ["Order confirmed", "অর্ডার কনফার্ম হয়েছে"];
  return (kind === "shop" || isLocal ? SHOP_STAGES : JAPAN_STAGES)[stage] ?? SHOP_STAGES.delivered;
}

/** Where the order stands, in one line. */
export function trackHeadline(order: TrackedOrder): Words {
  switch (order.state) {
    case "payment_due":
      if (order.customsPending) return CHECKING_CUSTOMS;
      return order.paymentReported ? CHECKING_PAYMENT : ["Waiting for payment", "পেমেন্টের অপেক্ষায়"];
    case "quote":
      return ["Zemora is checking the price", "Zemora দাম যাচাই করছে"];
    case "quoted":
      return ["Your price is ready", "পণ্যের দাম জানানো হয়েছে"];
    case "cancelled":
      return ["Cancelled", "বাতিল"];
    case "refunded":
      return ["Refunded", "টাকা ফেরত দেওয়া হয়েছে"];
    case "unavailable":
      return ["Not available to buy", "এখন কেনা যাচ্ছে না"];
    default:
      return trackStageLabel(TRACK_STAGES[Math.max(0, order.stage)] ?? "delivered", order);
  }
}

/** What follows "via". */
export const TRACK_CHANNEL_LABELS: Record<Exclude<OrderChannel, "other"> | "chat", Words> = {
  messenger: ["Messenger", "মেসেঞ্জার"],
  whatsapp: ["WhatsApp", "হোয়াটসঅ্যাপ"],
  instagram: ["Instagram", "ইনস্টাগ্রাম"],
  facebook: ["Facebook", "ফেসবুক"],
  phone: ["a phone call", "ফোন কল"],
  office: ["the office", "অফিস"],
  website: [PRODUCT_DOMAIN, PRODUCT_DOMAIN],
  chat: ["chat", "চ্যাট"],
};
