import { formatTaka, formatYen } from "../lib/money";
import type { CalculatedQuote } from "./shop-quote";

/** Yen and Taka of one amount, joined as the place wants it. */
const inBoth = (yen: number, taka: number, joint: string): string =>
  `${formatYen(yen)}${joint}${formatTaka(taka)}`;

/** What makes a quote's total, line by line; `labels` name all six. */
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
