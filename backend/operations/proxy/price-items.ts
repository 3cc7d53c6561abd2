/*
 * Prices each wanted item and adds up the results, keeping the lines in the order they were sent.
 */
import type { MasterPricingConfig } from "../../../src/pricing/master-pricing";
import { instantProxyQuote, summarizeInstantQuotes } from "../../../src/proxy/instant-quote";
import type { QuotationRequest } from "../../../src/quotation/operations";
import { reject } from "../../errors";

type Item = QuotationRequest["items"][number];

/** Prices items in the same way as the request page. */
export function priceItems(pricing: MasterPricingConfig, wanted: readonly Item[], rate: number) {
  const priced = wanted.map((item) => {
    // One item that can't be priced refuses the whole request, naming that item. Without a link,
    // the marketplace's name tells the pricing where the item comes from.
    const quote =
      instantProxyQuote(pricing, { ...item, rate, source: item.url || item.marketplace }) ??
      reject("invalid-argument", {
        en: `Add the price in yen of “${item.title}”.`,
        bn: `“${item.title}”-এর দাম ইয়েনে লিখুন।`,
      });
    return { item, quote };
  });
  return {
    items: priced.map(({ item, quote: { line } }) => ({ item, line })),
    summary: summarizeInstantQuotes(
      pricing,
      priced.map(({ quote }) => quote),
    ),
  };
}
