/*
 * Turns an order into the tone, headline and detail that its buyer reads, in English and Bengali.
 * shopOrderStatus takes the first case that fits: cancelled, ended without payment, refunded,
 * unpaid, delivered, and otherwise on the way. Unpaid orders go on to unpaidStage. Orders on the
 * way take both texts from the Japan tables if their kind is "proxy"; others get an estimated
 * arrival as headline and a line from WAY as detail. The caller passes in the current time, which
 * matters only for that estimate.
 */
import { formatShortBengaliDate, formatShortDate } from "../lib/dhaka-dates";
import { ownValue } from "../lib/records";
import type { Bilingual, Sentence } from "../lib/sentence";
import { DAY_MS } from "../lib/time";
import { eitherOf } from "../lib/words";
import { CANCEL_REASON_TEXTS } from "./cancel-reasons";
import { estimateDelivery, formatDeliveryRange } from "./delivery-estimate";
import { refundText } from "./money-back";
import type { Order } from "./order";
import { endedUnpaid } from "./order-money";
import {
  CHECKING_CUSTOMS,
  CHECKING_PAYMENT,
  isHeldForCustoms,
  isPaymentBeingChecked,
} from "./payable-orders";
import { isCodOrder, TRANSFER_METHOD_NAMES } from "./payment-methods";
import {
  DELIVERED_ORDER_STATUSES,
  isAt,
  type ORDER_STATUSES_ON_THE_WAY,
  type OrderStatus,
  type StatusTable,
  UNPAID_ORDER_STATUSES,
  WITH_COURIER_STATUSES,
} from "./status";

/** The state of an order, as shown to its buyer. */
export type ShopOrderStage = {
  /**
   * "pay" is the one tone that asks the buyer to act. On the way, "progress" changes to "shipped"
   * once the courier has the parcel.
   */
  tone: "pay" | "wait" | "progress" | "shipped" | "done" | "ended";
  headline: Sentence;
  detail: Sentence;
};

/** When an order first reached a status; 0 if it never did. */
export const statusReachedAt = (
  { fulfillmentHistory }: Pick<Order, "fulfillmentHistory">,
  status: OrderStatus,
): number => fulfillmentHistory.find(({ newStatus }) => newStatus === status)?.at ?? 0;

/**
 * A payment time of 0 counts as missing, and the first "confirmed" in the history is used instead.
 * The result is 0 if neither exists.
 */
export const confirmedAtOf = (order: Order): number =>
  order.paymentConfirmedAt || statusReachedAt(order, "confirmed");

/**
 * The time from the tracking wins over the history. An order can reach "completed" without a
 * recorded "delivered", so that step is the last resort; 0 means that no time is known.
 */
export const deliveredAtOf = (order: Order): number =>
  order.tracking?.deliveredAt ||
  statusReachedAt(order, "delivered") ||
  statusReachedAt(order, "completed");

/**
 * The order of the checks matters: each earlier case is one in which the buyer must not be asked
 * to transfer money now.
 */
function unpaidStage(order: Order): ShopOrderStage {
  if (isCodOrder(order)) {
    return {
      tone: "wait",
      headline: { en: "Confirming your order", bn: "অর্ডার কনফার্ম করা হচ্ছে" },
      detail: {
        en: "Zemora will call you to confirm. Pay the courier in cash on delivery.",
        bn: "কনফার্ম করতে Zemora আপনাকে ফোন করবে। পণ্য হাতে পেয়ে কুরিয়ারকে ক্যাশে টাকা দিন।",
      },
    };
  }
  // Comes before the payment texts because the total can still change; the buyer would otherwise
  // be told to pay a sum that isn't final.
  if (isHeldForCustoms(order)) {
    return {
      tone: "wait",
      headline: CHECKING_CUSTOMS,
      detail: {
        en: "Please don’t pay yet. We message you the final total, then you can pay.",
        bn: "এখনই টাকা পাঠাবেন না। মোট কত দিতে হবে জানাব, তারপর পেমেন্ট করবেন।",
      },
    };
  }
  // Once a payment is being checked, the request to pay must disappear, or the buyer might pay
  // twice.
  return isPaymentBeingChecked(order)
    ? {
        tone: "wait",
        headline: CHECKING_PAYMENT,
        detail: {
          en: "We received your transaction ID and are matching the payment.",
          bn: "আপনার ট্রানজেকশন আইডি পেয়েছি, টাকা মিলিয়ে দেখছি।",
        },
      }
    : {
        tone: "pay",
        headline: { en: "Waiting for payment", bn: "পেমেন্টের অপেক্ষায়" },
        detail: {
          en: `Pay with ${eitherOf(TRANSFER_METHOD_NAMES.en)}, then enter the transaction ID.`,
          bn: `${eitherOf(TRANSFER_METHOD_NAMES.bn, "বা")} দিয়ে পেমেন্ট করে ট্রানজেকশন আইডি দিন।`,
        },
      };
}

