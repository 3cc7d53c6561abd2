import type { Refusal } from "../lib/result";
import type { AgreedChannel } from "../order/channels";
import type { RecordedPayment } from "../order/payments";
import type { OrderStatus } from "../order/status";
import type { JapanCarrier } from "./japan-carriers";
import type { ProductFromLink } from "./product-from-link";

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

/** What staff do to have an order bought in Japan. */
export type JapanBuyAction =
  | { action: "approve"; paymentChecked: true; productChecked: true; note?: string }
  | { action: "bought"; costJpy: number; carrier?: JapanCarrier; number?: string }
  | { action: "tracking"; carrier: JapanCarrier; number: string }
  | { action: "arrived" }
  | { action: "stop_tracking" };

/** What staff do with the links whose price they watch; without a target, it is null. */
export type WatchAction =
  | { action: "add"; url: string; targetJpy: number | null }
  | { action: "target"; id: string; targetJpy: number | null }
  | { action: "remove"; id: string };

export type ProxyOperations = {
  /** Reads the first link in a text. */
  readJapanLink: (request: { text: string }) => ProductFromLink;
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
  japanBuyAction: (request: JapanBuyAction & { orderId: string }) => { ok: true };
  priceWatchAction: (request: WatchAction) => { ok: true };
};
