import type { Refusal } from "../lib/result";
import type { ProductFromLink } from "./product-from-link";
import type { ProxyQuote } from "./quotation";

/** What somebody wants priced; everybody may ask. */
export type QuotationRequest = {
  contact: {
    name: string;
    phone: string;
    address: string;
    email: string;
    marketingOptIn: boolean;
  };
  items: {
    title: string;
    /** Empty for an item without a link. */
    url: string;
    marketplace: string;
    imageUrl: string;
    condition: string;
    notes: string;
    category: string;
    priceJpy: number;
    quantity: number;
  }[];
};

/** How staff end work on a customer's request, or on the lead that comes with a quotation. */
export type QuoteCleanup =
  | { kind: "request" | "lead"; action: "close"; id: string; reason?: string }
  | { kind: "request" | "lead"; action: "closeOld"; days: number }
  | { kind: "lead"; action: "remove" | "restore"; id: string };

export type ProxyOperations = {
  /** Reads the first link in a text. */
  readJapanLink: (request: { text: string }) => ProductFromLink;
  /** Prices a list, and sends it to its customer by letter. */
  createProxyQuote: (request: QuotationRequest) => {
    id: string;
    emailSent: boolean;
    quote: ProxyQuote | null;
  };
  /** `closed`: how many were old enough. */
  quoteCleanup: (cleanup: QuoteCleanup) => { ok: true; closed?: number } | Refusal;
};
