import { formatTakaRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import type { ProxyQuote } from "../quotation";

type MainAction = {
  label: Sentence;
  /**
   * The WhatsApp message to Zemora. Without one, the action opens the items on the request page.
   */
  message?: string;
};

/** The next step: order at a price that Zemora agreed, or send a request for an estimate. */
export function mainActionOf(quote: ProxyQuote, isExpired: boolean): MainAction {
  const { source, quoteNumber, summary } = quote;
  if (source !== "staff") {
    return {
      label: isExpired
        ? { en: "Get today’s price", bn: "আজকের দাম দেখুন" }
        : { en: "Send this request to Zemora", bn: "Zemora-কে রিকোয়েস্ট পাঠান" },
    };
  }
  return isExpired
    ? {
        label: { en: "Ask Zemora to renew this price", bn: "নতুন দাম জিজ্ঞেস করুন" },
        message: `Hi Zemora, my quotation ${quoteNumber} has expired. Can you renew the price?`,
      }
    : {
        label: { en: "Order this on WhatsApp", bn: "WhatsApp-এ অর্ডার করুন" },
        message: `Hi Zemora, I want to order quotation ${quoteNumber} (${formatTakaRounded(summary.totalBdt)}).`,
      };
}
