import { groupBy } from "../lib/group-by";
import { roundHalfUp } from "../lib/money";
import { isBdMobile } from "../lib/phone";
import type { Sentence } from "../lib/sentence";
import { counted } from "../lib/words";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { codAvailabilityMessage, shopDeliveryFee } from "../pricing/shop-delivery";

export type SellerParcel<Line> = { sellerId: string; lines: Line[] };

/** Groups lines into one parcel per seller, and keeps their sequence. */
export function groupLinesBySeller<Line extends { sellerId: string }>(
  lines: readonly Line[],
): SellerParcel<Line>[] {
  const parcels = groupBy(lines, ({ sellerId }) => sellerId);
  return [...parcels].map(([sellerId, own]) => ({ sellerId, lines: own }));
}

export type CheckoutTotals = {
  itemsBdt: number;
  discountBdt: number;
  parcels: number;
  deliveryPerParcelBdt: number;
  deliveryBdt: number;
  totalBdt: number;
  /** Why Cash on Delivery isn't possible; empty when it is. */
  codBlocked: Sentence;
};

/** The totals of a checkout. Discounts never reduce the delivery charge. */
export function checkoutTotals(
  items: number,
  discount: number,
  parcels: number,
  district: string | null | undefined,
  pricing: Pick<MasterPricingConfig, "shop">,
): CheckoutTotals {
  const itemsBdt = Math.max(0, roundHalfUp(items));
  const discountBdt = Math.min(itemsBdt, Math.max(0, roundHalfUp(discount)));
  const deliveryPerParcelBdt = shopDeliveryFee(district, pricing);
  const deliveryBdt = deliveryPerParcelBdt * Math.max(0, parcels);
  const totalBdt = itemsBdt - discountBdt + deliveryBdt;
  return {
    itemsBdt,
    discountBdt,
    parcels,
    deliveryPerParcelBdt,
    deliveryBdt,
    totalBdt,
    codBlocked: codAvailabilityMessage(totalBdt, pricing),
  };
}

/**
 * The most items that can wait for a buyer's payment. Otherwise one account could reserve
 * everything in the shop.
 */
const MAX_UNPAID_ITEMS = 300;

/** The same for buyers who have never paid for an order. */
const MAX_BEFORE_FIRST_PAYMENT = 30;

/** And after an order whose payment never came. Otherwise they could reserve them again. */
const MAX_AFTER_MISSED_PAYMENT = 5;

type Buyer = {
  hasPaid: boolean;
  hasMissedPayment: boolean;
  /** The number of items in earlier unpaid orders. */
  waitingItems: number;
};

/** Why a buyer can't order `newItems` before they pay; empty when that is possible. */
export function unpaidItemsProblem(
  newItems: number,
  { hasPaid, hasMissedPayment, waitingItems }: Buyer,
): Sentence {
  const mostOfNew = hasMissedPayment ? MAX_AFTER_MISSED_PAYMENT : MAX_BEFORE_FIRST_PAYMENT;
  const most = hasPaid ? MAX_UNPAID_ITEMS : mostOfNew;
  if (newItems + waitingItems <= most) return "";
  if (waitingItems > 0) {
    return {
      en: `You have unpaid orders with ${counted(waitingItems, "item")}. ${hasPaid ? "We" : "Until your first payment, we"} can keep ${most} items for you. Pay those orders or cancel them, then place this one.`,
      bn: `আপনার আগের অর্ডারের ${waitingItems}টি পণ্যের পেমেন্ট এখনো বাকি। ${hasPaid ? "" : "প্রথম পেমেন্টের আগে "}আমরা আপনার জন্য সর্বোচ্চ ${most}টি পণ্য রেখে দিতে পারি। আগের অর্ডারের পেমেন্ট করুন বা অর্ডার বাতিল করুন, তারপর এটি অর্ডার করুন।`,
    };
  }
  return hasMissedPayment && !hasPaid
    ? {
        en: `An earlier order has ended because its payment didn't come. Until your first payment, we can keep ${most} items for you. Order some of them now, and the rest after you have paid.`,
        bn: `পেমেন্ট না আসায় আপনার আগের একটি অর্ডার বাতিল হয়েছে। প্রথম পেমেন্টের আগে আমরা আপনার জন্য সর্বোচ্চ ${most}টি পণ্য রেখে দিতে পারি। এখন কিছু পণ্য অর্ডার করুন, বাকিগুলো পেমেন্টের পরে।`,
      }
    : {
        en: `${hasPaid ? "An order" : "A first order"} can have up to ${most} items. Order some of them now, and the rest after you have paid.`,
        bn: `${hasPaid ? "একটি" : "প্রথম"} অর্ডারে সর্বোচ্চ ${most}টি পণ্য নেওয়া যায়। এখন কিছু পণ্য অর্ডার করুন, বাকিগুলো পেমেন্টের পরে।`,
      };
}

/** Zemora and the courier have to reach whoever pays on delivery. */
export const codPhoneProblem = (phone: string): Sentence =>
  isBdMobile(phone)
    ? ""
    : {
        en: "Cash on Delivery needs a Bangladeshi mobile number in the delivery address.",
        bn: "ক্যাশ অন ডেলিভারির জন্য ডেলিভারি ঠিকানায় বাংলাদেশের মোবাইল নম্বর লাগবে।",
      };
