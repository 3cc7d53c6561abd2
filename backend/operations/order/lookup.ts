/*
 * Gathers five order operations from their own modules into one map of handlers. Ready names the
 * operations that the map has to cover, so a new one needs an entry in both.
 */
import type { OrderOperations } from "../../../src/order/operations";
import type { Handlers } from "../handlers";
import { claimChatOrders, getChatOrderLink } from "./chat-links";
import { createChatOrder } from "./chat-orders";
import { createStaffQuote } from "./staff-quote";
import { trackOrders } from "./track-orders";

type Ready = Pick<
  OrderOperations,
  "trackOrders" | "getChatOrderLink" | "claimChatOrders" | "createChatOrder" | "createStaffQuote"
>;

/** How people without an account see their orders. */
export const orderLookupOperations: Handlers<Ready> = {
  trackOrders,
  getChatOrderLink,
  claimChatOrders,
  createChatOrder,
  createStaffQuote,
};
