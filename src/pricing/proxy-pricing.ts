import { roundHalfUp } from "../lib/money";
import { ownValue } from "../lib/records";
import {
  CUSTOMS_CATEGORIES,
  DEFAULT_FEE_CATEGORIES,
  ELECTRONICS_CATEGORIES,
  VALUE_CATEGORIES,
} from "./categories";
import { isAuctionOrFleaSource } from "./item-source";
import type { FeePair, MasterPricingConfig } from "./master-pricing";
import {
  type DeliveryMode,
  deliveryModeFor,
  type ParcelInfo,
  unitDeliveryBdtFor,
} from "./proxy-delivery";

export const MAX_LINE_QUANTITY = 20;

/** An item from Japan with its quantity. */
export type ProxyLineInput = {
  /** The price of one unit. Numbers may be texts, as in forms and older records. */
  priceJpy: number | string;
  quantity: number | string;
  category: string;
  parcel?: ParcelInfo | null;
  /** The item's link or its shop's name. Auctions and flea markets have their own fee. */
  source?: string | null;
};

/** The price of a line. Null means that the delivery price isn't known yet. */
export type PricedProxyLine = {
  quantity: number;
  itemBdt: number;
  deliveryBdt: number | null;
  unitDeliveryBdt: number | null;
  deliveryMode: DeliveryMode;
  feeBdt: number;
  feePct: number;
  totalBdt: number;
  customsLikely: boolean;
  customsEstimateBdt: number | null;
};

/** Prices a line at the customers' rate; null when its price or the rate isn't valid. */
export function priceProxyLine(
  pricing: MasterPricingConfig,
  { priceJpy, quantity, category, parcel, source }: ProxyLineInput,
  rate: number,
): PricedProxyLine | null {
  const unitJpy = roundHalfUp(Number(priceJpy));
  if (!(unitJpy > 0 && rate > 0 && Number.isFinite(unitJpy * rate))) return null;

  const units = Math.min(Math.max(roundHalfUp(Number(quantity)) || 1, 1), MAX_LINE_QUANTITY);
  const itemBdt = roundHalfUp(unitJpy * rate) * units;
  const unitDeliveryBdt = unitDeliveryBdtFor(pricing, category, unitJpy, parcel, rate);
  const deliveryBdt = unitDeliveryBdt === null ? null : unitDeliveryBdt * units;
  const isAuctionOrFlea = isAuctionOrFleaSource(source);
  const feeBdt = proxyFeeBdtFor(pricing, category, itemBdt, unitJpy, isAuctionOrFlea);
  return {
    quantity: units,
    itemBdt,
    deliveryBdt,
    unitDeliveryBdt,
    deliveryMode: deliveryModeFor(pricing, category, unitJpy, parcel),
    feeBdt,
    feePct: proxyFeePctFor(pricing, category, unitJpy, isAuctionOrFlea),
    totalBdt: itemBdt + feeBdt + (deliveryBdt ?? 0),
    customsLikely: CUSTOMS_CATEGORIES.has(category),
    customsEstimateBdt: customsEstimateBdtFor(pricing, category, itemBdt),
  };
}

export function proxyFeePctFor(
  { proxy }: MasterPricingConfig,
  category: string,
  unitJpy: number,
  isAuctionOrFlea: boolean,
): number {
  if (isAuctionOrFlea) return proxy.auctionFeePct;
  const [normal, expensive] = feePairFor(proxy, category);
  return unitJpy > proxy.highValueJpy ? expensive : normal;
}

function feePairFor(
  { feePct, specialFeePct }: MasterPricingConfig["proxy"],
  category: string,
): FeePair {
  const special = ownValue(specialFeePct, category);
  if (special) return special;
  if (DEFAULT_FEE_CATEGORIES.has(category)) return specialFeePct.default;
  if (VALUE_CATEGORIES.has(category)) return feePct.value;
  return ELECTRONICS_CATEGORIES.has(category) ? feePct.electronics : feePct.everyday;
}

/** Returns the service fee of a whole line. */
const proxyFeeBdtFor = (
  pricing: MasterPricingConfig,
  category: string,
  itemBdt: number,
  unitJpy: number,
  isAuctionOrFlea: boolean,
): number =>
  Math.max(
    pricing.proxy.minFeeBdt,
    roundHalfUp((itemBdt * proxyFeePctFor(pricing, category, unitJpy, isAuctionOrFlea)) / 100),
  );

/** Null unless staff have set a customs percentage for electronics. */
function customsEstimateBdtFor(
  { proxy }: MasterPricingConfig,
  category: string,
  itemBdt: number,
): number | null {
  const percent = proxy.electronicsCustomsPct;
  return percent > 0 && ELECTRONICS_CATEGORIES.has(category)
    ? roundHalfUp((itemBdt * percent) / 100)
    : null;
}
