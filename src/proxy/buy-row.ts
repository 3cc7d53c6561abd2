import type { Order } from "../order/order";
import type { ProxyRequest } from "./request";
import { requestPhoto as photoOfRequest } from "./shop-listing";

/** An order to be bought in Japan, with the request that says what its customer wants. */
export type JapanBuyRow = { id: string; order: Order; request: ProxyRequest | null };

/** A lot that Zem Bid has won: its seller is paid, so there is no shop to look at. */
export const isWonLot = ({ source }: Pick<Order, "source">): boolean => source === "zem_bid";

/** Paid, and not bought yet. */
export const isToBuy = ({ kind, status }: Pick<Order, "kind" | "status">): boolean =>
  kind === "proxy" && status === "confirmed";

/** From the payment until it is weighed in Japan. */
export const isInBuyQueue = (order: Pick<Order, "kind" | "status" | "weighIn">): boolean =>
  isToBuy(order) || (order.kind === "proxy" && order.status === "processing" && !order.weighIn);

/** What the shop asked for all pieces when the customer paid; 0 where nobody knows. */
export const paidJpy = ({ order, request }: JapanBuyRow): number =>
  (request?.jpyPrice ?? 0) * order.quantity;

/** What it costs now, as far as somebody has looked. */
export const buyPriceJpy = (row: JapanBuyRow): number =>
  (row.order.japanBuy?.livePriceJpy ?? 0) * row.order.quantity || paidJpy(row);

export const buyRowPhoto = ({ request }: JapanBuyRow): string =>
  request ? photoOfRequest(request) : "";

/** The transaction that has paid for it. */
export const trxIdOf = ({ paymentAutoConfirmed, bkashTrxId }: Order): string =>
  paymentAutoConfirmed?.trxId || bkashTrxId;

/** How it is known that the money has come: what neither an SMS nor the wallet tells, staff have seen. */
export function paymentProof({
  paymentAutoConfirmed,
  paymentMethod,
}: Pick<Order, "paymentAutoConfirmed" | "paymentMethod">): "sms" | "wallet" | "staff" {
  if (paymentAutoConfirmed?.by === "sms") return "sms";
  return paymentMethod === "wallet" ? "wallet" : "staff";
}
