/** OLDER. Prices the lines of a quotation with the older prices while staff write it. */
import type { QuotationLine } from "../../documents/quotation";
import { roundHalfUp } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { randomCharacters } from "../../lib/random";
import { parseTypedNumber } from "../../lib/typed-numbers";
import { calculateShippingCost } from "../pricing/shipping-costs";
import {
  bagSharePrice,
  DEFAULT_WEIGHT_PRICING,
  type WeightPricingConfig,
} from "../pricing/weight-pricing";

/**
 * The builder's categories. `priced` is the category whose older price applies. The last one is
 * for everything else.
 */
export const QUOTE_CATEGORIES = [
  { value: "phone", label: "📱 Phone", priced: "Mobile / Smartphone" },
  { value: "laptop", label: "💻 Laptop", priced: "Laptop" },
  { value: "ipad", label: "📟 iPad / Tablet", priced: "Tablet" },
  { value: "gaming", label: "🎮 Gaming", priced: "PlayStation / Console" },
  { value: "camera", label: "📷 Camera", priced: "Camera" },
  { value: "watch", label: "⌚ Watch", priced: "Smartwatch" },
  { value: "cosmetics", label: "✨ Cosmetics", priced: "Cosmetics / Skincare" },
  { value: "shoes", label: "👟 Shoes", priced: "Shoes" },
  { value: "other", label: "📦 Other", priced: "Other Items" },
] as const;

type QuoteCategoryRow = (typeof QUOTE_CATEGORIES)[number];

export type QuoteCategory = QuoteCategoryRow["value"];

const OTHER = QUOTE_CATEGORIES[QUOTE_CATEGORIES.length - 1] as QuoteCategoryRow;

export const quoteCategory = (value: string): QuoteCategoryRow =>
  QUOTE_CATEGORIES.find((category) => category.value === value) ?? OTHER;

export const quoteCategoryOfLabel = (label: string): QuoteCategory =>
  (QUOTE_CATEGORIES.find((category) => category.label === label) ?? OTHER).value;

/** A line in the form. Numbers are stored as typed. */
export type QuoteFormLine = {
  id: string;
  link: string;
  name: string;
  category: QuoteCategory;
  /** The price of one unit. */
  priceJPY: string;
  qty: number;
  /** Only used for items of the category "other". */
  weightKg: string;
  lengthCm: string;
  widthCm: string;
  heightCm: string;
  /** For the whole line. When filled in, it replaces the suggested delivery. */
  deliveryBDT: string;
  deliveryTouched: boolean;
  imageUrl?: string;
};

/** Creates a line, filled in with what is known. */
export const newQuoteLine = (known: Partial<QuoteFormLine> = {}): QuoteFormLine => ({
  link: "",
  name: "",
  category: "phone",
  priceJPY: "",
  qty: 1,
  weightKg: "",
  lengthCm: "",
  widthCm: "",
  heightCm: "",
  deliveryBDT: "",
  deliveryTouched: false,
  ...known,
  id: randomCharacters(8),
});

/** In whole Taka. All amounts except the first are for the whole quantity. */
export type QuoteLinePrice = {
  unitBDT: number;
  itemBDT: number;
  deliveryBDT: number;
  suggestedDeliveryBDT: number;
  serviceFeeBDT: number;
  /** The fee, such as "10%". */
  serviceTier: string;
  lineTotalBDT: number;
  categoryLabel: string;
  needsCustoms: boolean;
  isBig: boolean;
};

/** Parses a typed number; 0 when it isn't one. */
export const typedNumber = (text: string): number => parseTypedNumber(text) ?? 0;

const quantityOf = ({ qty }: QuoteFormLine): number => Math.max(1, qty || 1);

const olderPrice = ({ category }: QuoteFormLine, itemPriceYen: number, rate: number) =>
  calculateShippingCost({
    itemPriceYen,
    itemCategory: quoteCategory(category).priced,
    bdDeliveryMethod: "__none__",
    jpyToBdt: rate,
  });

/**
 * Prices by the share of a luggage bag when weight and size are known, otherwise by the standard
 * carrier fee.
 */
