import { roundHalfUp } from "../lib/money";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import type { PickPriceOffer } from "../pricing/PickPrice";
import { type PricedProxyLine, priceProxyLine } from "../pricing/proxy-pricing";
import type { DailyItem } from "./daily-item";
import { type PickDiscount, pickDiscountBdt } from "./pick-discount";

/** The facts about an item that affect its price. An item that staff haven't listed has none. */
export type PickFacts = {
  weightKg: number | null;
  lengthCm: number | null;
  widthCm: number | null;
  heightCm: number | null;
  junk: boolean;
  withBox: boolean;
  teamDeliveryBdt: number | null;
  /** The item's link or the name of its shop. */
  source: string | null;
  domesticShippingJpy: number | null;
};

export type PickOfferInput = PickFacts & {
  priceJPY: number;
  category: string;
  discount: PickDiscount | null;
  bdMarketBDT: number | null;
};

/** The current price of a quantity of an item from Japan, in whole Taka. */
export type PickOffer = PickPriceOffer & {
  line: PricedProxyLine;
  /** The seller's shipping within Japan, included in the price. */
  domesticBdt: number;
};

/** Larger values are ignored as typing errors. */
export const MAX_DOMESTIC_JPY = 50_000;

type DescribedPick = Omit<PickFacts, "source"> & Pick<DailyItem, "link" | "marketplace">;

export function pickPricingInputs(pick: DescribedPick | null | undefined): PickFacts {
  const shipping = roundHalfUp(pick?.domesticShippingJpy ?? 0);
  return {
    weightKg: pick?.weightKg || null,
    lengthCm: pick?.lengthCm || null,
    widthCm: pick?.widthCm || null,
    heightCm: pick?.heightCm || null,
    junk: pick?.junk ?? false,
    withBox: pick?.withBox ?? false,
    teamDeliveryBdt: pick?.teamDeliveryBdt || null,
    source: pick?.link || pick?.marketplace || null,
    domesticShippingJpy: shipping >= 1 && shipping <= MAX_DOMESTIC_JPY ? shipping : null,
  };
}

/** A delivery price set by staff replaces the pricing rules. */
function withTeamDelivery(line: PricedProxyLine, teamDeliveryBdt: number | null): PricedProxyLine {
  const unitDeliveryBdt = roundHalfUp(teamDeliveryBdt ?? 0);
  if (unitDeliveryBdt <= 0) return line;
  const deliveryBdt = unitDeliveryBdt * line.quantity;
  const totalBdt = line.itemBdt + line.feeBdt + deliveryBdt;
  return { ...line, deliveryMode: "instant", unitDeliveryBdt, deliveryBdt, totalBdt };
}

/** The price in shops in Bangladesh and the saving, if those are more expensive. */
function comparison(priceBdt: number, marketBdt: number) {
  if (marketBdt <= priceBdt) return { bdMarketBdt: null, saveVsBdPct: 0 };
  const saveVsBdPct = roundHalfUp(((marketBdt - priceBdt) / marketBdt) * 100);
  return { bdMarketBdt: marketBdt, saveVsBdPct };
}

/**
 * The price at the customer's exchange rate; null when the item's price or the rate is invalid.
 */
export function computePickOffer(
  pricing: MasterPricingConfig,
  input: PickOfferInput,
  rate: number,
  quantity = 1,
  now = Date.now(),
): PickOffer | null {
  const { priceJPY, category, discount, bdMarketBDT, teamDeliveryBdt, source } = input;
  const priced = priceProxyLine(
    pricing,
    { priceJpy: priceJPY, quantity, category: category || "default", parcel: input, source },
    rate,
  );
  if (!priced) return null;

  const delivered = withTeamDelivery(priced, teamDeliveryBdt);
  const domesticBdt = roundHalfUp((input.domesticShippingJpy ?? 0) * rate);
  const line = {
    ...delivered,
    itemBdt: delivered.itemBdt + domesticBdt,
    totalBdt: delivered.totalBdt + domesticBdt,
  };
  const regularBdt = line.totalBdt;
  const discountBdt = pickDiscountBdt(discount, regularBdt, line.quantity, now);
  const priceBdt = regularBdt - discountBdt;
  const instant = line.deliveryMode === "instant" && line.deliveryBdt !== null;
  // A price without delivery can't be compared with a local shop's price.
  const marketBdt = instant ? roundHalfUp(bdMarketBDT ?? 0) * line.quantity : 0;
  return {
    line,
    regularBdt,
    priceBdt,
    discountBdt,
    percentOff: discountBdt > 0 ? Math.max(1, roundHalfUp((discountBdt / regularBdt) * 100)) : 0,
    ...comparison(priceBdt, marketBdt),
    instant,
    domesticBdt,
  };
}

/** The price fields stored when an item is saved, for sorting and filtering lists. */
export const storedPrices = ({ line, priceBdt, instant }: PickOffer) => ({
  itemBDT: line.itemBdt,
  carrierBDT: line.deliveryBdt ?? 0,
  handlingBDT: line.feeBdt,
  totalBDT: priceBdt,
  buyNow: instant,
});
