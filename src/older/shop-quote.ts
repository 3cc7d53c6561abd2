import { formatTaka, formatYen, roundHalfUp } from "../lib/money";
import { sumOf } from "../lib/numbers";

/** The price of something that a traveller brings, as staff have saved it. */
export type ShopQuote = {
  /** Taka for a yen. */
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

/** Taka for a Yen where no rate is given. */
export const SHOP_DEFAULT_QUOTE_RATE = 0.65;

/** A quote with its yen amounts in Taka too. */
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

/** What a quote is made of, for the team. */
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

/** What staff choose; everything else follows. */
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