function suggestedDeliveryBdt(
  line: QuoteFormLine,
  rate: number,
  config: WeightPricingConfig = DEFAULT_WEIGHT_PRICING,
): number {
  const [actualKg = 0, lengthCm = 0, widthCm = 0, heightCm = 0] = [
    line.weightKg,
    line.lengthCm,
    line.widthCm,
    line.heightCm,
  ].map(typedNumber);
  const isMeasured = Math.min(actualKg, lengthCm, widthCm, heightCm) > 0;
  const feeJpy =
    line.category === "other" && isMeasured
      ? bagSharePrice({ actualKg, lengthCm, widthCm, heightCm }, config).price
      : olderPrice(line, Math.max(0, typedNumber(line.priceJPY)) || 1, rate).carrierFee;
  return roundHalfUp(feeJpy * rate) * quantityOf(line);
}

/** Null for a line without a price in Yen, which isn't part of the quotation. */
export function priceQuoteLine(
  line: QuoteFormLine,
  rate: number,
  config: WeightPricingConfig = DEFAULT_WEIGHT_PRICING,
): QuoteLinePrice | null {
  const priceJpy = typedNumber(line.priceJPY);
  if (priceJpy <= 0) return null;
  const quantity = quantityOf(line);
  const { serviceFee, serviceTier, needsCustoms, isBig } = olderPrice(line, priceJpy, rate);
  const unitBDT = roundHalfUp(priceJpy * rate);
  const itemBDT = unitBDT * quantity;
  const serviceFeeBDT = roundHalfUp(serviceFee * rate) * quantity;
  const suggestedDeliveryBDT = suggestedDeliveryBdt(line, rate, config);
  const deliveryBDT = line.deliveryTouched ? typedNumber(line.deliveryBDT) : suggestedDeliveryBDT;
  return {
    unitBDT,
    itemBDT,
    deliveryBDT,
    suggestedDeliveryBDT,
    serviceFeeBDT,
    serviceTier,
    lineTotalBDT: itemBDT + deliveryBDT + serviceFeeBDT,
    categoryLabel: quoteCategory(line.category).label,
    needsCustoms,
    isBig,
  };
}

/** Converts the lines that have a price to lines of a quotation. */
export const toQuotationLines = (
  lines: readonly QuoteFormLine[],
  prices: readonly (QuoteLinePrice | null)[],
): QuotationLine[] =>
  lines.flatMap((line, at) => {
    const price = prices[at];
    if (!price) return [];
    const link = line.link.trim();
    const weightKg = typedNumber(line.weightKg);
    return [
      {
        ...(link && { link }),
        name: line.name.trim() || `Item ${at + 1}`,
        categoryLabel: price.categoryLabel,
        priceJPY: typedNumber(line.priceJPY),
        ...(weightKg > 0 && { weightKg }),
        qty: quantityOf(line),
        itemBDT: price.itemBDT,
        carrierBDT: price.deliveryBDT,
        serviceFeeBDT: price.serviceFeeBDT,
        serviceTier: price.serviceTier,
        lineTotalBDT: price.lineTotalBDT,
        needsCustoms: price.needsCustoms,
        isBig: price.isBig,
        ...(line.imageUrl && { imageUrl: line.imageUrl }),
      },
    ];
  });

export type QuoteTotals = {
  itemsJPY: number;
  itemsBDT: number;
  deliveryBDT: number;
  serviceFeeBDT: number;
  subtotalBDT: number;
  grandTotalBDT: number;
  /** Approximately the grand total. */
  grandTotalJPY: number;
};

/** Returns the total of all lines, with the delivery in Bangladesh and the discount. */
export function totalQuote(
  lines: readonly QuoteFormLine[],
  prices: readonly (QuoteLinePrice | null)[],
  { rate, deliveryFeeBDT, discountBDT }: Record<"rate" | "deliveryFeeBDT" | "discountBDT", number>,
): QuoteTotals {
  const sum = (amountOf: (price: QuoteLinePrice) => number) =>
    sumOf(prices, (price) => (price ? amountOf(price) : 0));
  const subtotalBDT = sum(({ lineTotalBDT }) => lineTotalBDT);
  const grandTotalBDT = subtotalBDT + deliveryFeeBDT - discountBDT;
  return {
    itemsJPY: sumOf(lines, (line) => typedNumber(line.priceJPY) * quantityOf(line)),
    itemsBDT: sum(({ itemBDT }) => itemBDT),
    deliveryBDT: sum(({ deliveryBDT }) => deliveryBDT),
    serviceFeeBDT: sum(({ serviceFeeBDT }) => serviceFeeBDT),
    subtotalBDT,
    grandTotalBDT,
    grandTotalJPY: rate > 0 ? roundHalfUp(grandTotalBDT / rate) : 0,
  };
}
