import type { Bilingual } from "../lib/sentence";
import type { ProxyQuote } from "./quotation";
import type { StudioQuoteState } from "./studio-quote";

/** The items to price; anybody can send them. */
export type QuotationRequest = {
  /** The language of the letter. */
  language: keyof Bilingual;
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

/** A link for a customer, with the message to send it in. */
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
  /** Earlier versions, latest first. */
  versions: QuoteVersion[];
};

export type StudioQuoteRecord = StudioQuote & {
  state: StudioQuoteState;
  /** The quotation's status. */
  status: string;
  createdAtMs: number;
  /** The link to the quotation. */
  share: CustomerLink;
  /** The link to the orders made from it. */
  orderLink: CustomerLink | null;
};

export type SavedStudioQuote = StudioQuote & CustomerLink & { id: string; totalBdt: number };

/** `shownBdt` is the total that the page shows: nothing happens if a colleague has changed it. */
type SavedQuoteRequest = { id: string; shownBdt?: number };

export type QuotationOperations = {
  /** Prices a list of items and emails the quotation to the customer. */
  createProxyQuote: (request: QuotationRequest) => {
    id: string;
    emailSent: boolean;
    quote: ProxyQuote | null;
  };
  /** Returns any quotation for staff, including those that customers requested. */
  loadStudioQuote: (request: { id: string }) => StudioQuoteRecord;
  /** `newId` is the id for a new quotation, so that a retry doesn't create a second one. */
  saveStudioQuote: (request: {
    id: string | null;
    newId?: string;
    state: StudioQuoteState;
    /** The quotation as the editor loaded it, so that a colleague's changes are kept. */
    before?: StudioQuoteState;
  }) => SavedStudioQuote;
  emailStudioQuote: (request: SavedQuoteRequest) => { ok: true };
  /** Creates orders at the saved prices. Calling it again doesn't create more. */
  studioQuoteToOrder: (request: SavedQuoteRequest) => CustomerLink;
};
