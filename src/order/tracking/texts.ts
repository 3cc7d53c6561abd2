/*
 * Holds the wording for the progress of an order in English and Bengali. The headline depends on
 * the state first; states without a sentence of their own fall through to the label of the current
 * stage. Stage labels come from one of two tables, chosen by the kind of order and whether it is
 * local.
 */
import { type Bilingual, untranslated } from "../../lib/sentence";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import type { OrderChannel } from "../channels";
import type { TrackedOrder } from "../operations";
import { CHECKING_CUSTOMS, CHECKING_PAYMENT } from "../payable-orders";
import { TRACK_STAGES, type TrackStage } from "../track-stages";

const SHOP_STAGES: Record<TrackStage, Bilingual> = {
  placed: { en: "Order placed", bn: "অর্ডার হয়েছে" },
  paid: { en: "Payment received", bn: "পেমেন্ট পেয়েছি" },
  prep: { en: "Packing your order", bn: "প্যাক করা হচ্ছে" },
  shipped: { en: "With the courier", bn: "কুরিয়ারের কাছে" },
  transit: { en: "On the way to you", bn: "আপনার কাছে আসছে" },
  delivered: { en: "Delivered", bn: "ডেলিভারি হয়েছে" },
};

/**
 * The spread has to come first, so that the two entries after it replace the shop's wording. The
 * other four stages read the same in both tables.
 */
const JAPAN_STAGES: Record<TrackStage, Bilingual> = {
  ...SHOP_STAGES,
  prep: { en: "Buying in Japan", bn: "জাপানে কেনা হচ্ছে" },
  shipped: { en: "Shipped from Japan", bn: "জাপান থেকে পাঠানো হয়েছে" },
};

/** The label of a stage, adapted to the kind of order. */
export function trackStageLabel(
  stage: TrackStage,
  { kind, isLocal, cod }: Pick<TrackedOrder, "kind" | "isLocal" | "cod">,
): Bilingual {
  // Comes before the table lookup because it applies to both tables: with `cod`, reaching this
  // stage doesn't mean that money has arrived.
  if (stage === "paid" && cod) return { en: "Order confirmed", bn: "অর্ডার কনফার্ম হয়েছে" };
  // A local order uses the shop's wording whatever its kind, so a local auction at "prep" reads
  // "Packing your order" and not "Buying in Japan".
  return (kind === "shop" || isLocal ? SHOP_STAGES : JAPAN_STAGES)[stage] ?? SHOP_STAGES.delivered;
}

/** The state of the order in one line. */
export function trackHeadline(order: TrackedOrder): Bilingual {
  switch (order.state) {
    case "payment_due":
      // Checked before the reported payment, so an order with both flags shows the customs text.
      if (order.customsPending) return CHECKING_CUSTOMS;
      return order.paymentReported
        ? CHECKING_PAYMENT
        : { en: "Waiting for payment", bn: "পেমেন্টের অপেক্ষায়" };
    case "quote":
      return { en: "Zemora is checking the price", bn: "Zemora দাম যাচাই করছে" };
    case "quoted":
      return { en: "Your price is ready", bn: "পণ্যের দাম জানানো হয়েছে" };
    case "cancelled":
      return { en: "Cancelled", bn: "বাতিল" };
    case "refunded":
      return { en: "Refunded", bn: "টাকা ফেরত দেওয়া হয়েছে" };
    case "unavailable":
      return { en: "Not available to buy", bn: "এখন কেনা যাচ্ছে না" };
    default:
      // Raises -1 to 0, which gives "Order placed". An index past the end of the list finds
      // nothing and falls back to "delivered".
      return trackStageLabel(TRACK_STAGES[Math.max(0, order.stage)] ?? "delivered", order);
  }
}

/** The channel names after the word "via". */
export const TRACK_CHANNEL_LABELS: Record<Exclude<OrderChannel, "other"> | "chat", Bilingual> = {
  messenger: { en: "Messenger", bn: "মেসেঞ্জার" },
  whatsapp: { en: "WhatsApp", bn: "হোয়াটসঅ্যাপ" },
  instagram: { en: "Instagram", bn: "ইনস্টাগ্রাম" },
  facebook: { en: "Facebook", bn: "ফেসবুক" },
  phone: { en: "a phone call", bn: "ফোন কল" },
  office: { en: "the office", bn: "অফিস" },
  website: untranslated(PRODUCT_DOMAIN),
  chat: { en: "chat", bn: "চ্যাট" },
};
