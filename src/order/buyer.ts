import type { Order } from "./order";

/** Begins the buyer's id of orders from a chat that are in nobody's account. */
export const CHAT_BUYER = "chat_";

/** The account that a buyer's id names; empty for who has none. */
export const accountOf = ({ buyerId }: Pick<Order, "buyerId">): string =>
  buyerId.startsWith(CHAT_BUYER) ? "" : buyerId;
