import type { Order } from "../order/order";
import type { ProxyRequest } from "./request";
import { requestPhoto as photoOfRequest } from "./shop-listing";

/** An order to buy in Japan, with the customer's request. */
export type JapanBuyRow = { id: string; order: Order; request: ProxyRequest | null };

/** A lot won through Zem Bid. Its seller is already paid, so there is no shop page to check. */
export const isWonLot = ({ source }: Pick<Order, "source">): boolean => source === "zem_bid";

/** Paid, and not bought yet. */
export const isToBuy = ({ kind, status }: Pick<Order, "kind" | "status">): boolean =>
  kind === "proxy" && status === "confirmed";

/** True from the payment until the parcel is weighed in Japan. */
export const isInBuyQueue = (order: Pick<Order, "kind" | "status" | "weighIn">): boolean =>
  isToBuy(order) || (order.kind === "proxy" && order.status === "processing" && !order.weighIn);

/** The shop's price for all pieces when the customer paid; 0 when unknown. */
export const paidJpy = ({ order, request }: JapanBuyRow): number =>
  (request?.jpyPrice ?? 0) * order.quantity;

/** The shop's current price, if it was checked since. */
export const buyPriceJpy = (row: JapanBuyRow): number =>
  (row.order.japanBuy?.livePriceJpy ?? 0) * row.order.quantity || paidJpy(row);

export const buyRowPhoto = ({ request }: JapanBuyRow): string =>
  request ? photoOfRequest(request) : "";

/** The transaction that paid for the order. */
export const trxIdOf = ({ paymentAutoConfirmed, bkashTrxId }: Order): string =>
  paymentAutoConfirmed?.trxId || bkashTrxId;

/** How the payment was confirmed: by SMS, from the wallet, or otherwise by staff. */
export function paymentProof({
  paymentAutoConfirmed,
  paymentMethod,
}: Pick<Order, "paymentAutoConfirmed" | "paymentMethod">): "sms" | "wallet" | "staff" {
  if (paymentAutoConfirmed?.by === "sms") return "sms";
  return paymentMethod === "wallet" ? "wallet" : "staff";
}
