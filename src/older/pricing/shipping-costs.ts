/**
 * OLDER. The total of item, carrier, handling and delivery inside Bangladesh, for the older order
 * and quotation pages. It always uses the built-in table of `./tiered-pricing`.
 */
import { ownValue } from "../../lib/records";
import type { Bilingual } from "../../lib/sentence";
import { OFFICE_AREA } from "../../platform/operator";
import type { PricingCategory } from "../../pricing/categories";
import { LEGACY_TIER_CONFIG, legacyTieredPrice } from "./tiered-pricing";

export type BdDeliveryMethod = { label: Bilingual; cost: number };

/** Delivery inside Bangladesh, in Taka. */
export const BD_DELIVERY_METHODS = {
  hub_collect: {
    label: {
      en: `Hub Collect (${OFFICE_AREA.en} Office)`,
      bn: `হাব কালেক্ট (${OFFICE_AREA.bn} অফিস)`,
    },
    cost: 0,
  },
  courier_dhaka: {
    label: { en: "Courier - Inside Dhaka", bn: "কুরিয়ার - ঢাকার ভিতরে" },
    cost: 120,
  },
  courier_outside: {
    label: { en: "Courier - Outside Dhaka", bn: "কুরিয়ার - ঢাকার বাইরে" },
    cost: 250,
  },
  direct_delivery: {
    label: { en: "Direct Hand Delivery", bn: "সরাসরি হ্যান্ড ডেলিভারি" },
    cost: 500,
  },
} satisfies Record<string, BdDeliveryMethod>;

/** The item categories of older forms. */
const LEGACY_CATEGORY_KEYS: Record<string, PricingCategory> = {
  "Mobile / Smartphone": "mobile",
  Laptop: "laptop",
  Tablet: "tablet",
  Camera: "camera_body",
  "PlayStation / Console": "gaming_console",
  "Headphones / Audio": "headphones",
  Smartwatch: "watch",
  Clothing: "fashion",
  "Cosmetics / Skincare": "cosmetics",
  "Chocolate & Snacks": "default",
  Medicine: "supplements",
  Documents: "default",
  Shoes: "shoes",
  Jewelry: "jewelry",
  "Box / Package": "default",
  "Other Items": "default",
  Accessories: "accessories",
  Bags: "bags",
  Kitchenware: "kitchenware",
  Supplements: "supplements",
  Stationery: "stationery",
  Books: "books",
  "Sports Gear": "sports_gear",
  "Baby Products": "baby_products",
  "Home Appliance": "home_appliance",
  "Beauty Device": "beauty_device",
  "Figures & Anime": "figures_anime",
  "Pet Supplies": "pet_supplies",
};

/** Converts an older label to its category key. Keys stay as they are. */
export const categoryKeyForLabel = (label: string): string =>
  ownValue(LEGACY_CATEGORY_KEYS, label) ?? (label || "default");

export type ShippingCostInput = {
  itemPriceYen: number;
  itemCategory: string;
  /**
   * A key of `BD_DELIVERY_METHODS`. With any other text, the delivery inside Bangladesh isn't
   * included.
   */
  bdDeliveryMethod: string;
  /** The exchange rate in Taka per Yen. */
  jpyToBdt: number;
};

export type ShippingCost = {
  /**
   * In Yen, like `domesticShipping`, `carrierFee`, `serviceFee` and `totalYen`. The other amounts
   * are in Taka.
   */
  itemPrice: number;
  domesticShipping: 0;
  carrierFee: number;
  serviceFee: number;
  serviceTier: string;
  bdDelivery: number;
  totalYen: number;
  totalBdt: number;
  carrierBDT: number;
  handlingBDT: number;
  handlingRatePct: number;
  needsCustoms: boolean;
  isBig: boolean;
  breakdown: { label: string; yen: number; bdt: number }[];
};

export function calculateShippingCost({
  itemPriceYen,
  itemCategory,
  bdDeliveryMethod,
  jpyToBdt,
}: ShippingCostInput): ShippingCost {
  const { itemBDT, totalBDT, ...price } = legacyTieredPrice(
    itemPriceYen,
    categoryKeyForLabel(itemCategory),
    LEGACY_TIER_CONFIG,
    jpyToBdt,
  );
  const { carrierBDT, handlingBDT, handlingRatePct } = price;
  const bdDelivery = ownValue(BD_DELIVERY_METHODS, bdDeliveryMethod)?.cost ?? 0;
  const toYen = (taka: number) => (jpyToBdt > 0 ? taka / jpyToBdt : 0);
  const carrierFee = toYen(carrierBDT);
  const serviceFee = toYen(handlingBDT);
  return {
    ...price,
    itemPrice: itemPriceYen,
    domesticShipping: 0,
    carrierFee,
    serviceFee,
    serviceTier: `${handlingRatePct}%`,
    bdDelivery,
    totalYen: itemPriceYen + carrierFee + serviceFee,
    totalBdt: totalBDT + bdDelivery,
    breakdown: [
      { label: "Product Price", yen: itemPriceYen, bdt: itemBDT },
      { label: "Carrier Fee", yen: 0, bdt: carrierBDT },
      { label: `Zemora Handling (${handlingRatePct}%)`, yen: 0, bdt: handlingBDT },
      { label: "BD Delivery", yen: 0, bdt: bdDelivery },
    ],
  };
}
