import { formatTaka, formatYen, roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";

/** The price of an item that a traveller brings, as saved by staff. */
export type ShopQuote = {
  /** The exchange rate in Taka per Yen. */
  exchangeRate?: number;
  itemPriceJPY?: number;
  japanShippingJPY?: number;
  carrierFeeBDT: number;
  zemoraFeeBDT: number;
  /** "10%" */
  zemoraFeePercent?: string;
  bdDeliveryBDT: number;
  customsBDT: number;
  totalBDT: number;
  validUntil: string;
  estimatedDelivery: string;
  notes?: string;
};

/** The rate in Taka per Yen when a quote has none. */
export const SHOP_DEFAULT_QUOTE_RATE = 0.65;

/** Converts a quote's Yen amounts to Taka too. */
export function inTaka(
  quote: Pick<ShopQuote, "exchangeRate" | "itemPriceJPY" | "japanShippingJPY">,
) {
  const exchangeRate = quote.exchangeRate || SHOP_DEFAULT_QUOTE_RATE;
  const { itemPriceJPY = 0, japanShippingJPY = 0 } = quote;
  return {
    exchangeRate,
    itemPriceJPY,
    itemPriceBDT: roundHalfUp(itemPriceJPY * exchangeRate),
    japanShippingJPY,
    japanShippingBDT: roundHalfUp(japanShippingJPY * exchangeRate),
  };
}

/** Returns the parts of a quote as a text for the team. */
export function quoteSummaryText(quote: ShopQuote): string {
  const { itemPriceJPY, itemPriceBDT, japanShippingJPY, japanShippingBDT } = inTaka(quote);
  const taka = (amount = 0) => formatTaka(amount);
  return [
    `Item: ${formatYen(itemPriceJPY)} = ${taka(itemPriceBDT)}`,
    `JP shipping: ${formatYen(japanShippingJPY)} = ${taka(japanShippingBDT)}`,
    `Carrier fee: ${taka(quote.carrierFeeBDT)}`,
    `Zemora fee (${quote.zemoraFeePercent ?? ""}): ${taka(quote.zemoraFeeBDT)}`,
    `BD delivery: ${taka(quote.bdDeliveryBDT)}`,
    `Customs: ${taka(quote.customsBDT)}`,
    `TOTAL: ${taka(quote.totalBDT)}`,
  ].join("\n");
}

/** The values that staff choose. Everything else is calculated. */
export type ShopQuoteForm = {
  exchangeRate: number;
  itemPriceJPY: number;
  japanShippingJPY: number;
  carrierFeeBDT: number;
  bdDeliveryBDT: number;
  /** "2026-12-31" */
  validUntil: string;
  estimatedDelivery: string;
  notes: string;
};

export function calculateShopQuote(form: ShopQuoteForm) {
  const { itemPriceBDT, japanShippingBDT } = inTaka(form);
  const zemoraFeeBDT = roundHalfUp(itemPriceBDT * 0.1);
  const costs = [itemPriceBDT, japanShippingBDT, form.carrierFeeBDT, zemoraFeeBDT];
  return {
    ...form,
    itemPriceBDT,
    japanShippingBDT,
    zemoraFeeBDT,
    zemoraFeePercent: "10%",
    customsBDT: 0,
    totalBDT: sumOf([...costs, form.bdDeliveryBDT], (taka) => taka),
  };
}

export type CalculatedQuote = ReturnType<typeof calculateShopQuote>;
