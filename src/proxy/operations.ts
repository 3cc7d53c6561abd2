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

export type ProxyOperations = {
  /** Reads the first link in a text. */
  readJapanLink: (request: { text: string }) => ProductFromLink;
  /** Prices a list, and sends it to its customer by letter. */
  createProxyQuote: (request: QuotationRequest) => {
    id: string;
    emailSent: boolean;
    quote: ProxyQuote | null;
  };
};
