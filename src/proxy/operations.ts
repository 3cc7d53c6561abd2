import type { Refusal } from "../lib/result";
import type { AgreedChannel } from "../order/channels";
import type { RecordedPayment } from "../order/payments";
import type { OrderStatus } from "../order/status";
import type { JapanCarrier } from "./japan-carriers";
import type { ProductFromLink } from "./product-from-link";
import type { ProxyRequest } from "./request";
import type { RequestChoice, RequestCounts, RequestSort } from "./request-desk";

/** How staff close a customer's request, or the lead of a quotation. */
export type QuoteCleanup =
  | { kind: "request" | "lead"; action: "close"; id: string; reason?: string }
  | { kind: "request" | "lead"; action: "closeOld"; days: number }
  | { kind: "lead"; action: "remove" | "restore"; id: string };

/** The details of an order that staff agreed with a customer in a chat. */
export type AgreedOrder = {
  requestId: string;
  channel: AgreedChannel;
  totalBdt: number;
  name: string;
  phone: string;
  /** May still be empty. */
  address: string;
  /** The size or colour, if the request needs one and doesn't have it. */
  variant?: string;
  /** A payment that already arrived. */
  payment: RecordedPayment | null;
};

export type OrderOfRequest = {
  orderId: string;
  paidBdt: number;
  dueBdt: number;
  status: OrderStatus;
  /** The order already existed and wasn't changed. */
  already?: true;
};

/** Staff actions for buying an order's item in Japan. */
export type JapanBuyAction =
  | { action: "approve"; paymentChecked: true; productChecked: true; note?: string }
  | { action: "bought"; costJpy: number; carrier?: JapanCarrier; number?: string }
  | { action: "tracking"; carrier: JapanCarrier; number: string }
  | { action: "arrived" }
  | { action: "stop_tracking" };

/** Staff actions on links whose price they watch. A target of null removes it. */
export type WatchAction =
  | { action: "add"; url: string; targetJpy: number | null }
  | { action: "target"; id: string; targetJpy: number | null }
  | { action: "remove"; id: string };

export type ProxyOperations = {
  /** Reads the page of the first link in a text. */
  readJapanLink: (request: { text: string }) => ProductFromLink;
  /** The first `count` requests of all times that match, and counts of all. */
  listProxyRequests: (
    choice: RequestChoice & { sort: RequestSort; held: string[]; count: number },
  ) => { requests: ProxyRequest[]; found: number; counts: RequestCounts };
  /** Creates the order of a request. Each request has at most one. */
  createOrderFromRequest: (agreed: AgreedOrder) => OrderOfRequest;
  /** Adds a staff answer to the activity log, or returns who sent the request's current price. */
  staffDone: (work: { kind: "proxy_quote" | "who_quoted"; id: string }) => {
    ok: true;
    by?: string;
  };
  /** `closed` is the number of requests that were old enough. */
  quoteCleanup: (cleanup: QuoteCleanup) => { ok: true; closed?: number } | Refusal;
  japanBuyAction: (request: JapanBuyAction & { orderId: string }) => { ok: true };
  priceWatchAction: (request: WatchAction) => { ok: true };
};
