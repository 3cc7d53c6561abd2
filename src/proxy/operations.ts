import type { Refusal } from "../lib/result";
import type { AgreedChannel } from "../order/channels";
import type { RecordedPayment } from "../order/payments";
import type { OrderStatus } from "../order/status";
import type { ProxyQuote } from "../quotation/quotation";
import type { StudioQuoteState } from "../quotation/studio-quote";
import type { ProductFromLink } from "./product-from-link";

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

/** How staff end work on a customer's request, or on the lead that comes with a quotation. */
export type QuoteCleanup =
  | { kind: "request" | "lead"; action: "close"; id: string; reason?: string }
  | { kind: "request" | "lead"; action: "closeOld"; days: number }
  | { kind: "lead"; action: "remove" | "restore"; id: string };

/** What staff and a customer have agreed on in a chat. */
export type AgreedOrder = {
  requestId: string;
  channel: AgreedChannel;
  totalBdt: number;
  name: string;
  phone: string;
  /** May still be empty. */
  address: string;
  /** The size or colour, where the request hasn't named one that it needs. */
  variant?: string;
  /** Money that has come already. */
  payment: RecordedPayment | null;
};

export type OrderOfRequest = {
  orderId: string;
  paidBdt: number;
  dueBdt: number;
  status: OrderStatus;
  /** It was there before, and stays as it was. */
  already?: true;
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
  /** Opens any quotation for staff, also one that a customer has asked for. */
  loadStudioQuote: (request: { id: string }) => StudioQuoteRecord;
  /** `newId`: the id that one without an id gets, so that none is made twice. */
  saveStudioQuote: (request: {
    id: string | null;
    newId?: string;
    state: StudioQuoteState;
  }) => SavedStudioQuote;
  emailStudioQuote: (request: { id: string }) => { ok: true };
  /** Makes orders at the saved prices; once, however often it is asked for. */
  studioQuoteToOrder: (request: { id: string }) => CustomerLink;
  /** Makes the one order that a request can become. */
  createOrderFromRequest: (agreed: AgreedOrder) => OrderOfRequest;
  /** Staff have answered a request, with a price or because it can't be bought. */
  /** Writes an answer into the team's log, or tells who has sent the price that a request has. */
  staffDone: (work: { kind: "proxy_quote" | "who_quoted"; id: string }) => {
    ok: true;
    by?: string;
  };
  /** `closed`: how many were old enough. */
  quoteCleanup: (cleanup: QuoteCleanup) => { ok: true; closed?: number } | Refusal;
};