/** The delivery dates estimated at payment, until they have passed. */
function arrivalHeadline(order: Order, now: number): Sentence {
  // Falls back from the confirmation to the creation of the order, then to now. An estimate from a
  // time of 0 would lie far in the past and read "Arriving soon" at once.
  const { earliest, latest } = estimateDelivery(confirmedAtOf(order) || order.createdAt || now);
  // The dates stay for one day beyond the latest arrival. With a latest arrival at noon on the
  // 21st, they are shown until noon on the 22nd, inclusive.
  return latest + DAY_MS >= now
    ? {
        en: `Arriving ${formatDeliveryRange(earliest, latest)}`,
        bn: `ডেলিভারি: ${formatDeliveryRange(earliest, latest, true)}`,
      }
    : { en: "Arriving soon", bn: "শিগগিরই ডেলিভারি পাবেন" };
}

/**
 * These texts have no closing mark, because wayDetail first adds the courier's name where there is
 * one and then the full stop or "।".
 */
const WAY: StatusTable<typeof ORDER_STATUSES_ON_THE_WAY, Bilingual> = {
  confirmed: {
    en: "Order confirmed — the seller will pack it soon",
    bn: "অর্ডার কনফার্ম হয়েছে, বিক্রেতা শিগগিরই প্যাক করবেন",
  },
  processing: {
    en: "The seller is preparing your parcel",
    bn: "বিক্রেতা আপনার পার্সেল প্যাক করছেন",
  },
  ready_to_ship: {
    en: "Packed — handing to the courier",
    bn: "প্যাক করা হয়েছে, এবার কুরিয়ারকে দেওয়া হবে",
  },
  shipped: { en: "Shipped", bn: "পার্সেল পাঠানো হয়েছে" },
  in_transit: { en: "On the way", bn: "পার্সেল আপনার কাছে আসছে" },
};

/**
 * Whole sentences, closing marks included: they are shown as they stand, without a courier's name
 * or estimated dates.
 */
const JAPAN_WAY: StatusTable<
  typeof ORDER_STATUSES_ON_THE_WAY,
  [headline: Sentence, detail: Sentence]
> = {
  confirmed: [
    { en: "We are buying it in Japan", bn: "আমরা এটি জাপানে কিনছি" },
    {
      en: "Your payment is confirmed. We tell you as soon as we have it.",
      bn: "আপনার পেমেন্ট কনফার্ম হয়েছে। কেনা হলেই জানাব।",
    },
  ],
  processing: [
    { en: "Bought in Japan", bn: "জাপানে কেনা হয়েছে" },
    {
      en: "It comes to our office in Japan, where we check, weigh and pack it.",
      bn: "এটি আমাদের জাপান অফিসে আসছে। সেখানে দেখে, ওজন করে প্যাক করব।",
    },
  ],
  ready_to_ship: [
    { en: "Ready to leave Japan", bn: "জাপান থেকে রওনা হওয়ার জন্য তৈরি" },
    {
      en: "It is packed for the next flight to Bangladesh.",
      bn: "বাংলাদেশের পরের ফ্লাইটের জন্য প্যাক করা হয়েছে।",
    },
  ],
  shipped: [
    { en: "On its way from Japan", bn: "জাপান থেকে আসছে" },
    { en: "It has left Japan for Bangladesh.", bn: "জাপান থেকে বাংলাদেশে রওনা হয়েছে।" },
  ],
  in_transit: [
    { en: "Arrived in Bangladesh", bn: "বাংলাদেশে পৌঁছেছে" },
    { en: "It is on the way to your door.", bn: "এখন আপনার ঠিকানায় যাচ্ছে।" },
  ],
};

