import { roundHalfUp } from "../lib/money";
import { isBdMobile } from "../lib/phone";
import type { Sentence } from "../lib/sentence";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { codAvailabilityMessage, shopDeliveryFee } from "../pricing/shop-delivery";

export type SellerParcel<Line> = { sellerId: string; lines: Line[] };

/** Groups lines into one parcel per seller, and keeps their sequence. */
export function groupLinesBySeller<Line extends { sellerId: string }>(
  lines: readonly Line[],
): SellerParcel<Line>[] {
  const parcels = new Map<string, SellerParcel<Line>>();
  for (const line of lines) {
    const parcel = parcels.get(line.sellerId);
    if (parcel) parcel.lines.push(line);
    else parcels.set(line.sellerId, { sellerId: line.sellerId, lines: [line] });
  }
  return [...parcels.values()];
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

/** Zemora and the courier have to reach whoever pays on delivery. */
export const codPhoneProblem = (phone: string): Sentence =>
  isBdMobile(phone)
    ? ""
    : {
        en: "Cash on Delivery needs a Bangladeshi mobile number in the delivery address.",
        bn: "ক্যাশ অন ডেলিভারির জন্য ডেলিভারি ঠিকানায় বাংলাদেশের মোবাইল নম্বর লাগবে।",
      };
