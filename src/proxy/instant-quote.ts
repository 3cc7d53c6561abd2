import { formatTaka } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import { isOversizedItem } from "../pricing/bulky-items";
import { linkSourceKind, type SourceKind } from "../pricing/item-source";
import type { MasterPricingConfig } from "../pricing/master-pricing";
import { type BasketSummary, summarizeProxyBasket } from "../pricing/proxy-basket";
import { perKgRateFor } from "../pricing/proxy-delivery";
import { type PricedProxyLine, priceProxyLine } from "../pricing/proxy-pricing";

export type InstantQuoteInput = {
  /** Per piece; null when unknown. */
  priceJpy: number | null;
  quantity: number;
  category: string;
  /** Taka per yen. */
  rate: number;
  /** The item's link or, without one, the shop's name. */
  source?: string;
  title?: string;
};

/** The automatic price of an item including delivery, as far as it can be calculated. */
export type InstantQuoteLine = Pick<
  PricedProxyLine,
  "quantity" | "itemBdt" | "deliveryBdt" | "deliveryMode" | "feeBdt" | "feePct" | "totalBdt"
> & {
  customsMayApply: boolean;
  /** The delivery price per kilogram. */
  perKgBdt: number;
  sourceKind: SourceKind;
  /** The item's name suggests that it is too large for a normal parcel. */
  bigItem: boolean;
  line: PricedProxyLine;
};

/** Removes the delivery price of large items, which have to be measured first. */
function weighed(line: PricedProxyLine): PricedProxyLine {
  const unpriced = { deliveryBdt: null, unitDeliveryBdt: null, deliveryMode: "weigh" as const };
  return { ...line, ...unpriced, totalBdt: line.itemBdt + line.feeBdt };
}

export function instantProxyQuote(
  pricing: MasterPricingConfig,
  { priceJpy, quantity, category, rate, source = "", title = "" }: InstantQuoteInput,
): InstantQuoteLine | null {
  const priced =
    priceJpy && priceProxyLine(pricing, { priceJpy, quantity, category, source }, rate);
  if (!priced) return null;
  const bigItem = isOversizedItem(title);
  const line = bigItem && priced.deliveryMode === "instant" ? weighed(priced) : priced;
  const { customsLikely, ...shown } = line;
  return {
    quantity: shown.quantity,
    itemBdt: shown.itemBdt,
    deliveryBdt: shown.deliveryBdt,
    deliveryMode: shown.deliveryMode,
    feeBdt: shown.feeBdt,
    feePct: shown.feePct,
    totalBdt: shown.totalBdt,
    customsMayApply: customsLikely,
    perKgBdt: perKgRateFor(pricing, bigItem ? "home_appliance" : category),
    sourceKind: linkSourceKind(source),
    bigItem,
    line,
  };
}

export type InstantQuoteSummary = BasketSummary & {
  /** The number of items with a price, followed by those without. */
  priced: number;
  unpriced: number;
};

/** The total of several items; null stands for an item without a price. */
export function summarizeInstantQuotes(
  pricing: MasterPricingConfig,
  quotes: readonly (InstantQuoteLine | null)[],
): InstantQuoteSummary {
  const lines = quotes.map((quote) => quote?.line ?? null);
  const priced = lines.filter(Boolean).length;
  return {
    ...summarizeProxyBasket(pricing, lines),
    priced,
    unpriced: lines.length - priced,
  };
}

export function instantDeliveryLabel({
  deliveryMode,
  deliveryBdt,
  perKgBdt,
}: InstantQuoteLine): Sentence {
  if (deliveryMode === "contact") return { en: "Zemora team confirms", bn: "Zemora জানাবে" };
  if (deliveryMode === "instant") return formatTaka(deliveryBdt ?? 0);
  const perKg = formatTaka(perKgBdt);
  return { en: `${perKg}/kg after weighing`, bn: `ওজন করার পর কেজিতে ${perKg}` };
}
