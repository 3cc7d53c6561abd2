import { formatTaka, formatYen } from "../lib/money";
import type { CalculatedQuote } from "./shop-quote";

/** Joins an amount in Yen and in Taka with a separator. */
const inBoth = (yen: number, taka: number, joint: string): string =>
  `${formatYen(yen)}${joint}${formatTaka(taka)}`;

/** Returns the parts of a quote's total. `labels` must have all six names. */
export const quoteLines = (quote: CalculatedQuote, labels: readonly string[], joint: string) => {
  const sums = [
    inBoth(quote.itemPriceJPY, quote.itemPriceBDT, joint),
    inBoth(quote.japanShippingJPY, quote.japanShippingBDT, joint),
    formatTaka(quote.carrierFeeBDT),
    formatTaka(quote.zemoraFeeBDT),
    formatTaka(quote.bdDeliveryBDT),
    formatTaka(quote.customsBDT),
  ];
  return labels.map((label, at) => ({ label, sum: sums[at] }));
};
