import type { ProxyQuote } from "./quotation";
import type { StudioQuoteState } from "./studio-quote";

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

/** A link for a customer, with the words that it is sent with. */
export type CustomerLink = {
  url: string;
  message: string;
  /** Opens WhatsApp with the message; empty without a phone number. */
  waUrl: string;
};

export type QuoteVersion = { revision: number; totalBdt: number; atMs: number };

type StudioQuote = {
  quoteNumber: string;
  revision: number;
  /** The earlier ones, the latest first. */
  versions: QuoteVersion[];
};

export type StudioQuoteRecord = StudioQuote & {
  state: StudioQuoteState;
  /** How it stands, in a word. */
  status: string;
  createdAtMs: number;
  /** Leads to the quotation. */
  share: CustomerLink;
  /** Leads to the orders that were made from it. */
  orderLink: CustomerLink | null;
};

export type SavedStudioQuote = StudioQuote & CustomerLink & { id: string; totalBdt: number };

export type QuotationOperations = {
  /** Prices a list, and sends it to its customer by letter. */
  createProxyQuote: (request: QuotationRequest) => {
    id: string;
    emailSent: boolean;
    quote: ProxyQuote | null;
  };
  /** Opens any quotation for staff, also one that a customer has asked for. */
  loadStudioQuote: (request: { id: string }) => StudioQuoteRecord;
  /** `newId`: the id that one without an id gets, so that none is made twice. */
  saveStudioQuote: (request: {
    id: string | null;
    newId?: string;
    state: StudioQuoteState;
    /** As the editor had read it: what a colleague has changed since stays. */
    before?: StudioQuoteState;
  }) => SavedStudioQuote;
  emailStudioQuote: (request: { id: string }) => { ok: true };
  /** Makes orders at the saved prices; once, however often it is asked for. */
  studioQuoteToOrder: (request: { id: string }) => CustomerLink;
};