/** From the arrival at the office in Japan until the parcel is packed. */
const AT_JAPAN_OFFICE: [headline: Sentence, detail: Sentence] = [
  { en: "At our office in Japan", bn: "আমাদের জাপান অফিসে পৌঁছেছে" },
  { en: "We check, weigh and pack it there.", bn: "সেখানে দেখে, ওজন করে প্যাক করছি।" },
];

/**
 * Null sends the caller on to the shop texts. The arrival at the office only changes the text
 * during "processing"; from "ready_to_ship" on, the table applies again even though japanArrivedAt
 * is still set.
 */
function japanWay({ kind, status, japanArrivedAt }: Order) {
  if (kind !== "proxy") return null;
  return status === "processing" && japanArrivedAt > 0 ? AT_JAPAN_OFFICE : JAPAN_WAY[status];
}

function wayDetail({ status, tracking }: Order): Sentence {
  const isWithCourier = isAt(WITH_COURIER_STATUSES, { status });
  // The name is used only once the parcel is with the courier, even if the tracking has it
  // earlier. The empty string matters: false or undefined would be printed into the sentences
  // below.
  const carrier = (isWithCourier && tracking?.carrierName) || "";
  // A status without a text of its own reads as confirmed.
  const { en, bn } = WAY[status] ?? WAY.confirmed;
  // For a shipped order with the carrier "Zem" this gives "Shipped with Zem."; without a carrier,
  // "Shipped."
  return {
    en: `${en}${carrier && ` with ${carrier}`}.`,
    bn: `${bn}${carrier && ` (${carrier})`}।`,
  };
}

/**
 * Ended orders are handled first, so the later cases can take it that the order still stands or
 * was delivered.
 */
export function shopOrderStatus(order: Order, now: number): ShopOrderStage {
  if (order.status === "cancelled") {
    // Looks only at the table's own keys, so a stored reason such as "constructor" finds nothing
    // and the plain sentence is used.
    const reason = ownValue<Sentence>(CANCEL_REASON_TEXTS, order.cancelReason);
    const cancelled = { en: "This order was cancelled.", bn: "অর্ডারটি বাতিল হয়েছে।" };
    // What happens to the buyer's money comes before the reason for the cancellation, and the
    // plain sentence is left for orders with neither.
    const detail = refundText(order) ?? reason ?? cancelled;
    return { tone: "ended", headline: { en: "Cancelled", bn: "বাতিল" }, detail };
  }
  // Must come before the check for "refunded": these orders have that status too, and the buyer
  // would read that money was returned although none was paid.
  if (endedUnpaid(order)) {
    return {
      tone: "ended",
      headline: { en: "Not delivered", bn: "ডেলিভারি হয়নি" },
      detail: {
        en: "This order has ended, and you paid nothing for it.",
        bn: "অর্ডারটি বাতিল হয়েছে। এর জন্য আপনি কোনো টাকা দেননি।",
      },
    };
  }
  if (order.status === "refunded") {
    return {
      tone: "ended",
      headline: { en: "Refunded", bn: "রিফান্ড" },
      detail: {
        en: "The money for this order was returned.",
        bn: "এই অর্ডারের টাকা ফেরত দেওয়া হয়েছে।",
      },
    };
  }
  if (isAt(UNPAID_ORDER_STATUSES, order)) return unpaidStage(order);
  if (isAt(DELIVERED_ORDER_STATUSES, order)) {
    // May be 0 for a delivered order without any recorded time; the headline then leaves the date
    // out instead of showing one from 1970.
    const deliveredAt = deliveredAtOf(order);
    return {
      tone: "done",
      headline: deliveredAt
        ? {
            en: `Delivered ${formatShortDate(deliveredAt)}`,
            bn: `ডেলিভারি হয়েছে: ${formatShortBengaliDate(deliveredAt)}`,
          }
        : { en: "Delivered", bn: "ডেলিভারি হয়েছে" },
      detail: { en: "Package was handed to you.", bn: "পার্সেল আপনার হাতে পৌঁছেছে।" },
    };
  }
  // Worked out before the split so that parcels from Japan and from shops change their tone at the
  // same statuses.
  const tone = isAt(WITH_COURIER_STATUSES, order) ? "shipped" : "progress";
  const fromJapan = japanWay(order);
  if (fromJapan) return { tone, headline: fromJapan[0], detail: fromJapan[1] };
  return {
    tone,
    headline: arrivalHeadline(order, now),
    detail: wayDetail(order),
  };
}
