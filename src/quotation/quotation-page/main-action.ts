import { formatTakaRounded } from "../../lib/money";
import type { ProxyQuote } from "../quotation";

type MainAction = {
  label: string;
  /** Goes to Zemora on WhatsApp. Without one, the items go back to the request page. */
  message?: string;
};

/** What comes next: Zemora's own price is ordered from Zemora, an estimate is requested. */
export function mainActionOf(quote: ProxyQuote, isExpired: boolean): MainAction {
  const { source, quoteNumber, summary } = quote;
  if (source !== "staff") {
    return { label: isExpired ? "Get today’s price" : "Send this request to Zemora" };
  }
  return isExpired
    ? {
        label: "Ask Zemora to renew this price",
        message: `Hi Zemora, my quotation ${quoteNumber} has expired. Can you renew the price?`,
      }
    : {
        label: "Order this on WhatsApp",
        message: `Hi Zemora, I want to order quotation ${quoteNumber} (${formatTakaRounded(summary.totalBdt)}).`,
      };
}
