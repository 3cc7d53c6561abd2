import { ownValue } from "../lib/records";

type Id = { id: string };

export const orderDetailPath = ({ id }: Id): string => `/account/orders/${id}`;

export const orderInvoicePath = (order: Id): string => `${orderDetailPath(order)}/invoice`;

/** Only shop orders have their page among the orders. */
const OTHER_PAGES: Record<string, string> = { proxy: "/account/quotes", auction: "/account/bids" };

/** Where its buyer finds an order of any kind. */
export function buyerOrderPath({ id, kind }: { id: string; kind: string }): string {
  const folder = ownValue(OTHER_PAGES, kind);
  return folder ? `${folder}/${id}` : orderDetailPath({ id });
}
