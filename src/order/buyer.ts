import type { Order } from "./order";

/** Prefix of `buyerId` on orders from a chat whose customer has no account yet. */
export const CHAT_BUYER_PREFIX = "chat_";

/** The account of an order's buyer; empty when the buyer has none. */
export const accountOf = ({ buyerId }: Pick<Order, "buyerId">): string =>
  buyerId.startsWith(CHAT_BUYER_PREFIX) ? "" : buyerId;
