/*
 * Decides what a shop parcel's delivery costs and whether the order may be paid on delivery. Both
 * answers come from the `shop` part of the pricing passed in.
 */
import { formatTaka } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import type { MasterPricingConfig } from "./master-pricing";

type ShopPricing = Pick<MasterPricingConfig, "shop">;

export type DeliveryZone = "inside_dhaka" | "outside_dhaka";

/**
 * Ignores case and outer spaces, so " Dhaka " is inside. A missing district or any other spelling
 * counts as outside.
 */
export const shopDeliveryZone = (district: string | null | undefined): DeliveryZone =>
  district?.trim().toLowerCase() === "dhaka" ? "inside_dhaka" : "outside_dhaka";

/** Returns the delivery price of one seller's parcel. */
export const shopDeliveryFee = (
  district: string | null | undefined,
  { shop }: ShopPricing,
): number =>
  shopDeliveryZone(district) === "inside_dhaka"
    ? shop.deliveryInsideDhakaBdt
    : shop.deliveryOutsideDhakaBdt;

/** Returns the reason why an order can't be paid on delivery; empty when it can. */
export function codAvailabilityMessage(totalBdt: number, { shop }: ShopPricing): Sentence {
  // Comes first, because the limit doesn't matter while Cash on Delivery is switched off.
  if (!shop.codEnabled)
    return {
      en: "Cash on Delivery is not available right now.",
      bn: "এখন ক্যাশ অন ডেলিভারি পাওয়া যাচ্ছে না।",
    };
  // A total equal to the limit is still accepted.
  return totalBdt > shop.codMaxBdt
    ? {
        en: `Cash on Delivery is available for orders up to ${formatTaka(shop.codMaxBdt)}.`,
        bn: `${formatTaka(shop.codMaxBdt)} পর্যন্ত অর্ডারে ক্যাশ অন ডেলিভারি পাওয়া যায়।`,
      }
    : "";
}
