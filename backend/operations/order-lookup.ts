/*
 * Offers handlers from the orders folder under their operations' names. OrderOperations has more
 * operations than these, so `Ready` picks the ones answered here, and a further handler must be
 * added to both the type and the object.
 */
import type { OrderOperations } from "../../src/order/operations";
import { claimChatOrders, getChatOrderLink } from "../orders/chat-links";
import { createChatOrder } from "../orders/chat-orders";
import { createStaffQuote } from "../orders/staff-quote";
import { trackOrders } from "../orders/track-orders";
import type { Handlers } from "./handlers";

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
